import block from 'icon:block';
import { useContainer, useWatch } from '~/core/container';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteCustomerBlock } from '~/domain/entities/quote_center/QuoteCustomerBlock';
import { quoteReferenceFor } from '~/domain/entities/quote_center/quoteReference';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SupportLine } from '~/shared/widgets/SupportLine';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { useSave } from '~/ui/saving/useSave';
import { QuoteAccess } from '../QuoteAccess';
import { quoteCustomerBlocksProvider } from '../quoteRequestProviders';
import { QuoteGate } from './QuoteGate';

const TITLE = 'Engellenen müşteriler';

/** Whose requests the workshop no longer gets, and the way back. */
export function QuoteCustomerBlocksScreen() {
  return (
    <QuoteGate title={TITLE}>
      <LoadedPage title={TITLE} source={quoteCustomerBlocksProvider}>
        {(blocks) => <Blocks blocks={blocks} />}
      </LoadedPage>
    </QuoteGate>
  );
}

function Blocks({ blocks }: { blocks: readonly QuoteCustomerBlock[] }) {
  const quotes = useContainer().read(quoteRequestRepositoryProvider);
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  // Until the list has come anew, it still shows what has just been lifted.
  const isReloading = useWatch(quoteCustomerBlocksProvider, ({ loading }) => loading);
  const { saving, save } = useSave();
  const mayUnblock = QuoteAccess.canBlockCustomers(user, business);

  if (blocks.length === 0) {
    return (
      <EmptyState
        icon={block}
        title="Engellediğiniz müşteri yok."
        subtitle={'Bir teklif talebinin altındaki "Bu müşteriyi engelle" ile engellenen müşteriler burada listelenir.'}
        dataKey="quote-blocks-empty"
      />
    );
  }
  const unblock = (id: string) =>
    save(() => quotes.unblockCustomer(id), { done: 'Engel kaldırıldı.', failed: errorText });
  return (
    <>
      {blocks.map(({ id, quoteRequestId, createdAt }) => (
        <Card key={id}>
          <ListTile
            icon={block}
            title={quoteRequestId ? `Talep ${quoteReferenceFor(quoteRequestId)} sahibi` : 'Engellenen müşteri'}
            subtitle={createdAt && `Engellendi: ${FormatUtils.date(createdAt)}`}
            trailing={
              mayUnblock && (
                <Button
                  variant="text"
                  enabled={!saving && !isReloading}
                  onPressed={() => void unblock(id)}
                  dataKey={`quote-unblock-${id}`}
                >
                  Engeli kaldır
                </Button>
              )
            }
            dataKey={`quote-block-${id}`}
          />
        </Card>
      ))}
      <SupportLine dataKey="quote-ugc-support" />
    </>
  );
}
