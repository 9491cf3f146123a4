import block from 'icon:block';
import doNotDisturb from 'icon:do_not_disturb_on';
import flag from 'icon:flag';
import { useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { useAppContext, useLayer } from '~/core/router';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteReportResult } from '~/domain/entities/quote_center/QuoteReportResult';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import type { useChange } from '~/ui/saving/useChange';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { QuoteAccess } from '../QuoteAccess';
import { pickReason } from './pickReason';
import classes from './QuoteRequestParts.module.css';

const DISMISS_REASONS = { busy: 'Müsait değilim', not_our_work: 'Bu işi yapmıyoruz', other: 'Diğer' };
const REPORT_REASONS = { inappropriate: 'Uygunsuz içerik', fake: 'Sahte ya da yanıltıcı talep', other: 'Diğer' };

function reportedText({ reported, hidden }: QuoteReportResult): string {
  if (hidden) return 'Bildiriminiz alındı. Talep incelemeye alındı.';
  return reported ? 'Bildiriminiz alındı; Ravelo inceleyecek.' : 'Bu talebi zaten bildirdiniz.';
}

interface QuoteRequestActionsProps {
  request: QuoteRequestDetail;
  changer: ReturnType<typeof useChange>;
}

/** For requests that the workshop does not want. */
export function QuoteRequestActions({ request, changer: { saving, change } }: QuoteRequestActionsProps) {
  const context = useAppContext();
  const page = useLayer();
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const quotes = context.container.read(quoteRequestRepositoryProvider);
  const { id, canReport, reported } = request;
  const now = useNow();

  const dismiss = async () => {
    const choice = { title: 'Neden pas geçiyorsunuz?', reasons: DISMISS_REASONS, keyPrefix: 'quote-dismiss' };
    const reason = await pickReason(context, choice);
    if (reason && context.mounted) change(() => quotes.dismiss(id, reason), { done: 'Talebi pas geçtiniz.' });
  };
  const report = async () => {
    const choice = { title: 'Talepte ne sorun var?', reasons: REPORT_REASONS, keyPrefix: 'quote-report' };
    const reason = await pickReason(context, choice);
    if (!reason || !context.mounted) return;
    const onSaved = (result: QuoteReportResult) => {
      showSaveSuccess(context, reportedText(result));
      if (result.hidden) page.close();
    };
    change(() => quotes.report(id, reason), { onSaved });
  };
  const blockCustomer = async () => {
    const isMeant = await confirmDestructive(context, {
      title: 'Bu müşteriyi engelle',
      message:
        'Bu müşterinin talepleri size bir daha gösterilmez ve bildirilmez. Müşteriye engellendiği söylenmez. Engeli Teklif Merkezi > Engellenen müşteriler ekranından kaldırabilirsiniz.',
      label: 'Engelle',
      dataKey: 'quote-block-confirm',
    });
    if (!isMeant || !context.mounted) return;
    change(() => quotes.blockCustomer(id), {
      done: 'Müşteri engellendi. Talepleri size bir daha gösterilmez.',
      onSaved: () => page.close(),
    });
  };

  const actions = [
    {
      shown: QuoteAccess.canSend(user, business) && QuoteRequestDetail.canDismissNow(request, now),
      icon: doNotDisturb,
      label: 'Pas geç',
      run: dismiss,
      dataKey: 'quote-dismiss-open',
    },
    {
      shown: canReport ?? !reported,
      icon: flag,
      label: 'Uygunsuz içerik bildir',
      run: report,
      dataKey: 'quote-report-open',
    },
    {
      shown: QuoteAccess.canBlockCustomers(user, business),
      icon: block,
      label: 'Bu müşteriyi engelle',
      run: blockCustomer,
      dataKey: 'quote-block-open',
    },
  ];
  return (
    <div className={classes.buttons}>
      {actions
        .filter(({ shown }) => shown)
        .map(({ icon, label, run, dataKey }) => (
          <Button
            key={dataKey}
            variant="text"
            icon={icon}
            enabled={!saving}
            onPressed={() => void run()}
            dataKey={dataKey}
          >
            {label}
          </Button>
        ))}
    </div>
  );
}
