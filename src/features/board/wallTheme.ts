import type { CSSProperties } from 'react';
import { cssVariable, RaveloTokens } from '~/core/theme/RaveloTokens';

const tokens = {
  ...RaveloTokens.dark,
  canvas: '#0E1726',
  surface: '#16233A',
  textPrimary: '#FFFFFF',
  textSecondary: '#FFFFFF99',
};

/** The colours of a display on the wall, whatever theme the phone has. For the box around what is shown there. */
export const wallTheme: CSSProperties = {
  colorScheme: 'dark',
  ...Object.fromEntries(Object.entries(tokens).map(([name, value]) => [cssVariable(name), value])),
};
