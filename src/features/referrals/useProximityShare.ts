import { useEffect, useState } from 'react';
import { platform } from '~/platform';

/** Offers the link to phones held close for as long as the component is there. Says whether this phone does that. */
export function useProximityShare(link: string): boolean {
  const [isArmed, setIsArmed] = useState(false);
  useEffect(() => {
    if (!link) return setIsArmed(false);
    const { proximityShare } = platform;
    let isWanted = true;
    const arm = async () => (await proximityShare.isSupported()) && isWanted && proximityShare.setLink(link);
    const armed = arm().catch(() => false);
    void armed.then((result) => isWanted && setIsArmed(result));
    return () => {
      isWanted = false;
      void armed.then((result) => (result ? proximityShare.clear() : undefined));
    };
  }, [link]);
  return isArmed;
}
