/*
 * Lists the tiles for points and gifts, and adds the one for devices where the workshop can order
 * hardware.
 */
import devices from 'icon:devices';
import gift from 'icon:featured_seasonal_and_gifts';
import redeem from 'icon:redeem';
import star from 'icon:star';
import type { Business } from '~/domain/entities/Business';
import type { SettingsTile } from './SettingsTile';

const points: readonly SettingsTile[] = [
  { icon: star, title: 'Puanlarım', subtitle: 'Referans puanları ve puan geçmişi', opens: '/rewards/points' },
  { icon: redeem, title: 'Hediye Dükkanı', subtitle: 'Puanlarınızı ürünlere dönüştürün', opens: '/rewards/shop' },
  { icon: gift, title: 'Hediye Taleplerim', subtitle: 'Talep ve kargo durumları', opens: '/rewards/redemptions' },
];

/** What the owner gets from the platform. */
export const perkTiles = ({ hardwareOrders }: Business): readonly SettingsTile[] => {
  // Hands out the shared list itself, which its readonly type keeps from being changed; the other
  // case copies it into a new list of four.
  if (!hardwareOrders) return points;
  const subtitle = 'Tablet, yazıcı, POS ve donanım siparişleri';
  return [...points, { icon: devices, title: 'Cihazlarım', subtitle, opens: '/devices' }];
};
