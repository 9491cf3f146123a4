/*
 * Lists calls to the marketplace repository by the kind of write. The two edits run through the
 * app's own draft and answer code, which is handed the repository or a container to save with.
 * Three entries change the world before their call, so that it has a photo, a membership or a
 * locked showcase to work on. Request '24' serves both the answer and the status update.
 */
import { Container } from '~/core/container';
import { ApiMarketplaceRepository } from '~/data/api/ApiMarketplaceRepository';
import { AppointmentAnswer } from '~/features/appointments/AppointmentAnswer';
import { sendAppointmentAnswer } from '~/features/appointments/sendAppointmentAnswer';
import { ShowcaseDraft } from '~/features/marketplace/ShowcaseDraft';
import { edited, type Writes } from './Writes';

const showcase = new ApiMarketplaceRepository();

/**
 * Asks the server anew on every call. The `!` checks nothing at run time: without a request '24'
 * the result is undefined.
 */
const findRequest = async () => (await showcase.getAppointmentRequests()).find(({ id }) => id === '24')!;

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
    'MarketplaceRepository.updateProfile': {
      read: async () => (await showcase.getProfile())!,
      // Loads one draft and returns a function that saves it again and again. Later changes
      // therefore land on what earlier ones left: after the two `about` texts, the warranty is
      // saved together with 'Yerinde servis.'.
      async open() {
        const draft = new ShowcaseDraft();
        // The second argument stands for a list that has finished loading and is empty.
        draft.load(await showcase.getProfile(), { value: [], hasValue: true, loading: false, error: undefined });
        return (changes) => {
          // An empty text counts as no change here, and fields other than these two are not
          // carried into the draft.
          if (changes.about) draft.about.text = `${changes.about}`;
          if (changes.warrantyText) draft.warranty.text = `${changes.warrantyText}`;
          return draft.save(showcase);
        };
      },
      entered: [{ about: 'Aynı gün teslim.' }, { about: 'Yerinde servis.' }, { warrantyText: '1 yıl' }],
      told: 'Hakkında «Yerinde servis.»',
    },
    'MarketplaceRepository.answerAppointmentRequest': edited({
      read: async () => AppointmentAnswer.of(await findRequest()),
      // Each save fetches the request again, so the answer is sent against its present state and
      // not the one seen by `read`.
      save: async (answer, known) => sendAppointmentAnswer(new Container(), await findRequest(), known, answer),
      entered: [{ amount: 900 }, { amount: 1900 }, { note: 'KDV dahil' }],
      told: 'Tutar «₺1.900»',
    }),
  },
  once: {
    'MarketplaceRepository.updateAppointmentRequest': () => showcase.updateAppointmentRequest('24', 'won', false),
  },
  removes: {
    'MarketplaceRepository.deleteShowcasePhoto': ({ showcasePhotos }) => {
      // Adds a photo with the id that the call deletes, but only to an empty list; photos already
      // there stay as they are.
      if (showcasePhotos.length === 0) showcasePhotos.push({ id: 1, business_id: 1 });
      return showcase.deleteShowcasePhoto('1');
    },
    'MarketplaceRepository.withdrawIndustrialSite': (world) => {
      // `??=` keeps a membership that is already there, with whatever status it has.
      world.siteMembership ??= { industrial_site_id: 2, status: 'pending' };
      return showcase.withdrawIndustrialSite();
    },
  },
  takes: {
    'MarketplaceRepository.uploadShowcasePhoto': () =>
      showcase.uploadShowcasePhoto(new File(['a'], 'a.jpg', { type: 'image/jpeg' }), 'a.jpg'),
    'MarketplaceRepository.requestReview': (world) => {
      // Replaces the whole moderation state with a lock set just now, before the review is asked
      // for.
      world.showcase.moderation = { locked: true, locked_at: new Date().toISOString() };
      return showcase.requestReview();
    },
  },
};
