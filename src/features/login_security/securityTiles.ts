import devices from 'icon:devices';
import pin from 'icon:pin';
import qrCodeScanner from 'icon:qr_code_scanner';
import verifiedUser from 'icon:verified_user';
import type { UserAccess } from '~/domain/entities/UserAccess';
import type { SettingsTile } from '~/features/settings/presentation/SettingsTile';

/** Where a member is signed in, and how somebody who may use the web panel gets in there. */
export function securityTiles({ canUseWebPanel }: UserAccess): readonly SettingsTile[] {
  const sessions = {
    icon: devices,
    title: 'Aktif oturumlar',
    subtitle: canUseWebPanel
      ? 'Bilgisayar ve telefon oturumları; uzaktan çıkış'
      : 'Telefon oturumlarınız; uzaktan çıkış',
    opens: '/security/sessions',
    dataKey: 'settings-active-sessions',
  };
  if (!canUseWebPanel) return [sessions];
  return [
    {
      icon: qrCodeScanner,
      title: 'Panele bağlan',
      subtitle: 'Bilgisayardaki panel girişindeki QR kodu okutun',
      opens: '/panel-connect',
      dataKey: 'settings-panel-connect',
    },
    sessions,
    {
      icon: pin,
      title: 'Giriş onayları',
      subtitle: 'Web paneline girişi sayı seçerek onaylayın',
      opens: '/security/approvals',
      dataKey: 'settings-login-approvals',
    },
    {
      icon: verifiedUser,
      title: 'Web paneli giriş onayı',
      subtitle: 'Şifreyle girişte telefon onayını açın ya da kapatın',
      opens: '/security/web-login',
      dataKey: 'settings-web-login-approval',
    },
  ];
}
