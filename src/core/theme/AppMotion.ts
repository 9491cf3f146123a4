import { easing } from './easing';

const system = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

let forced = false;

/**
 * The one rule for every animation. Style sheets see it as `[data-reduce-motion]` on the root element: nothing moves
 * then, but what comes and goes still fades, for as long as `var(--rv-fade)`.
 */
export const AppMotion = {
  isTestMode: import.meta.env.MODE === 'test',

  /** The user's wish to see animations even where the phone asks for none. */
  get forceMotion(): boolean {
    return forced;
  },
  set forceMotion(value: boolean) {
    forced = value;
    markRoot();
  },

  reduceMotion: (): boolean => AppMotion.isTestMode || (!forced && system?.matches === true),

  easing,
};

function markRoot(): void {
  const root = globalThis.document?.documentElement;
  root?.toggleAttribute('data-reduce-motion', AppMotion.reduceMotion());
  root?.style.setProperty('--rv-fade', AppMotion.isTestMode ? '0s' : '150ms');
}

system?.addEventListener('change', markRoot);
markRoot();
