/*
 * Describes the section of rewards as one card of tiles, which only the owner gets.
 */
import devices from 'icon:devices';
import gift from 'icon:featured_seasonal_and_gifts';
import redeem from 'icon:redeem';
import star from 'icon:star';
import type { SettingsSection } from '../SettingsEntry';

export const perksSection: SettingsSection = {
  label: 'İşletme avantajları',
  icon: redeem,
  // The two conditions work differently. The outer one removes the whole card, from the search
  // too; the inner one hides just the devices tile, whose words still count, so "cihazlarım"
  // brings up the card without it.
  entries: ({ access, business }) => [
    {
      shown: access.isOwner,
      tiles: [
        { icon: star, title: 'Puanlarım', subtitle: 'Referans puanları ve puan geçmişi', opens: '/rewards/points' },
        { icon: redeem, title: 'Hediye Dükkanı', subtitle: 'Puanlarınızı ürünlere dönüştürün', opens: '/rewards/shop' },
        { icon: gift, title: 'Hediye Taleplerim', subtitle: 'Talep ve kargo durumları', opens: '/rewards/redemptions' },
        {
          shown: business.hardwareOrders,
          icon: devices,
          title: 'Cihazlarım',
          subtitle: 'Tablet, yazıcı, POS ve donanım siparişleri',
          opens: '/devices',
        },
      ],
    },
  ],
};
