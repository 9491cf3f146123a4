/*
 * Lets members decide whether their web sign-ins need approval on the phone, and owners whether
 * those of their staff do. Each switch sends only its own field, and one that lifts a protection
 * asks for the password first. The switches show what the server answered to the last save, not
 * what was tapped, so a failed save leaves them as they were.
 */
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { loginSecurityRepositoryProvider } from '~/data/providers/loginSecurityRepositoryProvider';
import type { LoginSecuritySettings } from '~/domain/entities/LoginSecuritySettings';
import type { SecurityUpdate } from '~/domain/repositories/LoginSecurityRepository';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { loginSecuritySettingsProvider } from '../loginSecurityProviders';
import { askPassword } from './askPassword';
import classes from './loginSecurity.module.css';

/** Whether a sign-in to the web panel has to be approved on the phone. */
export function WebLoginSettingsScreen() {
  return (
    <LoadedPage title="Web paneli giriş onayı" source={loginSecuritySettingsProvider}>
      {(loaded) => <WebLoginSettings loaded={loaded} />}
    </LoadedPage>
  );
}

/** What somebody who has the phone, but not the password, may not do; none for everything else. */
function protectedPart({ loginApprovalEnabled, staffLoginApprovalRequired }: SecurityUpdate): string | undefined {
  // Compared with `false`, because a missing field means that the setting is not touched. `{
  // loginApprovalEnabled: true }` therefore gives `undefined` and is saved without a password.
  if (loginApprovalEnabled === false) return 'Giriş onayını kapatmak';
  return staffLoginApprovalRequired === false ? 'Personel zorunluluğunu kaldırmak' : undefined;
}

function WebLoginSettings({ loaded }: { loaded: LoginSecuritySettings }) {
  const context = useAppContext();
  const { saving, save } = useSave();
  const [saved, setSaved] = useState<LoginSecuritySettings>();
  // Until the first save the loaded settings count, after that the answer to the latest one.
  const settings = saved ?? loaded;
  const { loginApprovalEnabled, staffLoginApprovalRequired } = settings;
  // Approval can't be switched on without a channel to ask through. One that is already on can
  // still be switched off, as the tile below allows for.
  const canBeAsked = settings.mobileChannel || settings.emailChannel;

  const change = (update: SecurityUpdate) => {
    const security = context.container.read(loginSecurityRepositoryProvider);
    // Called at once for a harmless change, where `currentPassword` stays `undefined`, or by way
    // of `askPassword`, so that a protected change isn't sent before the password has been asked
    // for.
    const send = (currentPassword?: string) =>
      save(() => security.updateSecurity({ ...update, currentPassword }), {
        done: 'Kaydedildi.',
        failed: errorText,
        changesData: false,
        onSaved: setSaved,
      });
    // The text is the condition and the wording in one: it names what the password is needed for.
    const reason = protectedPart(update);
    if (reason) askPassword(context, reason, send);
    else void send();
  };

  // The note about the business's rule does not lock the member's own switch. The staff switch
  // needs both an owner and a defined `staffLoginApprovalRequired`; `false` is a value to show,
  // hence the comparison with `undefined`.
  return (
    <Card>
      <SwitchTile
        title="Web paneline şifreyle girerken telefonumdan onay iste"
        subtitle="Bilgisayar 2 haneli bir sayı gösterir; bu uygulamada aynı sayıyı seçince giriş tamamlanır. Mobil uygulamaya giriş bu ayardan etkilenmez. Kapatmak mevcut şifrenizi ister."
        value={loginApprovalEnabled}
        enabled={!saving && (loginApprovalEnabled || canBeAsked)}
        onChanged={(enabled) => change({ loginApprovalEnabled: enabled })}
        dataKey="security-own-approval"
      />
      {settings.enforcedByBusiness && (
        <p className={classes.note}>
          İşletmeniz personel için giriş onayını zorunlu kıldı; şifreyle girişte telefon onayı her durumda istenir.
        </p>
      )}
      {settings.isOwner && staffLoginApprovalRequired !== undefined && (
        <>
          <Divider height={1} />
          <SwitchTile
            title="Personel için zorunlu kıl"
            subtitle="Açıkken muhasebe personeliniz web paneline şifreyle girerken telefonundan onay verir (web paneline yalnız Patron ve Muhasebe girer). Kaldırmak mevcut şifrenizi ister."
            value={staffLoginApprovalRequired}
            enabled={!saving}
            onChanged={(required) => change({ staffLoginApprovalRequired: required })}
            dataKey="security-staff-required"
          />
        </>
      )}
    </Card>
  );
}
