import { useLayoutEffect } from 'react';
import { StateController, useController } from '~/core/container';
import { AppMotion } from '~/core/theme/AppMotion';
import { type ThemeMode, ThemeRoot } from '~/core/theme/ThemeRoot';

/** How the page is looked at. Kept apart from the app's own preferences, which live at the same address. */
export const display = new StateController({
  theme: 'system' as ThemeMode,
  gloveMode: false,
  reduceMotion: AppMotion.reduceMotion(),
  /** In percent. */
  textSize: 100,
});

export function Display() {
  const { theme, gloveMode, reduceMotion, textSize } = useController(display);
  useLayoutEffect(() => {
    const root = document.documentElement;
    AppMotion.reduceMotion = () => reduceMotion;
    root.toggleAttribute('data-reduce-motion', reduceMotion);
    root.style.fontSize = `${textSize}%`;
  }, [reduceMotion, textSize]);
  return <ThemeRoot mode={theme} gloveMode={gloveMode} />;
}
