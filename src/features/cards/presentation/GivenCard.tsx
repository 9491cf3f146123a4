/*
 * Shows the card a vehicle has now, with its scans and the actions on it. Sharing the link is open
 * to everyone who sees the section, while reissuing and revoking need the right to manage cards.
 * Reissuing opens the activation sheet with this card's id; revoking first asks for a reason and
 * then calls the repository. The component keeps no copy of the card, so what it displays changes
 * only with the activation it is given.
 */
import autorenew from 'icon:autorenew';
import badge from 'icon:badge';
import block from 'icon:block';
import chat from 'icon:chat';
import checkCircle from 'icon:check_circle';
import contentCopy from 'icon:content_copy';
import lock from 'icon:lock';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { VehicleCard } from '~/domain/entities/VehicleCard';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { useRight } from '~/features/auth/useRight';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { useChange } from '~/ui/saving/useChange';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { copyCardLink } from '../copyCardLink';
import { askRevokeReason } from './askRevokeReason';
import classes from './cards.module.css';
import { showCardActivateSheet } from './showCardActivateSheet';

/**
 * Left without an ending on purpose of its use: whoever may manage cards gets the name of the
 * button to press appended, others get a clause naming the right they need. Changed wording has to
 * fit both endings.
 */
const LOCKED =
  'Kart kilitli: çok fazla hatalı plaka doğrulaması yapıldığı için müşteri aracı bu kartla hesabına ekleyemiyor. Yeni kart verin';

/**
 * The count decides first, so a card with 0 scans reads as not yet scanned even if a date were
 * present. With 3 scans the text is "3 kez", followed by the last date when it is known.
 */
function scansOf({ scanCount, lastScannedAt }: VehicleCard): string {
  if (scanCount === 0) return 'Henüz okutulmadı';
  return lastScannedAt ? `${scanCount} kez · son ${FormatUtils.date(lastScannedAt)}` : `${scanCount} kez`;
}

interface GivenCardProps {
  vehicleId: string;
  /**
   * Holds both the card and its share data, which are taken apart in the parameters below.
   */
  activation: VehicleCardActivation;
}

/** A vehicle's card: how it is used, and what can be done with it. */
export function GivenCard({ vehicleId, activation: { card, share } }: GivenCardProps) {
  const context = useAppContext();
  const mayManage = useRight(RolePermissions.canManageCards);
  const { saving, change } = useChange();
  // whatsappUrl can be missing, and its button is then disabled; publicUrl is the link that gets
  // copied and the one handed over for when WhatsApp won't open.
  const { publicUrl, whatsappUrl, kvkkRequired } = share;

  // Asks for the reason, with the serial number passed along, before anything is sent. The button
  // that leads here is disabled while a revocation is being saved.
  const revoke = async () => {
    const reason = await askRevokeReason(context, card.serial);
    // No reason means no revocation, whether the question was dismissed or left empty. The mounted
    // check covers the section having gone away while the question was open.
    if (!reason || !context.mounted) return;
    // The call names the vehicle as well as the card. The notice that the link no longer opens is
    // tied to onSaved, so a failed call doesn't claim it.
    change(() => context.container.read(cardRepositoryProvider).revoke(vehicleId, card.id, reason), {
      onSaved: () => showAppSnack(context, 'Kart iptal edildi; link artık açılmaz.', 'info'),
    });
  };
  // The lock changes the pill and adds a warning but takes no action away, since a locked card is
  // still the one to reissue or revoke. The `!` on whatsappUrl relies on the button's enabled
  // condition: the handler reads the value on press, when it must be there. The consent note at
  // the end depends on kvkkRequired alone and doesn't itself switch the button off.
  return (
    <Stack gap={10} dataKey="vehicle-card-active">
      <Row>
        <RvPill label={card.serial} color={SignalColor.blue} icon={badge} />
        {card.verifyBlocked ? (
          <RvPill label="Kilitli" color={SignalColor.red} icon={lock} dataKey="vehicle-card-blocked" />
        ) : (
          <RvPill label="Aktif" color={SignalColor.green} icon={checkCircle} />
        )}
      </Row>
      {card.verifyBlocked && (
        <Text weight={600} color={accentText(SignalColor.red)}>
          {mayManage ? `${LOCKED} (Yeniden ver).` : `${LOCKED}; bunun için «Bakım kartları» yetkisi gerekir.`}
        </Text>
      )}
      <div>
        <InfoRow label="Okutma" value={scansOf(card)} />
        {card.activatedAt && <InfoRow label="Verildi" value={FormatUtils.date(card.activatedAt)} />}
      </div>
      <div className={classes.textActions}>
        <Button
          variant="text"
          icon={chat}
          enabled={Boolean(whatsappUrl)}
          onPressed={() => void openExternalOrCopy(context, whatsappUrl!, publicUrl, 'WhatsApp açılamadı; kart linki')}
          dataKey="vehicle-card-whatsapp"
        >
          WhatsApp
        </Button>
        <Button
          variant="text"
          icon={contentCopy}
          onPressed={() => void copyCardLink(context, publicUrl)}
          dataKey="vehicle-card-copy"
        >
          Linki kopyala
        </Button>
        {mayManage && (
          <>
            <Button
              variant="text"
              icon={autorenew}
              onPressed={() => void showCardActivateSheet(context, vehicleId, { reissueCardId: card.id })}
              dataKey="vehicle-card-reissue"
            >
              Yeniden ver
            </Button>
            <Button
              variant="text"
              icon={block}
              color={SignalColor.red}
              enabled={!saving}
              onPressed={() => void revoke()}
              dataKey="vehicle-card-revoke"
            >
              İptal
            </Button>
          </>
        )}
      </div>
      {kvkkRequired && <Text color={rvTokens.textMuted}>Müşterinin KVKK onayı yok: mesaj gönderimi kapalı.</Text>}
    </Stack>
  );
}
