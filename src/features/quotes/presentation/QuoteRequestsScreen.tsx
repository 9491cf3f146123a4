/*
 * Puts the tabbed inbox of requests behind the gate, one tab for each value of QuoteTab. The tabs
 * hold lists that load for themselves, while the page adds the count of new requests, the guided
 * tour and two actions: search by code and the blocked customers.
 */
import block from 'icon:block';
import search from 'icon:search';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { enumValues } from '~/core/utils/enums';
import { QuoteTab } from '~/domain/enums/QuoteTab';
import { useTour } from '~/features/tours/useTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TabbedPage } from '~/shared/widgets/TabbedPage';
import { IconButton } from '~/ui/IconButton';
import { quoteNewCountProvider, quoteRequestsProvider } from '../quoteRequestProviders';
import { QuoteGate } from './QuoteGate';
import { QuoteTabList } from './QuoteTabList';
import { searchQuoteByCode } from './searchQuoteByCode';

const TITLE = 'Teklif talepleri';

/** What customers want to have done, and what became of the workshop's offers. */
export function QuoteRequestsScreen() {
  return (
    <QuoteGate title={TITLE}>
      <Inbox />
    </QuoteGate>
  );
}

/**
 * Kept apart from the screen so that its watches and the tour begin when the gate renders its
 * children, not before.
 */
function Inbox() {
  const context = useAppContext();
  // Picks out just whether the new requests have a value, which is what the tour is told.
  const isListed = useWatch(quoteRequestsProvider('newRequests'), ({ hasValue }) => hasValue);
  useTour('quotes', isListed);
  const { value: newCount = 0 } = useWatch(quoteNewCountProvider);
  // The count goes on the tab of new requests alone and is left off at zero: with 4 the label ends
  // in " (4)".
  const tabs = enumValues(QuoteTab).map((tab) => {
    const { wire, label } = QuoteTab[tab];
    const isNew = tab === 'newRequests';
    return {
      value: tab,
      label: isNew && newCount > 0 ? `${label} (${newCount})` : label,
      content: <QuoteTabList tab={tab} />,
      tourKey: isNew ? TourKeys.quotesList : undefined,
      dataKey: `quote-tab-${wire}`,
    };
  });
  const actions = (
    <>
      <IconButton
        icon={search}
        tooltip="İhale koduyla ara"
        onPressed={() => void searchQuoteByCode(context)}
        dataKey="quote-code-search"
      />
      <IconButton
        icon={block}
        tooltip="Engellenen müşteriler"
        onPressed={() => void context.router.push('/quote-requests/engellenenler')}
        dataKey="quote-blocks-open"
      />
    </>
  );
  return <TabbedPage title={TITLE} actions={actions} label="Talepler" tabs={tabs} />;
}
