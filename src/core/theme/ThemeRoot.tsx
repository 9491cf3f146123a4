import { useLayoutEffect, useSyncExternalStore } from 'react';
import { AppTheme, applyTheme } from './AppTheme';
import './global.css';

export type ThemeMode = 'system' | 'light' | 'dark';

const systemDark = matchMedia('(prefers-color-scheme: dark)');

function onSystemChange(changed: () => void): () => void {
  systemDark.addEventListener('change', changed);
  return () => systemDark.removeEventListener('change', changed);
}

interface ThemeRootProps {
  mode: ThemeMode;
  gloveMode: boolean;
}

/** Keeps the page's theme in step with the user's choice. Nothing below has to draw anew. */
export function ThemeRoot({ mode, gloveMode }: ThemeRootProps) {
  const system = useSyncExternalStore(onSystemChange, () => (systemDark.matches ? 'dark' : 'light'));
  const brightness = mode === 'system' ? system : mode;
  useLayoutEffect(() => {
    const theme = AppTheme[brightness];
    applyTheme(gloveMode ? AppTheme.withGloveMode(theme) : theme);
  }, [brightness, gloveMode]);
  return null;
}
