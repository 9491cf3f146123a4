/*
 * Confirms that a card was bound and offers WhatsApp, SMS or copying to pass its link on.
 * Everything comes from the activation, whose card names the serial number and plate and whose
 * share part holds the links and says which channels are open. The link is also printed on the
 * page, so it can be read out or copied by hand whatever the buttons allow.
 */
import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import sms from 'icon:sms';
import verified from 'icon:verified';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { copyCardLink } from '../copyCardLink';
import classes from './cards.module.css';

interface ShareResultProps {
  activation: VehicleCardActivation;
  /**
   * Called by the closing button alone; sending or copying the link leaves the sheet open, so
   * several ways can be used in turn.
   */
  onDone: () => void;
}

/** A card that was just bound, and the ways to send its link to the customer. */
export function ShareResult({ activation: { card, share }, onDone }: ShareResultProps) {
  const context = useAppContext();
  // The two channels are unlocked separately: WhatsApp by the presence of whatsappUrl, SMS by
  // canMessage. kvkkRequired only brings up the explanation.
  const { publicUrl, smsText, whatsappUrl, canMessage, kvkkRequired } = share;
  // Shared by both channels. Whichever link fails to open, it is the plain publicUrl that is
  // handed over for copying, not the WhatsApp or sms: address.
  const open = (link: string) => void openExternalOrCopy(context, link, publicUrl, 'Uygulama açılamadı; kart linki');
  // The SMS address names no recipient, so that is chosen in the messaging app. Its text must be
  // encoded, as an & or # in it would otherwise cut the body short: "a & b" becomes "a%20%26%20b".
  // A card without a plate puts an empty string in the headline, not "undefined".
  return (
    <div className={classes.sheet} data-key="card-share">
      <div className={classes.bound} style={{ background: tintedCard(SignalColor.green, 0.08) }}>
        <Icon path={verified} color={SignalColor.green} />
        <b>{`${card.serial} kartı ${card.plateDisplay ?? ''} aracına bağlandı.`}</b>
      </div>
      <Text weight={700}>Müşteriye gönder</Text>
      {kvkkRequired && (
        <Text color={rvTokens.textSecondary}>
          Müşterinin KVKK onayı yok: WhatsApp/SMS gönderimi kapalı. Linki kartla birlikte elden verebilirsiniz.
        </Text>
      )}
      <Row>
        <Button
          icon={chat}
          enabled={Boolean(whatsappUrl)}
          onPressed={() => open(whatsappUrl!)}
          dataKey="card-share-whatsapp"
        >
          WhatsApp
        </Button>
        <Button
          variant="outlined"
          icon={sms}
          enabled={canMessage}
          onPressed={() => open(`sms:?body=${encodeURIComponent(smsText)}`)}
          dataKey="card-share-sms"
        >
          SMS
        </Button>
        <Button
          variant="outlined"
          icon={contentCopy}
          onPressed={() => void copyCardLink(context, publicUrl)}
          dataKey="card-share-copy"
        >
          Linki kopyala
        </Button>
      </Row>
      <p className={classes.link}>{publicUrl}</p>
      <Button wide onPressed={onDone} dataKey="card-done">
        Tamam
      </Button>
    </div>
  );
}
