import { useController } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { isTrue, records, text, trimmedList } from '~/core/utils/json';
import { useKeptForm } from '~/features/providers/useKeptForm';
import { readForm, writtenForm } from '~/features/providers/writtenForm';
import type { ShowcaseDraft } from './ShowcaseDraft';

const CHOICES = {
  services: trimmedList,
  days: (days: unknown) =>
    records(days, ({ closed, open, close }) => ({ closed: isTrue(closed), open: text(open), close: text(close) })),
  vehicleTypes: trimmedList,
  paymentMethods: trimmedList,
  freeInspection: isTrue,
  showDeliveryCount: isTrue,
  phonePublic: isTrue,
};

function textsOf(draft: ShowcaseDraft) {
  const { about, ownService, whatsapp, brands, warranty, foundedYear, block, unit, hint } = draft;
  const { compared, others } = draft.prices;
  const prices = [...compared].flatMap(([key, { from, to }]) => [
    [`${key} from`, from] as const,
    [`${key} to`, to] as const,
  ]);
  const texts = { about, ownService, whatsapp, brands, warranty, foundedYear, block, unit, hint, others };
  return { ...texts, ...Object.fromEntries(prices) };
}

/** Has what is typed outlive an app that the phone ends behind its camera. */
export function useKeptShowcase(draft: ShowcaseDraft): void {
  const { isReady } = useController(draft.prices);
  useKeptForm('showcase', {
    // Its prices have no fields before that.
    isReady,
    write: () => writtenForm(draft.state, CHOICES, textsOf(draft)),
    restore: (written) => {
      const { days, ...choices } = readForm(written, CHOICES, textsOf(draft));
      draft.change(choices);
      // Hours that nobody has touched are not sent.
      if (keyOf(days) !== keyOf(draft.state.days)) draft.setDays(days);
    },
  });
}
