/*
 * Builds the whole settings page as one flat list of entries, each tied to a section by its key.
 * The member's rights, the workshop's switches and the customer mode decide what `shown` says, but
 * nothing is filtered here: a hidden entry is still in the list, with its tiles already built.
 * Entries stand grouped by section, in the same order as the sections themselves. No state is
 * kept, so a change in rights or in the workshop shows up only when the list is built again.
 */
import badge from 'icon:badge';
import bookmarks from 'icon:bookmarks';
import eventBusy from 'icon:event_busy';
import forum from 'icon:forum';
import group from 'icon:group';
import groupAdd from 'icon:group_add';
import groups from 'icon:groups';
import handyman from 'icon:handyman';
import hub from 'icon:hub';
import inventory from 'icon:inventory_2';
import loyalty from 'icon:loyalty';
import mobile from 'icon:mobile';
import qrCode from 'icon:qr_code_2';
import redeem from 'icon:redeem';
import reviews from 'icon:reviews';
import sell from 'icon:sell';
import shareLocation from 'icon:share_location';
import spaceDashboard from 'icon:space_dashboard';
import storefront from 'icon:storefront';
import swapHoriz from 'icon:swap_horiz';
import twoWheeler from 'icon:two_wheeler';
import visibilityOff from 'icon:visibility_off';
import workHistory from 'icon:work_history';
import type { ReactElement, ReactNode } from 'react';
import { RolePermissions } from '~/core/utils/RolePermissions';
import type { Business } from '~/domain/entities/Business';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { switchToCustomer } from '~/features/customer_app/app_mode/switchToCustomer';
import { securityTiles } from '~/features/login_security/securityTiles';
import { partNetworkVisible } from '~/features/part_network/partNetworkVisible';
import { AppearanceCard } from './AppearanceCard';
import { BusinessCard } from './BusinessCard';
import { generalTiles } from './generalTiles';
import { perkTiles } from './perkTiles';
import type { SettingsTile } from './SettingsTile';

/** In the order in which they are shown. */
export const settingsSections = {
  business: { label: 'İşletme', icon: storefront },
  team: { label: 'Ekip', icon: groups },
  customers: { label: 'Müşteri iletişimi', icon: forum },
  perks: { label: 'İşletme avantajları', icon: redeem },
  app: { label: 'Uygulama', icon: mobile },
};
/**
 * Taken from the keys of `settingsSections`, so a new section needs only its line there, and an
 * entry that names a section which does not exist fails to compile.
 */
export type SettingsSection = keyof typeof settingsSections;

/**
 * What both kinds of entry have in common. It is intersected with the union below, so code can
 * read `section` and `shown` before it knows whether it holds tiles or a card; to tell those two
 * apart it has to check which of the properties is present.
 */
interface Placed {
  /**
   * The key under which the label and the icon are found in `settingsSections`. It is required,
   * since an entry without it would have no heading to stand under.
   */
  readonly section: SettingsSection;
  /** Left out where it is not for this member or workshop. */
  readonly shown?: boolean;
}

/**
 * One card of the page: tiles that lead on, with a control of its own among them, or something else. The search looks
 * through `searchText`, the same for every member; without it, through what the tiles say.
 */
export type SettingsEntry = Placed &
  (
    | { readonly tiles: readonly (SettingsTile | ReactElement)[]; readonly searchText?: string }
    | { readonly card: ReactNode; readonly searchText: string }
  );

/**
 * Everything the list depends on from outside. It is handed in rather than looked up, so the same
 * three values give the same decisions about what is shown, and the caller is the one who must
 * notice when one of them changes.
 */
interface Surroundings {
  /**
   * Most questions about the member go through `RolePermissions`. Ownership is read directly in
   * three places: the shift tile is for everyone except the owner, while the referrals and the
   * perks are for the owner alone. An owner therefore gets no shift tile, whatever other rights
   * the access carries.
   */
  readonly access: UserAccess;
  /**
   * Supplies the switches for what the workshop has, and also texts: the name goes into the search
   * text of the first card and the referral code into a subtitle. The board and the loyalty
   * programme each need two flags at once, so one that is switched on but not available stays
   * hidden.
   */
  readonly business: Business;
  /**
   * The only condition on the tile that leads to the customer side; neither the member's role nor
   * the workshop has a say in it.
   */
  readonly customerModeEnabled: boolean;
}

/**
 * A `searchText` replaces the words of the tiles instead of adding to them, so it has to repeat
 * the title and whatever else should be found. "emsali", for instance, finds the parts suppliers
 * although no tile says it. The referrals entry gives only its title, which keeps the referral
 * code in its subtitle out of the search. Where the tiles come from `perkTiles`, `securityTiles`
 * or `generalTiles`, the text is written out by hand here and must be changed together with them.
 */
export function settingsEntries({ access, business, customerModeEnabled }: Surroundings): readonly SettingsEntry[] {
  // Five entries give no `shown`: the business card, the participation in the shared history, the
  // appearance, the security tiles and the general tiles. Absent means shown, so a reader must
  // compare with false; a plain truth test would drop these five. The business card appears for
  // everybody and only its `canEdit` depends on a right. Some rights govern more than one entry:
  // `canRequestTradeChange` opens both the trades and the templates, and `canManageUsers` swaps
  // the roles page for the users page and adds the live team.
  return [
    {
      section: 'business',
      card: <BusinessCard business={business} canEdit={RolePermissions.canAccessBusinessSettings(access)} />,
      searchText: `İşletme bilgileri ad adres telefon ${business.name}`,
    },
    {
      section: 'business',
      shown: RolePermissions.canRequestTradeChange(access),
      tiles: [
        {
          icon: handyman,
          title: 'Mesleklerim',
          subtitle: 'Ana ve yan meslekler; değişiklik yönetici onaylı',
          opens: '/settings/trades',
          dataKey: 'settings-trades',
        },
      ],
    },
    {
      section: 'business',
      shown: RolePermissions.canManageShowcase(access),
      tiles: [
        {
          icon: storefront,
          title: 'Vitrinim',
          subtitle: 'Herkese açık profil, randevu talepleri ve kazanım raporu',
          opens: '/marketplace',
          dataKey: 'settings-marketplace',
        },
      ],
    },
    {
      section: 'business',
      shown: business.supplierNetwork,
      searchText: 'Parçacılar Yedek parça ara fiyat emsali parçacı parça talebi hazırlat',
      tiles: [
        {
          icon: inventory,
          title: 'Parçacılar',
          subtitle: 'Parça ara, fiyatı önceden gör, hazırlat; hazır olunca gidip al',
          opens: '/parts-suppliers',
        },
      ],
    },
    {
      section: 'business',
      shown: partNetworkVisible(business),
      searchText: 'Parça ağı Motosiklet parçası ilan bende var parça arıyorum ustalara sor',
      tiles: [
        {
          icon: twoWheeler,
          title: 'Parça ağı',
          subtitle: 'Bulamadığınız motosiklet parçasını diğer ustalara sorun',
          opens: '/part-requests',
        },
      ],
    },
    {
      section: 'business',
      shown: business.workshopBoard && business.workshopBoardAvailable,
      tiles: [
        {
          icon: spaceDashboard,
          title: 'Atölye panosu',
          subtitle: 'Atölye ve bekleme salonu ekranı; tam ekran açılır',
          opens: '/board',
        },
      ],
    },
    {
      section: 'business',
      shown: RolePermissions.canManageClosures(access),
      tiles: [
        {
          icon: eventBusy,
          title: 'Kapalı günler',
          subtitle: 'Tatil, bayram, tadilat',
          opens: '/settings/closures',
        },
      ],
    },
    {
      section: 'business',
      shown: RolePermissions.canViewAmounts(access),
      tiles: [
        {
          icon: sell,
          title: 'İş kalemi fiyatları',
          subtitle: 'Dükkân içi fiyatlarınız; müşteriye gösterilmez',
          opens: '/settings/work-prices',
        },
      ],
    },
    {
      section: 'business',
      shown: RolePermissions.canRequestTradeChange(access),
      tiles: [
        {
          icon: bookmarks,
          title: 'Şablonlar ve hazır cevaplar',
          subtitle: 'İş emri şablonları, yorum ve randevu yanıtları',
          opens: '/settings/templates',
        },
      ],
    },
    {
      section: 'team',
      shown: !RolePermissions.canManageUsers(access),
      searchText: 'Roller ve yetkiler Hangi rol neler yapabilir yetki rol',
      tiles: [
        {
          icon: badge,
          title: 'Roller ve yetkiler',
          subtitle: 'Hangi rol neler yapabilir',
          opens: '/users/roles',
        },
      ],
    },
    {
      section: 'team',
      shown: RolePermissions.canManageUsers(access),
      searchText: 'Kullanıcılar ve Roller Personel davet edin, rol atayın personel davet rol',
      tiles: [
        {
          icon: badge,
          title: 'Kullanıcılar ve Roller',
          subtitle: 'Personel davet edin, rol atayın',
          opens: '/users',
        },
      ],
    },
    {
      section: 'team',
      shown: !access.isOwner,
      searchText: "Vardiyam İş Başı / İş Sonu ve KVKK'lı konum paylaşımı vardiya konum",
      tiles: [
        {
          icon: workHistory,
          title: 'Vardiyam',
          subtitle: "İş Başı / İş Sonu ve KVKK'lı konum paylaşımı",
          opens: '/shift',
          dataKey: 'settings-shift',
        },
      ],
    },
    {
      section: 'team',
      shown: RolePermissions.canManageUsers(access),
      searchText: "Canlı Ekip Vardiyadaki personelin son konumu (KVKK'lı) konum harita",
      tiles: [
        {
          icon: shareLocation,
          title: 'Canlı Ekip',
          subtitle: "Vardiyadaki personelin son konumu (KVKK'lı)",
          opens: '/team/live',
          dataKey: 'settings-live-team',
        },
      ],
    },
    {
      section: 'customers',
      shown: RolePermissions.canManageReviews(access),
      tiles: [
        {
          icon: reviews,
          title: 'Yorumlarım',
          subtitle: 'Müşteri yorum davetleri ve cevaplarınız',
          opens: '/reviews',
          dataKey: 'settings-reviews',
        },
      ],
    },
    {
      section: 'customers',
      shown: RolePermissions.canAccessBusinessSettings(access),
      tiles: [
        {
          icon: group,
          title: 'Müşteriler',
          subtitle: 'Müşteri kayıtları, araçları ve geçmişi',
          opens: '/customers',
        },
      ],
    },
    {
      section: 'customers',
      shown: business.cardProgram && RolePermissions.canManageCards(access),
      searchText: 'Bakım Kartları Müşteri kartı hakkınız, sevkiyat ve kart ayarları bakım kartı qr',
      tiles: [
        {
          icon: qrCode,
          title: 'Bakım Kartları',
          subtitle: 'Müşteri kartı hakkınız, sevkiyat ve kart ayarları',
          opens: '/cards/credits',
          dataKey: 'settings-cards',
        },
      ],
    },
    {
      section: 'customers',
      shown: business.loyalty && business.loyaltyAvailable,
      searchText: 'Sadakat programı Belirlediğiniz sayıda servisten sonra indirim sadakat indirim',
      tiles: [
        {
          icon: loyalty,
          title: 'Sadakat programı',
          subtitle: 'Belirlediğiniz sayıda servisten sonra indirim',
          opens: '/loyalty',
        },
      ],
    },
    {
      section: 'customers',
      shown: access.isOwner,
      searchText: 'Referanslarım',
      tiles: [
        {
          icon: groupAdd,
          title: 'Referanslarım',
          subtitle: `Kodunuz: ${business.referralCode}`,
          opens: '/referrals',
        },
      ],
    },
    {
      section: 'customers',
      shown: RolePermissions.canToggleSharedHistory(access),
      searchText: 'Ortak Araç Geçmişi Kayıtlı aracınızın ortak servis geçmişi plaka',
      tiles: [
        {
          icon: hub,
          title: 'Ortak Araç Geçmişi',
          subtitle: 'Kayıtlı aracınızın ortak servis geçmişi',
          opens: '/shared-history',
        },
      ],
    },
    {
      section: 'customers',
      searchText: 'Ortak Geçmiş Katılımı Zorunlu ve anonim işletme adınız ve tutar görünmez eski kayıtlar ortak geçmiş',
      tiles: [
        {
          icon: visibilityOff,
          title: 'Ortak Geçmiş Katılımı',
          subtitle: 'Zorunlu ve anonim — işletme adınız ve tutar görünmez',
          opens: '/shared-history/ayarlar',
          dataKey: 'shared-history-settings-entry',
        },
      ],
    },
    {
      section: 'perks',
      shown: access.isOwner,
      searchText:
        'Puanlarım Referans puanları ve puan geçmişi Hediye Dükkanı Puanlarınızı ürünlere dönüştürün Hediye ' +
        'Taleplerim Talep ve kargo durumları Cihazlarım Tablet, yazıcı, POS ve donanım siparişleri puan hediye',
      tiles: perkTiles(business),
    },
    {
      section: 'app',
      shown: customerModeEnabled,
      searchText: 'Müşteri tarafına geç usta bul araç sahibi müşteri modu garaj',
      tiles: [
        {
          icon: swapHoriz,
          title: 'Müşteri tarafına geç',
          subtitle: 'Usta bulun, araçlarınızı yönetin. İşletme oturumunuz açık kalır.',
          opens: switchToCustomer,
          dataKey: 'settings-switch-customer',
        },
      ],
    },
    {
      section: 'app',
      card: <AppearanceCard />,
      searchText:
        'Görünüm tema koyu açık sistem hareket animasyon eldiven Sistem Açık Koyu Sistem seçiliyken tema cihaz ' +
        'ayarını takip eder. Hareket her zaman açık Telefonun "animasyonları kaldır" ayarı pil için açılıp ' +
        'unutuluyor ve uygulama ölü hissettiriyor. Bunu açarsanız Ravelo o ayarı yok sayar. Eldiven Modu Daha büyük ' +
        'dokunma hedefleri ve boşluklar Titreşim titreşim haptik ses atölye koyu tema',
    },
    {
      section: 'app',
      searchText:
        'Güvenlik Panele bağlan QR kod bilgisayar web panel giriş okut tarayıcı Aktif oturumlar oturum çıkış cihaz ' +
        'Giriş onayları onay sayı Web paneli giriş onayı şifre',
      tiles: securityTiles(access),
    },
    {
      section: 'app',
      searchText:
        'Bildirim Ayarları Varsayılan kanal, KVKK koruması, imza Fotoğraf arşivi Fotoğraf ve veri kullanımı ' +
        'Fotoğrafla araç tanıma yapay zekâ izni KVKK Aydınlatma Metni Destek Bize yazın, taleplerinizi izleyin ' +
        'Sözleşmeler kullanım koşulları aydınlatma bildirim depolama fotoğraf arşivi kvkk destek yardım sözleşme ' +
        'Tanıtımları yeniden izle tanıtım turu rehber nasıl kullanılır',
      tiles: generalTiles(business),
    },
  ];
}
