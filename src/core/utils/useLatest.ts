import { useInsertionEffect, useState } from 'react';

/**
 * A function that stays the same and does what `run` does as it was drawn last: for effects, and for whoever is handed
 * it by one. React's own `useEffectEvent` does what it did at first in whatever `memo` draws.
 */
export function useLatest<Given extends unknown[], Result>(run: (...given: Given) => Result) {
  const [latest] = useState(() => ({ run }));
  // Before any other effect, also those of the parts within.
  useInsertionEffect(() => {
    latest.run = run;
  });
  const [call] = useState(
    () =>
      (...given: Given): Result =>
        latest.run(...given),
  );
  return call;
}
