/*
 * Describes the section about dealings with customers: reviews, customer records, cards, loyalty,
 * referrals and the shared vehicle history. Each entry is a single tile that opens a page, and its
 * condition comes from the role, the workshop or both.
 */
import forum from 'icon:forum';
import group from 'icon:group';
import groupAdd from 'icon:group_add';
import hub from 'icon:hub';
import loyalty from 'icon:loyalty';
import qrCode from 'icon:qr_code_2';
import reviews from 'icon:reviews';
import visibilityOff from 'icon:visibility_off';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { SettingsSection } from '../SettingsEntry';

export const customersSection: SettingsSection = {
  label: 'Müşteri iletişimi',
  icon: forum,
  // The cards need the workshop's programme and the member's right together, while loyalty asks
  // for two flags of the workshop and no role. The last tile has no condition, so the section is
  // there for every member. The referral code stands in a subtitle only: since that tile has a
  // searchText, the code itself isn't searched.
  entries: ({ access, business }) => [
    {
      shown: RolePermissions.canManageReviews(access),
      icon: reviews,
      title: 'Yorumlarım',
      subtitle: 'Müşteri yorum davetleri ve cevaplarınız',
      opens: '/reviews',
      dataKey: 'settings-reviews',
    },
    {
      shown: RolePermissions.canAccessBusinessSettings(access),
      icon: group,
      title: 'Müşteriler',
      subtitle: 'Müşteri kayıtları, araçları ve geçmişi',
      opens: '/customers',
    },
    {
      shown: business.cardProgram && RolePermissions.canManageCards(access),
      icon: qrCode,
      title: 'Bakım Kartları',
      subtitle: 'Müşteri kartı hakkınız, sevkiyat ve kart ayarları',
      opens: '/cards/credits',
      dataKey: 'settings-cards',
      searchText: 'Müşteri kartı hakkınız, sevkiyat ve kart ayarları qr',
    },
    {
      shown: business.loyalty && business.loyaltyAvailable,
      icon: loyalty,
      title: 'Sadakat programı',
      subtitle: 'Belirlediğiniz sayıda servisten sonra indirim',
      opens: '/loyalty',
    },
    {
      shown: access.isOwner,
      icon: groupAdd,
      title: 'Referanslarım',
      subtitle: `Kodunuz: ${business.referralCode}`,
      opens: '/referrals',
      searchText: 'referans',
    },
    {
      shown: RolePermissions.canToggleSharedHistory(access),
      icon: hub,
      title: 'Ortak Araç Geçmişi',
      subtitle: 'Kayıtlı aracınızın ortak servis geçmişi',
      opens: '/shared-history',
      searchText: 'Kayıtlı aracınızın ortak servis geçmişi plaka',
    },
    {
      icon: visibilityOff,
      title: 'Ortak Geçmiş Katılımı',
      subtitle: 'Zorunlu ve anonim — işletme adınız ve tutar görünmez',
      opens: '/shared-history/ayarlar',
      dataKey: 'shared-history-settings-entry',
      searchText: 'Zorunlu ve anonim işletme adınız ve tutar görünmez eski kayıtlar',
    },
  ],
};
