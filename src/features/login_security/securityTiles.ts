/*
 * Builds the settings tiles for login security from one fact about the member, `canUseWebPanel`.
 * It decides which tiles are shown and how the sessions tile is worded. A tile's `opens` is a path
 * from this feature's routes.
 */
import devices from 'icon:devices';
import pin from 'icon:pin';
import qrCodeScanner from 'icon:qr_code_scanner';
import verifiedUser from 'icon:verified_user';
import type { UserAccess } from '~/domain/entities/UserAccess';
import type { SettingsTile } from '~/features/settings/presentation/SettingsTile';

/** Where a member is signed in, and how somebody who may use the web panel gets in there. */
export function securityTiles({ canUseWebPanel }: UserAccess): readonly SettingsTile[] {
  // The four tiles are in the list whatever the access; those for the web panel carry `shown:
  // false` when the member may not use it. The sessions tile has no `shown`, because a member
  // without the panel still has phone sessions to close, and its subtitle then leaves out
  // computers.
  return [
    {
      shown: canUseWebPanel,
      icon: qrCodeScanner,
      title: 'Panele bağlan',
      subtitle: 'Bilgisayardaki panel girişindeki QR kodu okutun',
      searchText: 'QR kod bilgisayar web panel giriş okut tarayıcı',
      opens: '/panel-connect',
      dataKey: 'settings-panel-connect',
    },
    {
      icon: devices,
      title: 'Aktif oturumlar',
      subtitle: canUseWebPanel
        ? 'Bilgisayar ve telefon oturumları; uzaktan çıkış'
        : 'Telefon oturumlarınız; uzaktan çıkış',
      searchText: 'çıkış cihaz',
      opens: '/security/sessions',
      dataKey: 'settings-active-sessions',
    },
    {
      shown: canUseWebPanel,
      icon: pin,
      title: 'Giriş onayları',
      subtitle: 'Web paneline girişi sayı seçerek onaylayın',
      searchText: 'sayı',
      opens: '/security/approvals',
      dataKey: 'settings-login-approvals',
    },
    {
      shown: canUseWebPanel,
      icon: verifiedUser,
      title: 'Web paneli giriş onayı',
      subtitle: 'Şifreyle girişte telefon onayını açın ya da kapatın',
      searchText: 'şifre',
      opens: '/security/web-login',
      dataKey: 'settings-web-login-approval',
    },
  ];
}
