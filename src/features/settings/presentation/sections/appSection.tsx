import mobile from 'icon:mobile';
import swapHoriz from 'icon:swap_horiz';
import { switchToCustomer } from '~/features/customer_app/app_mode/switchToCustomer';
import { securityTiles } from '~/features/login_security/securityTiles';
import { AppearanceCard } from '../AppearanceCard';
import { generalTiles } from '../generalTiles';
import type { SettingsSection } from '../SettingsEntry';

export const appSection: SettingsSection = {
  label: 'Uygulama',
  icon: mobile,
  entries: ({ access, business, customerModeEnabled }) => [
    {
      shown: customerModeEnabled,
      icon: swapHoriz,
      title: 'Müşteri tarafına geç',
      subtitle: 'Usta bulun, araçlarınızı yönetin. İşletme oturumunuz açık kalır.',
      opens: switchToCustomer,
      dataKey: 'settings-switch-customer',
      searchText: 'Müşteri tarafına geç usta bul araç sahibi müşteri modu garaj',
    },
    {
      card: <AppearanceCard />,
      searchText:
        'Görünüm tema koyu açık sistem hareket animasyon eldiven Sistem Açık Koyu Sistem seçiliyken tema cihaz ' +
        'ayarını takip eder. Hareket her zaman açık Telefonun "animasyonları kaldır" ayarı pil için açılıp ' +
        'unutuluyor ve uygulama ölü hissettiriyor. Bunu açarsanız Ravelo o ayarı yok sayar. Eldiven Modu Daha büyük ' +
        'dokunma hedefleri ve boşluklar Titreşim titreşim haptik ses atölye koyu tema',
    },
    {
      tiles: securityTiles(access),
      searchText:
        'Güvenlik Panele bağlan QR kod bilgisayar web panel giriş okut tarayıcı Aktif oturumlar oturum çıkış cihaz ' +
        'Giriş onayları onay sayı Web paneli giriş onayı şifre',
    },
    {
      tiles: generalTiles(business),
      searchText:
        'Bildirim Ayarları Varsayılan kanal, KVKK koruması, imza Fotoğraf arşivi Fotoğraf ve veri kullanımı ' +
        'Fotoğrafla araç tanıma yapay zekâ izni KVKK Aydınlatma Metni Destek Bize yazın, taleplerinizi izleyin ' +
        'Sözleşmeler kullanım koşulları aydınlatma bildirim depolama fotoğraf arşivi kvkk destek yardım sözleşme ' +
        'Tanıtımları yeniden izle tanıtım turu rehber nasıl kullanılır',
    },
  ],
};
