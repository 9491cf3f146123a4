import { ApiMarketplaceRepository } from '~/data/api/ApiMarketplaceRepository';
import type { Writes } from './Writes';

const showcase = new ApiMarketplaceRepository();

export const writes: Writes = {
  asks: {
    'MarketplaceRepository.locateFromAddress': () => showcase.locateFromAddress(),
  },
  sets: {
    'MarketplaceRepository.setPublished': () => showcase.setPublished(false),
    'MarketplaceRepository.saveDeviceLocation': () => showcase.saveDeviceLocation(41, 29),
    'MarketplaceRepository.reorderShowcasePhotos': () => showcase.reorderShowcasePhotos([]),
    'MarketplaceRepository.confirmPrices': () => showcase.confirmPrices(),
    'MarketplaceRepository.requestIndustrialSite': () => showcase.requestIndustrialSite('', 2),
  },
  edits: {
    'MarketplaceRepository.updateProfile': () => showcase.updateProfile({ about: 'Aynı gün teslim.' }),
    'MarketplaceRepository.updateAppointmentRequest': () => showcase.updateAppointmentRequest('24', 'won', false),
    'MarketplaceRepository.answerAppointmentRequest': () =>
      showcase.answerAppointmentRequest('24', { quoted_amount: 900 }),
  },
  removes: {
    'MarketplaceRepository.deleteShowcasePhoto': ({ showcasePhotos }) => {
      if (showcasePhotos.length === 0) showcasePhotos.push({ id: 1, business_id: 1 });
      return showcase.deleteShowcasePhoto('1');
    },
    'MarketplaceRepository.withdrawIndustrialSite': (world) => {
      world.siteMembership ??= { industrial_site_id: 2, status: 'pending' };
      return showcase.withdrawIndustrialSite();
    },
  },
  takes: {
    'MarketplaceRepository.uploadShowcasePhoto': () =>
      showcase.uploadShowcasePhoto(new File(['a'], 'a.jpg', { type: 'image/jpeg' }), 'a.jpg'),
    'MarketplaceRepository.requestReview': (world) => {
      world.showcase.moderation = { locked: true, locked_at: new Date().toISOString() };
      return showcase.requestReview();
    },
  },
};
