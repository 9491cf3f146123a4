import redeem from 'icon:redeem';
import refresh from 'icon:refresh';
import { useContainer } from '~/core/container';
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { RewardShopItem } from '~/domain/entities/RewardShopItem';
import type { GiftShipping } from '~/domain/repositories/RewardsRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import type { GiftRequest } from '../GiftRequest';
import classes from './Rewards.module.css';

interface RedeemSheetProps {
  item: RewardShopItem;
  /** An earlier attempt to get the same. */
  begun?: GiftRequest;
}

/** Asks where the gift goes. Its result is that, or that an earlier attempt is given up. */
export function RedeemSheet({ item: { name, pointsCost, requiresShipping }, begun }: RedeemSheetProps) {
  const { close } = useLayer<GiftShipping | 'givenUp'>();
  const business = useContainer().read(currentBusinessProvider);
  const recipient = useTextController(begun?.shipping.shippingName);
  const phone = useTextController(begun?.shipping.shippingPhone ?? business?.phone);
  const address = useTextController(
    begun?.shipping.shippingAddress ?? `${business?.address} ${business?.district}/${business?.city}`,
  );
  const isRepeated = begun?.isUnanswered === true;

  const confirm = () =>
    close(
      requiresShipping
        ? {
            shippingName: recipient.text.trim(),
            shippingPhone: phone.text.trim(),
            shippingAddress: address.text.trim(),
          }
        : {},
    );

  return (
    <AppSheetBody title="Hediye Talebi Oluştur">
      <div className={classes.form}>
        <Text weight={700} color={rvTokens.textMuted}>
          {name} — {FormatUtils.count(pointsCost)} Puan
        </Text>
        {isRepeated && (
          <Text color={rvTokens.dangerText}>
            Önceki denemenizin sonucu alınamadı. Tekrar denerseniz aynı işlem gönderilir; puanınız iki kez düşmez.
          </Text>
        )}
        {requiresShipping ? (
          <>
            <TextField controller={recipient} label="Teslim Alacak Kişi" autoCapitalize="words" enabled={!isRepeated} />
            <TextField controller={phone} label="Telefon" inputMode="tel" enabled={!isRepeated} />
            <TextField controller={address} label="Teslimat Adresi" minLines={2} maxLines={2} enabled={!isRepeated} />
          </>
        ) : (
          <Text color={rvTokens.textMuted}>Bu hediye dijital olarak tanımlanır; kargo bilgisi gerekmez.</Text>
        )}
        <Button wide icon={isRepeated ? refresh : redeem} onPressed={confirm}>
          {isRepeated ? 'Tekrar dene' : 'Talebi Onayla'}
        </Button>
        {isRepeated && (
          <Button variant="text" onPressed={() => close('givenUp')}>
            Vazgeç
          </Button>
        )}
      </div>
    </AppSheetBody>
  );
}
