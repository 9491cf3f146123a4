import { ApiJobPoolRepository } from '~/data/api/ApiJobPoolRepository';
import type { World } from '../../../backend/world';
import type { Writes } from './Writes';

/** The demo workshop's own leads, then those of others. */
const [DRAFT, OPEN, OTHERS, OFFERED, RESERVED, ACCEPTED, ASKED] = ['1', '2', '7', '8', '9', '10', '11'] as const;

const pool = new ApiJobPoolRepository();
const offer = { offerType: 'fixed', price: 900, message: '' };
const photo = { bytes: new Blob(['a'], { type: 'image/jpeg' }), fileName: 'a.jpg', cropDone: true, blurDone: true };

function finish({ poolLeads }: World) {
  poolLeads.find(({ id }) => String(id) === ACCEPTED)!.status = 'in_progress';
  return pool.requestCompletion(ACCEPTED);
}

export const writes: Writes = {
  sets: {
    'JobPoolRepository.reviseOffer': () => pool.reviseOffer(OFFERED, offer),
    'JobPoolRepository.linkBusiness': () => pool.linkBusiness('502', 'circle'),
  },
  once: {
    'JobPoolRepository.updateServiceDistricts': () => pool.updateServiceDistricts(['Tuzla']),
  },
  removes: {
    'JobPoolRepository.unlinkBusiness': () => pool.unlinkBusiness('501'),
  },
  takes: {
    'JobPoolRepository.uploadPhoto': () => pool.uploadPhoto(DRAFT, photo),
    'JobPoolRepository.publish': () => pool.publish(DRAFT, { photosConfirmed: false }),
    'JobPoolRepository.submitOffer': () => pool.submitOffer(OTHERS, offer),
    'JobPoolRepository.selectOffer': () => pool.selectOffer(OPEN, '1'),
    'JobPoolRepository.confirmOffer': () => pool.confirmOffer(RESERVED, '8'),
    'JobPoolRepository.start': () => pool.start(ACCEPTED),
    'JobPoolRepository.requestCompletion': finish,
    'JobPoolRepository.confirmCompletion': () => pool.confirmCompletion(ASKED),
    'JobPoolRepository.cancel': () => pool.cancel(OPEN, 'diger'),
    'JobPoolRepository.extend': () => pool.extend(OPEN),
    'JobPoolRepository.askQuestion': () => pool.askQuestion(OTHERS, 'Parça sizden mi?'),
    'JobPoolRepository.answerQuestion': () => pool.answerQuestion(OPEN, '1', { text: 'Evet', visibility: 'all' }),
  },
};
