import type { Plugin } from 'vite';
import { AppTheme } from '../src/core/theme/AppTheme.ts';
import { cssVariable } from '../src/core/theme/RaveloTokens.ts';
import { statusToneColors } from '../src/core/theme/StatusStyle.ts';

const STYLES = 'virtual:themes.css';

const { light, dark } = AppTheme;

/** Of a theme all that differs from another one. */
const changes = (theme: AppTheme, former?: AppTheme) =>
  Object.entries(theme.values)
    .filter(([name, value]) => value !== former?.values[name])
    .map(([name, value]) => `${cssVariable(name)}: ${value};`)
    .join('');

const tones = Object.entries(statusToneColors).map(
  ([tone, colors]) => `
[data-tone="${tone}"] {
  --rv-tone: light-dark(${colors.lightForeground}, ${colors.darkForeground});
  --rv-tone-ground: light-dark(${colors.lightBackground}, ${colors.darkBackground});
  --rv-tone-border: light-dark(${colors.lightBorder}, ${colors.darkBorder});
}`,
);

/**
 * The themes as a style sheet. `data-theme` and `data-glove` on the page choose one; a box may have its own, and a
 * `data-tone`.
 */
export const themePlugin: Plugin = {
  name: 'ravelo-themes',
  resolveId: (id) => (id === STYLES ? id : undefined),
  load: (id) =>
    id === STYLES
      ? `
:root, [data-theme] { color-scheme: light; ${changes(light)} }
[data-theme="dark"] { color-scheme: dark; ${changes(dark, light)} }
[data-glove], [data-glove] [data-theme] { ${changes(AppTheme.withGloveMode(light), light)} }
${tones.join('')}`
      : undefined,
};
