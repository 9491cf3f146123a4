import { useState } from 'react';
import type { AppContext } from '~/core/router/AppContext';
import { useLayer } from '~/core/router/useLayer';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { ConfirmDialog } from '~/ui/ConfirmDialog';

/** One line of what is being bought. */
export interface PurchaseSummaryRow {
  readonly label: string;
  readonly value: string;
}

/**
 * Shows what is being bought and asks for both declarations that a service needs to begin before the withdrawal period
 * is over. True only when the buyer has made them and goes ahead.
 */
export async function confirmCommercialWaiver(
  { router }: AppContext,
  rows: readonly PurchaseSummaryRow[],
): Promise<boolean> {
  return (await router.show<boolean>(<Waiver rows={rows} />)) ?? false;
}

function Waiver({ rows }: { rows: readonly PurchaseSummaryRow[] }) {
  const { close } = useLayer<boolean>();
  const [commercial, setCommercial] = useState(false);
  const [immediate, setImmediate] = useState(false);
  return (
    <ConfirmDialog
      title="Satın alma onayı"
      dataKey="commercial-waiver-dialog"
      confirmLabel="Onayla"
      confirmKey="commercial-waiver-confirm"
      canConfirm={commercial && immediate}
      onConfirmed={() => close(true)}
    >
      {rows.map(({ label, value }) => (
        <p key={label}>
          <strong>{label}: </strong>
          {value}
        </p>
      ))}
      <p data-key="withdrawal-summary-line">
        <strong>Cayma hakkı: </strong>
        Hizmet onayla hemen başlar; başladıktan sonra cayma hakkı kullanılamaz.
      </p>
      <CheckboxTile
        title="Bu hizmeti ticari veya mesleki faaliyetim için satın alıyorum."
        value={commercial}
        onChanged={setCommercial}
        flush
        dataKey="commercial-purpose-check"
      />
      <CheckboxTile
        title="14 günlük cayma süresi dolmadan hizmetin hemen başlamasını istiyorum. Hizmet başladıktan sonra cayma hakkımı kullanamayacağımı biliyorum."
        value={immediate}
        onChanged={setImmediate}
        flush
        dataKey="immediate-start-check"
      />
    </ConfirmDialog>
  );
}
