/*
 * Shows the requests of one tab, with pull-to-refresh, a placeholder while loading and words for
 * an empty list. The first page comes from a watched provider, and later pages are fetched on
 * demand and kept in local state beside it. When the first page is loaded anew, an effect fetches
 * the later ones again, so that the list keeps roughly its length. Each later set remembers the
 * first page it belongs to, and that link tells whether it is out of date.
 */
import archive from 'icon:archive';
import handshake from 'icon:handshake';
import hourglassEmpty from 'icon:hourglass_empty';
import inbox from 'icon:inbox';
import { useEffect, useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteRequestPage } from '~/domain/entities/quote_center/QuoteRequestPage';
import { QuoteTab } from '~/domain/enums/QuoteTab';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Button } from '~/ui/Button';
import { SkeletonList } from '~/ui/SkeletonList';
import { useSave } from '~/ui/saving/useSave';
import { VirtualList } from '~/ui/VirtualList';
import { NOT_RECEIVING } from '../quoteOfferStep';
import { quoteRequestsProvider } from '../quoteRequestProviders';
import { QuoteIntroCard } from './QuoteIntroCard';
import { QuoteRequestTile } from './QuoteRequestTile';
import classes from './QuoteTabList.module.css';

/**
 * Typed as a full record, so a new tab does not compile until it has its words here.
 */
const EMPTY: Readonly<Record<QuoteTab, { icon: string; title: string; subtitle: string }>> = {
  newRequests: {
    icon: inbox,
    title: 'Şu an yeni teklif talebi yok',
    subtitle: 'Talep gelince bildirim gönderiyoruz.',
  },
  offered: {
    icon: hourglassEmpty,
    title: 'Bekleyen teklifiniz yok',
    subtitle: 'Verdiğiniz teklifler müşteri seçene kadar burada durur.',
  },
  won: {
    icon: handshake,
    title: 'Henüz kabul edilen teklif yok',
    subtitle: 'Müşteri teklifinizi seçince adı ve telefonu burada açılır.',
  },
  closed: {
    icon: archive,
    title: 'Kapanan talep yok',
    subtitle: 'Seçilmeyen, geri çekilen ve süresi dolan talepler burada listelenir.',
  },
};

export function QuoteTabList({ tab }: { tab: QuoteTab }) {
  const context = useAppContext();
  const source = quoteRequestsProvider(tab);
  return (
    <PlateRefreshIndicator onRefresh={() => reloadData(context, source)}>
      <div className={classes.list} data-key={`quote-list-${QuoteTab[tab].wire}`}>
        <Loaded source={source} placeholder={<SkeletonList />} failedTitle="Talepler yüklenemedi">
          {(page) => (
            <>
              {tab === 'newRequests' && <QuoteIntroCard />}
              {page.items.length === 0 ? <NoRequests tab={tab} /> : <Requests tab={tab} first={page} />}
            </>
          )}
        </Loaded>
      </div>
    </PlateRefreshIndicator>
  );
}

function NoRequests({ tab }: { tab: QuoteTab }) {
  // A business that is missing or has no flag counts as receiving, so the usual words stay.
  const isReceiving = useWatch(currentBusinessProvider, (business) => business?.quoteCanOffer ?? true);
  // The subtitle is taken out separately because the tab of new requests swaps it when the
  // workshop receives none.
  const { subtitle, ...words } = EMPTY[tab];
  return <EmptyState {...words} subtitle={tab === 'newRequests' && !isReceiving ? NOT_RECEIVING : subtitle} />;
}

interface RequestsProps {
  tab: QuoteTab;
  first: QuoteRequestPage;
}

/**
 * The later pages live as long as this component. If the first page comes back empty, NoRequests
 * takes its place and they are dropped.
 */
function Requests({ tab, first }: RequestsProps) {
  const quotes = useContainer().read(quoteRequestRepositoryProvider);
  const { saving: loading, save } = useSave();
  // Holds all pages after the first as one, with the cursor of the last of them and the first page
  // they were loaded for. Undefined until more has been asked for.
  const [further, setFurther] = useState<QuoteRequestPage & Pick<RequestsProps, 'first'>>();
  const isFirst = new Set(first.items.map(({ id }) => id));
  // A request can move between pages when the first is reloaded, and the list needs unique keys.
  // With 9, 8, 7 on the first page and 7, 6, 5 after it, the result is 9, 8, 7, 6, 5.
  const items = [...first.items, ...(further?.items.filter(({ id }) => !isFirst.has(id)) ?? [])];
  const { nextBeforeId } = further ?? first;
  useEffect(() => {
    // Compared by identity: a reloaded first page is a new object. The reload ends by storing the
    // new one, which makes this check stop the next run.
    if (!further || further.first === first) return;
    // The first page has loaded anew: the others follow, and meanwhile stay, so that nobody loses the place.
    let isWanted = true;
    const reload = async () => {
      // Starts from the first page's cursor but without its items, since further.items does not
      // contain them either.
      let page: QuoteRequestPage = { ...first, items: [] };
      // Fetches until at least as many items are back as before. With 40 held and pages of 25, it
      // stops after two at 50. If the new first page has no cursor, nothing is fetched and the
      // later pages vanish.
      while (isWanted && page.nextBeforeId && page.items.length < further.items.length) {
        const next = await quotes.list({ tab, beforeId: page.nextBeforeId });
        // An empty page would not bring the count any closer to its goal, so the loop ends here.
        if (next.items.length === 0) break;
        page = { ...next, items: [...page.items, ...next.items] };
      }
      if (isWanted) setFurther({ ...page, first });
    };
    // A failed reload is passed over quietly, and the later pages from before stay on display.
    reload().catch(() => {});
    return () => {
      // Stops the loop before its next request and keeps a late answer from overwriting newer
      // state.
      isWanted = false;
    };
  }, [quotes, tab, first, further]);
  const { wire } = QuoteTab[tab];
  const isNew = tab === 'newRequests';

  const loadMore = () =>
    save(() => quotes.list({ tab, beforeId: nextBeforeId }), {
      changesData: false,
      failed: errorText,
      // Takes the cursor from the new page, appends its items to those held, and ties the whole to
      // the current first page so that the effect leaves it alone.
      onSaved: (next) => setFurther({ ...next, first, items: [...(further?.items ?? []), ...next.items] }),
    });

  // The tour points at the first tile of the new requests. The button for more disappears once
  // there is no cursor left.
  return (
    <>
      <VirtualList items={items} keyOf={({ id }) => id} itemHeight={126}>
        {(request, i) => (
          <TourTarget tourKey={isNew && i === 0 ? TourKeys.quotesOffer : undefined}>
            <QuoteRequestTile request={request} showsState={!isNew} />
          </TourTarget>
        )}
      </VirtualList>
      {nextBeforeId && (
        <div className={classes.more}>
          <Button
            variant="outlined"
            enabled={!loading}
            onPressed={() => void loadMore()}
            dataKey={`quote-more-${wire}`}
          >
            {loading ? 'Yükleniyor…' : 'Daha fazla göster'}
          </Button>
        </div>
      )}
    </>
  );
}
