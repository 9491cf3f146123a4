import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import type { WorkPriceChange, WorkPriceRow } from '~/domain/entities/WorkPriceList';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { SwitchTile } from '~/ui/SwitchTile';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { formatTrPrice } from '../trPrice';
import { priceChange } from '../workPrices';

const priceText = (price: number | undefined) => (price === undefined ? undefined : formatTrPrice(price));

/** Asks for the workshop's own price and duration. Its result is the change. */
export function WorkPriceDialog({ row }: { row: WorkPriceRow }) {
  const context = useAppContext();
  const { close } = useLayer<WorkPriceChange>();
  const price = useTextController(priceText(row.businessPrice));
  const minutes = useTextController(row.businessMinutes?.toString());
  const [isSuggested, setSuggested] = useState(!row.isHidden);
  const usualPrice = priceText(row.platformPrice);

  const submit = () => {
    const change = priceChange(row, { price: price.text, minutes: minutes.text, isSuggested });
    if (change) return close(change);
    const wanted = 'Fiyat geçerli bir sayı (örn. 1.250), süre dakika olarak tam sayı olmalı.';
    showAppSnack(context, wanted, 'info');
  };

  return (
    <ConfirmDialog title={row.name} confirmLabel="Kaydet" onConfirmed={submit}>
      <Stack gap={14}>
        <TextField
          controller={price}
          label="Fiyat (TL)"
          hint={usualPrice && `Varsayılan ${usualPrice}`}
          helper="Müşteriye söylediğiniz son fiyatı yazın (vergiler dahil)."
          number={numbers.amount}
          dataKey="work-price-input"
        />
        <TextField
          controller={minutes}
          label="Süre (dk)"
          hint={row.platformMinutes?.toString()}
          number={numbers.whole}
          onSubmitted={submit}
        />
        {row.isPlatform && <SwitchTile flush title="Önerilerde göster" value={isSuggested} onChanged={setSuggested} />}
      </Stack>
    </ConfirmDialog>
  );
}
