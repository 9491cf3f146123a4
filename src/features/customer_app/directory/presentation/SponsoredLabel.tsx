import { Note } from '~/ui/Note';

/** Says that somebody has paid for the place. */
export const SponsoredLabel = () => (
  <Note faint weight={600}>
    Sponsorlu
  </Note>
);
