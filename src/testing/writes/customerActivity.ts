import { ApiActivityRepository } from '~/data/api/ApiActivityRepository';
import { ApiVaultRepository } from '~/data/api/ApiVaultRepository';
import type { Writes } from './Writes';

const ZEYNEP = 'mst_first';
const SHOP = 'aydin-oto-servis';

const activity = new ApiActivityRepository();
const vault = new ApiVaultRepository();

async function freeTime(): Promise<string> {
  const { days } = await activity.slots(SHOP);
  return days.flatMap(({ slots }) => slots.filter(({ available }) => available)).at(-1)!.start;
}

async function book() {
  const wish = { slug: SHOP, slotAt: await freeTime(), phone: '05325550155', photos: [], savePhone: false };
  return activity.book(ZEYNEP, wish, 'm-1');
}

async function editReview() {
  const [review] = await activity.reviews(ZEYNEP);
  return activity.updateReview(ZEYNEP, review!, 4);
}

function addPaper() {
  const address = URL.createObjectURL(new Blob(['%PDF-1'], { type: 'application/pdf' }));
  return vault.upload(ZEYNEP, { address, kind: 'invoice', isPdf: true });
}

export const writes: Writes = {
  sets: {
    'ActivityRepository.setFavorite': () => activity.setFavorite(ZEYNEP, SHOP, false),
    'ActivityRepository.updateReview': editReview,
  },
  creates: {
    'ActivityRepository.book': book,
  },
  removes: {
    'ActivityRepository.deleteReview': () => activity.deleteReview(ZEYNEP, 7),
    'VaultRepository.remove': () => vault.remove(ZEYNEP, 1),
  },
  takes: {
    'ActivityRepository.withdraw': () => activity.withdraw(ZEYNEP, 24),
    'ActivityRepository.cancelBooking': () => activity.cancelBooking(ZEYNEP, 5),
    'ActivityRepository.reschedule': async () => activity.reschedule(ZEYNEP, 5, await freeTime()),
    'VaultRepository.upload': addPaper,
  },
};
