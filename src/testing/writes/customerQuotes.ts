import { ApiQuoteRepository } from '~/data/api/ApiQuoteRepository';
import type { World } from '../../../backend/world';
import type { Writes } from './Writes';

const ZEYNEP = 'mst_first';
const [OPEN, DRAFT, OVER] = [1, 2, 4];

const quotes = new ApiQuoteRepository();
const input = {
  tradeKey: 'mekanik',
  city: 'İstanbul',
  clientToken: 'form-1',
  description: 'Soğukken motordan takırtı geliyor.',
  savePhoneToAccount: false,
  businessSlugs: [],
};
const file = new File(['a'], 'a.jpg', { type: 'image/jpeg' });

/** Asked of one workshop, a request needs no photographs. */
function publish({ customerQuotes }: World) {
  customerQuotes.find(({ id }) => id === DRAFT)!.mode = 'targeted';
  return quotes.publish(ZEYNEP, DRAFT);
}

function deleteVideo({ customerQuotes }: World) {
  customerQuotes.find(({ id }) => id === DRAFT)!.video = file;
  return quotes.deleteVideo(ZEYNEP, DRAFT);
}

async function accept() {
  const { offers } = await quotes.detail(ZEYNEP, OPEN);
  return quotes.accept(ZEYNEP, OPEN, offers[0]!);
}

export const writes: Writes = {
  sets: {
    'QuoteRepository.updateDraft': () => quotes.updateDraft(ZEYNEP, DRAFT, input),
    'QuoteRepository.uploadVideo': () => quotes.uploadVideo(ZEYNEP, DRAFT, file),
  },
  creates: {
    'QuoteRepository.createDraft': () => quotes.createDraft(ZEYNEP, input),
  },
  removes: {
    'QuoteRepository.deleteDraft': () => quotes.deleteDraft(ZEYNEP, DRAFT),
    'QuoteRepository.deletePhoto': () => quotes.deletePhoto(ZEYNEP, DRAFT, 2),
    'QuoteRepository.deleteVideo': deleteVideo,
  },
  takes: {
    'QuoteRepository.publish': publish,
    'QuoteRepository.uploadPhoto': () => quotes.uploadPhoto(ZEYNEP, DRAFT, file, () => [2]),
    'QuoteRepository.accept': accept,
    'QuoteRepository.cancel': () => quotes.cancel(ZEYNEP, OPEN),
    'QuoteRepository.reopen': () => quotes.reopen(ZEYNEP, OVER),
  },
};
