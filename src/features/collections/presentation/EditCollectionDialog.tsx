/*
 * Copies one order into local state, lets two date buttons and a select change the copy, and
 * closes its layer with the whole edited order on confirmation. It saves nothing itself:
 * OverdueOrderTile, which shows it, receives the order and does that. The dashboard is watched
 * alongside only for the amount still owed.
 */
import event from 'icon:event';
import handshake from 'icon:handshake';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useLayer } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import { collectionStatusLabelTr } from '~/domain/enums/stateLabels';
import { DayButton } from '~/shared/widgets/DayButton';
import { AppSelectField } from '~/ui/AppSelectField';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { Stack } from '~/ui/Stack';
import { collectionsDashboardProvider } from '../collectionsDashboardProvider';

/**
 * Also the order in which the select offers them. A status that the order brings and this list
 * lacks is added as a sixth; one like 'partial' is dropped by the Set as a duplicate. It is taken
 * from `order`, not `edited`, so it stays on offer after another has been picked.
 */
const STATUSES = ['pending', 'promised', 'partial', 'collected', 'written_off'];

/** How far from today a date may be, in days. */
const REACH = 365;

/** Asks when an order is to be paid, and how far the workshop is with collecting it. */
export function EditCollectionDialog({ order }: { order: OverdueOrderSummary }) {
  const { close } = useLayer<OverdueOrderSummary>();
  const [edited, setEdited] = useState(order);
  // Merges into the latest state rather than this render's, so that a second change before the
  // next render keeps the first.
  const change = (changes: Partial<OverdueOrderSummary>) => setEdited((latest) => ({ ...latest, ...changes }));
  const { dueDate, promisedPaymentDate, collectionStatus } = edited;
  // Undefined while the dashboard has no value or does not list the order; the amount then falls
  // back to the one the dialog was opened with.
  const now = useWatch(collectionsDashboardProvider, ({ value }) =>
    value?.overdueOrders.find(({ id }) => id === order.id),
  );
  const { remainingAmount } = now ?? order;
  // The server may know more of them than the app.
  const statuses = [...new Set([...STATUSES, order.collectionStatus])];
  return (
    <ConfirmDialog
      title="Vade Düzenle"
      confirmLabel="Kaydet"
      onConfirmed={() => close(edited)}
      confirmKey="collection-save"
    >
      <Stack gap={12}>
        <DayButton
          icon={event}
          name="due"
          label={`Vade: ${FormatUtils.date(dueDate)}`}
          value={dueDate}
          reach={REACH}
          onPicked={(day) => change({ dueDate: day })}
        />
        <DayButton
          icon={handshake}
          name="promised"
          label={`Söz verilen: ${FormatUtils.date(promisedPaymentDate)}`}
          value={promisedPaymentDate}
          reach={REACH}
          onPicked={(day) => change({ promisedPaymentDate: day })}
        />
        <AppSelectField
          label="Tahsilat durumu"
          value={collectionStatus}
          items={statuses.map((value) => ({ value, label: collectionStatusLabelTr(value) }))}
          helper={`${OverdueOrderSummary.settled[collectionStatus] ?? 'Kalan'}: ${FormatUtils.tl(remainingAmount)}`}
          onChanged={(status) => change({ collectionStatus: status ?? 'pending' })}
          dataKey="collection-status"
        />
      </Stack>
    </ConfirmDialog>
  );
}
