/*
 * Keeps one OwnOffer for each id, and builds it anew over a desk from the current repository.
 */
import { family, type Provider, provider } from '~/core/container';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { type OfferDesk, OwnOffer } from './OwnOffer';

/** The workshop's offer in each place, by its id. */
export const ownOffers = <R, Offer, Input>(
  name: string,
  repository: Provider<R>,
  deskOf: (repository: R, id: string) => OfferDesk<Offer, Input>,
): ((id: string) => Provider<OwnOffer<Offer, Input>>) =>
  family((id: string) =>
    provider(
      (ref) => {
        // The value goes unused: watching it is what drops the offer when the member changes.
        ref.watch(memberProvider);
        return new OwnOffer(deskOf(ref.watch(repository), id));
      },
      { name },
    ),
  );
