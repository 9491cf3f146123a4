import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';

/** Asks for the amount of a new link. Its result is the text that was typed. */
export function PaymentLinkDialog({ remaining }: { remaining: number }) {
  const { close } = useLayer<string>();
  const amount = useTextController(remaining > 0 ? String(Math.round(remaining)) : '');
  const submit = () => close(amount.text);
  return (
    <ConfirmDialog title="Ödeme Linki Oluştur" confirmLabel="Oluştur" onConfirmed={submit}>
      <Stack gap={16}>
        <Text color={rvTokens.textMuted}>
          Müşteriniz bu linkten, Ravelo'nun lisanslı ödeme altyapısının güvenli sayfasında ödemesini yapar.
        </Text>
        <TextField controller={amount} label="Tutar (₺)" number={numbers.amount} autoFocus />
      </Stack>
    </ConfirmDialog>
  );
}
