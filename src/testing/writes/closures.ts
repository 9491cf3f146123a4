import { ApiClosuresRepository } from '~/data/api/ApiClosuresRepository';
import type { Writes } from './Writes';

const closures = new ApiClosuresRepository();
const startsOn = Temporal.PlainDate.from('2040-04-23');

export const writes: Writes = {
  creates: {
    'ClosuresRepository.add': () =>
      closures.add({ startsOn, endsOn: startsOn, publicReason: 'holiday' }, { idempotencyKey: 'k' }),
  },
  removes: {
    'ClosuresRepository.remove': () => closures.remove(2),
  },
};
