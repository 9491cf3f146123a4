/*
 * Lets the member choose the default channel, the consent warning and the signature for messages
 * to customers. The controls watch the settings provider and pass changes to its controller, which
 * updates its state before it stores the value. Switches and radios therefore react at once,
 * without waiting for storage. The signature field is mounted while the signature is switched on.
 */
import chat from 'icon:chat';
import mail from 'icon:mail';
import { useContainer, useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { SwitchTile } from '~/ui/SwitchTile';
import { TextField } from '~/ui/TextField';
import { notificationSettingsProvider } from '../notificationSettings';
import classes from './settings.module.css';

/** How customers are written to from this phone. */
export function CustomerMessageSettings() {
  const container = useContainer();
  // The setters are arrow-function fields of the controller, so they keep their "this" wherever
  // they are passed.
  const settings = container.read(notificationSettingsProvider.controller);
  // The two radio tiles cover whatever loading can yield: a stored "sms" arrives here as "email",
  // and anything unknown as "whatsapp". Switching the signature off hides its field but leaves the
  // text stored, so it is back when the switch is turned on again.
  const { defaultChannel, kvkkGuard, signatureEnabled, signatureText } = useWatch(notificationSettingsProvider);
  return (
    <>
      <h2 className={classes.heading}>Varsayılan Kanal</h2>
      <Card>
        <RadioGroup
          label="Varsayılan Kanal"
          value={defaultChannel}
          onChanged={(channel) => void settings.setDefaultChannel(channel)}
        >
          <RadioTile
            value="whatsapp"
            icon={<Icon path={chat} color={SignalColor.whatsApp} />}
            title={<b>WhatsApp</b>}
            subtitle="Gönderim ekranında WhatsApp öne çıkarılır"
          />
          <Divider height={1} />
          <RadioTile
            value="email"
            icon={<Icon path={mail} color={SignalColor.blue} />}
            title={<b>E-posta</b>}
            subtitle="Gönderim ekranında e-posta öne çıkarılır"
          />
        </RadioGroup>
      </Card>
      <h2 className={classes.heading}>KVKK Koruması</h2>
      <Card>
        <SwitchTile
          title={<b>Onaysız müşteride uyar</b>}
          subtitle="KVKK iletişim onayı olmayan müşteriye göndermeden önce onay penceresi göster (önerilir)"
          value={kvkkGuard}
          onChanged={(enabled) => void settings.setKvkkGuard(enabled)}
        />
      </Card>
      <h2 className={classes.heading}>Mesaj İmzası</h2>
      <Card>
        <SwitchTile
          title={<b>Mesaj sonuna imza ekle</b>}
          subtitle="Şablon mesajların sonuna otomatik eklenir"
          value={signatureEnabled}
          onChanged={(enabled) => void settings.setSignatureEnabled(enabled)}
        />
        {signatureEnabled && (
          <SignatureField stored={signatureText} onChanged={(text) => void settings.setSignatureText(text)} />
        )}
      </Card>
    </>
  );
}

/**
 * A component of its own, so that its text controller is created when the signature is switched
 * on, and with the text known by then. Its changes are passed up as they are typed; there is no
 * save button.
 */
function SignatureField({ stored, onChanged }: { stored: string; onChanged: (text: string) => void }) {
  // Used for the hint alone. The name and phone shown there are an example and are not stored: as
  // long as nothing is typed, the signature text stays empty.
  const business = useWatch(currentBusinessProvider);
  // The field edits this controller's text, while the stored text comes back through the settings
  // after a change.
  const text = useTextController(stored);
  return (
    <div className={classes.signature}>
      <TextField
        controller={text}
        label="İmza Metni"
        hint={business ? `${business.name} • ${FormatUtils.phone(business.phone)}` : 'İşletme adı ve telefon'}
        maxLines={2}
        autoCapitalize="sentences"
        onChanged={onChanged}
        staysAsTyped
      />
    </div>
  );
}
