import { type AppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { path } from '~/core/utils/path';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { TextDialog } from '~/core/widgets/TextDialog';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { quoteCodeKey } from '~/domain/entities/quote_center/quoteReference';

/** Opens the request that a customer has named on the phone. */
export async function searchQuoteByCode(context: AppContext): Promise<void> {
  const { container, router } = context;
  const typed = await router.show<string>(<CodeDialog />);
  if (typed === undefined || !context.mounted) return;
  if (!quoteCodeKey(typed)) {
    showAppSnack(context, 'İhale kodunu İH-00002S biçiminde yazın.', 'info');
    return;
  }
  try {
    const { items } = await container.read(quoteRequestRepositoryProvider).list({ code: typed.trim() });
    if (!context.mounted) return;
    if (items[0]) void router.push(path`/quote-requests/${items[0].id}`);
    else showAppSnack(context, 'Bu kodla görebildiğiniz bir talep yok.', 'info');
  } catch (error) {
    if (context.mounted) showAppSnack(context, errorText(error), 'error');
  }
}

function CodeDialog() {
  const { close } = useLayer<string>();
  return (
    <TextDialog
      title="İhale koduyla ara"
      confirmLabel="Ara"
      confirmKey="quote-code-submit"
      onConfirmed={close}
      hint="İH-00002S"
      autoCapitalize="characters"
      suggestions={false}
      autoFocus
      enterKeyHint="search"
      onSubmitted={close}
      dataKey="quote-code-input"
    />
  );
}
