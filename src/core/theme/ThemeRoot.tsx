import { useLayoutEffect } from 'react';
import { scrollerOf } from '../utils/scrollerOf';
import { useMediaQuery } from '../utils/useMediaQuery';
import { AppMotion } from './AppMotion';
import 'virtual:themes.css';
import './global.css';

export type ThemeMode = 'system' | 'light' | 'dark';

/** Larger controls above it don't push away the one that was tapped. */
function inPlace(change: () => void): void {
  const tapped = document.activeElement as HTMLElement | null;
  const top = () => tapped?.getBoundingClientRect().top ?? 0;
  const before = top();
  change();
  scrollerOf(tapped)?.scrollBy(0, top() - before);
}

interface ThemeRootProps {
  mode: ThemeMode;
  gloveMode: boolean;
}

/** Keeps the page's theme in step with the user's choice. Nothing below has to draw anew. */
export function ThemeRoot({ mode, gloveMode }: ThemeRootProps) {
  const system = useMediaQuery('(prefers-color-scheme: dark)') ? 'dark' : 'light';
  const brightness = mode === 'system' ? system : mode;
  useLayoutEffect(() => {
    const root = document.documentElement;
    const isFirst = root.dataset.theme === undefined;
    root.dataset.theme = brightness;
    if (root.hasAttribute('data-glove') !== gloveMode) inPlace(() => root.toggleAttribute('data-glove'));
    if (isFirst || AppMotion.reduceMotion()) return;
    // Not a view transition: while one runs, every tap is lost.
    document.body.animate({ opacity: [0.5, 1] }, { duration: 200, easing: AppMotion.easing.standardDecelerate });
  }, [brightness, gloveMode]);
  return null;
}
