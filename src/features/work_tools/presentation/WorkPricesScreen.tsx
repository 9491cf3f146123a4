import search from 'icon:search';
import { useDeferredValue, useMemo } from 'react';
import { useContainer, useController } from '~/core/container';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useAppContext } from '~/core/router';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { WorkPriceChange, type WorkPriceList, type WorkPriceRow } from '~/domain/entities/WorkPriceList';
import { useRight } from '~/features/auth/useRight';
import { workPriceListProvider } from '~/features/providers/workTools';
import { Loaded } from '~/shared/widgets/Loaded';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { Card } from '~/ui/Card';
import { useTextController } from '~/ui/form/useTextController';
import { ListTile } from '~/ui/ListTile';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';
import { VirtualList } from '~/ui/VirtualList';
import { useToolSave } from '../useToolSave';
import { canEditPrices, findWork, priceNotice, shownPrice, workDetails } from '../workPrices';
import { WorkPriceDialog } from './WorkPriceDialog';
import classes from './WorkTools.module.css';

const TITLE = 'İş kalemi fiyatları';

/** What the workshop charges for its work, for itself only. */
export function WorkPricesScreen() {
  const container = useContainer();
  const isAllowed = useRight(RolePermissions.canViewAmounts);
  if (!isAllowed) return <LockedPage title={TITLE} heading="Bu bölümü «Tutarları görme» yetkisi olanlar görür." />;
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <Loaded source={workPriceListProvider} onRetry={() => container.invalidate(workPriceListProvider)}>
        {(prices) => <PriceList prices={prices} />}
      </Loaded>
    </Scaffold>
  );
}

function PriceList({ prices }: { prices: WorkPriceList }) {
  const context = useAppContext();
  const { saving, save } = useToolSave(workPriceListProvider);
  const field = useTextController();
  const typed = useDeferredValue(useController(field));
  const found = useMemo(() => findWork(prices.rows, typed), [prices.rows, typed]);
  const notice = priceNotice(prices);

  const edit = (row: WorkPriceRow) => {
    const known: KnownVersions<WorkPriceChange> = [WorkPriceChange.of(row)];
    void context.router.show<WorkPriceChange>(<WorkPriceDialog row={row} />, (change) =>
      save(() => context.container.read(workToolsRepositoryProvider).savePrice(change, known), {
        done: (count) => `${count} kalem kaydedildi.`,
      }),
    );
  };

  return (
    <>
      <div className={classes.stack}>
        <p>
          İş kalemlerindeki sizin fiyatlarınız. İş emrine kalem eklerken fiyat buradan gelir; o işte isterseniz
          değiştirirsiniz. Bu fiyatlar yalnız dükkân içinde görünür, müşteriye gösterilmez. Vitrindeki "Hizmetler ve
          fiyatlar" ayrıdır: onu Vitrin bölümünden düzenlersiniz.
        </p>
        {notice && <p>{notice}</p>}
        <TextField controller={field} label="Kalem ara" icon={search} suggestions={false} enterKeyHint="search" />
      </div>
      {found.length === 0 && <p>Bu aramada kalem yok.</p>}
      <VirtualList items={found} keyOf={({ id }) => String(id)} itemHeight={76} wanted={typed} label="İş kalemleri">
        {(row) => (
          <Card>
            <ListTile
              title={row.name}
              subtitle={workDetails(row)}
              trailing={<b className={classes.price}>{shownPrice(prices, row)}</b>}
              enabled={!saving}
              onTap={canEditPrices(prices) ? () => edit(row) : undefined}
              dataKey={`work-price-${row.id}`}
            />
          </Card>
        )}
      </VirtualList>
    </>
  );
}
