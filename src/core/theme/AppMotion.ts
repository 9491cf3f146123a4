const system = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

let forced = false;

/**
 * The one rule for every animation. Style sheets see it as `[data-reduce-motion]` on the root element: nothing moves then,
 * but what comes and goes still fades, for as long as `var(--rv-fade)`.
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

  /** Material's curves; in style sheets `var(--rv-ease-standard)` and so on. */
  easing: {
    standard: 'cubic-bezier(0.2, 0, 0, 1)',
    standardDecelerate: 'cubic-bezier(0, 0, 0, 1)',
    standardAccelerate: 'cubic-bezier(0.3, 0, 1, 1)',
    emphasizedDecelerate: 'cubic-bezier(0.05, 0.7, 0.1, 1)',
    emphasizedAccelerate: 'cubic-bezier(0.3, 0, 0.8, 0.15)',
    sineInOut: 'cubic-bezier(0.445, 0.05, 0.55, 0.95)',
  },
};

function markRoot(): void {
  const root = globalThis.document?.documentElement;
  root?.toggleAttribute('data-reduce-motion', AppMotion.reduceMotion());
  root?.style.setProperty('--rv-fade', AppMotion.isTestMode ? '0s' : '150ms');
}

system?.addEventListener('change', markRoot);
markRoot();
