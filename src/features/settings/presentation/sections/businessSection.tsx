/*
 * Describes the section about the workshop: its profile card first, then tiles that lead to pages
 * of their own. The list is worked out from the member's access and the workshop at each call, so
 * a changed right or feature shows at the next draw.
 */
import bookmarks from 'icon:bookmarks';
import eventBusy from 'icon:event_busy';
import handyman from 'icon:handyman';
import inventory from 'icon:inventory_2';
import sell from 'icon:sell';
import spaceDashboard from 'icon:space_dashboard';
import storefront from 'icon:storefront';
import twoWheeler from 'icon:two_wheeler';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { partNetworkVisible } from '~/features/part_network/partNetworkVisible';
import { BusinessCard } from '../BusinessCard';
import type { SettingsSection } from '../SettingsEntry';

/**
 * The profile card has no condition: whoever may not edit it still sees it, with canEdit false.
 * That also keeps the section from being empty while nothing is searched for.
 */
export const businessSection: SettingsSection = {
  label: 'İşletme',
  icon: storefront,
  // Some tiles depend on the member's role, others on the workshop alone. The board needs both of
  // its flags: with workshopBoard true and workshopBoardAvailable false it is hidden from the
  // owner as well. A tile hidden here can't be found by the search either. The workshop's name is
  // part of the card's words, so typing it leads to the profile.
  entries: ({ access, business }) => [
    {
      card: <BusinessCard business={business} canEdit={RolePermissions.canAccessBusinessSettings(access)} />,
      searchText: `İşletme bilgileri ad adres telefon ${business.name}`,
    },
    {
      shown: RolePermissions.canRequestTradeChange(access),
      icon: handyman,
      title: 'Mesleklerim',
      subtitle: 'Ana ve yan meslekler; değişiklik yönetici onaylı',
      opens: '/settings/trades',
      dataKey: 'settings-trades',
    },
    {
      shown: RolePermissions.canManageShowcase(access),
      icon: storefront,
      title: 'Vitrinim',
      subtitle: 'Herkese açık profil, randevu talepleri ve kazanım raporu',
      opens: '/marketplace',
      dataKey: 'settings-marketplace',
    },
    {
      shown: business.supplierNetwork,
      icon: inventory,
      title: 'Parçacılar',
      subtitle: 'Parça ara, fiyatı önceden gör, hazırlat; hazır olunca gidip al',
      opens: '/parts-suppliers',
      searchText: 'Yedek parça ara fiyat emsali parçacı parça talebi hazırlat',
    },
    {
      shown: partNetworkVisible(business),
      icon: twoWheeler,
      title: 'Parça ağı',
      subtitle: 'Bulamadığınız motosiklet parçasını diğer ustalara sorun',
      opens: '/part-requests',
      searchText: 'Motosiklet parçası ilan bende var parça arıyorum ustalara sor',
    },
    {
      shown: business.workshopBoard && business.workshopBoardAvailable,
      icon: spaceDashboard,
      title: 'Atölye panosu',
      subtitle: 'Atölye ve bekleme salonu ekranı; tam ekran açılır',
      opens: '/board',
    },
    {
      shown: RolePermissions.canManageClosures(access),
      icon: eventBusy,
      title: 'Kapalı günler',
      subtitle: 'Tatil, bayram, tadilat',
      opens: '/settings/closures',
    },
    {
      shown: RolePermissions.canViewAmounts(access),
      icon: sell,
      title: 'İş kalemi fiyatları',
      subtitle: 'Dükkân içi fiyatlarınız; müşteriye gösterilmez',
      opens: '/settings/work-prices',
    },
    {
      shown: RolePermissions.canRequestTradeChange(access),
      icon: bookmarks,
      title: 'Şablonlar ve hazır cevaplar',
      subtitle: 'İş emri şablonları, yorum ve randevu yanıtları',
      opens: '/settings/templates',
    },
  ],
};
