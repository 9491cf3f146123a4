/*
 * Describes the section about the app itself: the way to the customer side, the appearance, the
 * security and the general tiles. The last two groups are built elsewhere, from the member's
 * access and from the workshop.
 */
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
  // Cards and controls can't be read by the search, so their words are repeated here by hand; a
  // label changed in the appearance card has to be changed here too. The words for photo
  // recognition find the general group even where that control is left out.
  entries: ({ access, business, customerModeEnabled }) => [
    {
      shown: customerModeEnabled,
      icon: swapHoriz,
      title: 'Müşteri tarafına geç',
      subtitle: 'Usta bulun, araçlarınızı yönetin. İşletme oturumunuz açık kalır.',
      opens: switchToCustomer,
      dataKey: 'settings-switch-customer',
      searchText: 'usta bul araç sahibi müşteri modu garaj',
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
      searchText: 'Güvenlik',
    },
    {
      tiles: generalTiles(business),
      searchText: 'Fotoğrafla araç tanıma yapay zekâ izni depolama yardım',
    },
  ],
};
