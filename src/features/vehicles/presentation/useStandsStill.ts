import { useEffect, useState } from 'react';

const STILL_MS = 150;

/** False until nothing has scrolled for a moment, so that what flies by in a long list need not load anything. */
export function useStandsStill(): boolean {
  const [still, setStill] = useState(false);
  useEffect(() => {
    if (still) return;
    let timer = 0;
    const wait = () => {
      clearTimeout(timer);
      timer = window.setTimeout(() => setStill(true), STILL_MS);
    };
    wait();
    document.addEventListener('scroll', wait, { capture: true, passive: true });
    return () => {
      clearTimeout(timer);
      document.removeEventListener('scroll', wait, { capture: true });
    };
  }, [still]);
  return still;
}
