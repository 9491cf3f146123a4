import type { ReactNode } from 'react';
import { StateController, useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { SaveOptions } from '~/ui/saving/Saver';
import { showAppSheet } from '~/ui/showAppSheet';
import { showSuccessFlash } from '~/ui/showSuccessFlash';
import type { OwnOffer } from './OwnOffer';

interface OfferFormOptions<Offer, Input> {
  readonly own: OwnOffer<Offer, Input>;
  /** The offer that the page shows and that can still be taken. */
  readonly standing: Offer | undefined;
  /** Closes with an offer. It has a place for a newer one that a colleague has made meanwhile. */
  readonly form: (newer: ReactNode) => ReactNode;
  readonly show: (newer: Offer) => ReactNode;
  readonly save: (write: () => Promise<void>, options: SaveOptions<void>) => Promise<boolean>;
  readonly done: string;
  readonly about: string;
}

/** Has an offer written, or the standing one changed, and sends it. */
export function useOfferForm<Offer, Input>(options: OfferFormOptions<Offer, Input>) {
  const context = useAppContext();
  return () => {
    const { own, standing, form, show, save, done, about } = options;
    const newer = new StateController<Offer | undefined>(undefined);
    const send = (offer: Input) =>
      save(
        () =>
          own.send(offer, newer.state ?? standing, (offered) => {
            newer.state = offered;
          }),
        { done, about, onSaved: () => void showSuccessFlash(context, done) },
      );
    void showAppSheet(context, form(<Newer offer={newer} show={show} />), send);
  };
}

interface NewerProps<Offer> {
  offer: StateController<Offer | undefined>;
  show: (newer: Offer) => ReactNode;
}

function Newer<Offer>({ offer, show }: NewerProps<Offer>) {
  const newer = useController(offer);
  return newer && show(newer);
}
