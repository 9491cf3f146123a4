import { easing } from './easing.ts';
import { type Brightness, RaveloTokens } from './RaveloTokens.ts';

/** What style sheets read as `var(--rv-…)`: every colour and measure that depends on the theme. */
export interface AppTheme {
  readonly brightness: Brightness;
  readonly gloveMode: boolean;
  readonly values: Readonly<Record<string, string>>;
}

/** What there is beside the tokens, each light and dark. */
const looks = {
  /** The accent where it marks what has the focus or is chosen. */
  accentActive: ['#EA580C', '#FB923C'],
  /** The accent as text on the tinted ground of a dialog. */
  accentOnTint: ['#9A3412', '#FDBA74'],
  /** Muted text on any tinted ground. */
  mutedOnTint: ['#475569', '#B4C1D4'],
  cardShadow: ['0 1px 1px #0000000D', 'none'],
  controlBorder: ['#E2E8F0', '#8496AE'],
  /** A control's border on the warm ground of dialogs and sheets, where the light one would be lost. */
  controlBorderOnTint: ['#D7C2B9', '#8496AE'],
  smallText: ['#475569', '#DEE6F0'],
  appBar: ['#0F172A', '#070C16'],
  onAppBar: ['#FFFFFF', '#F8FAFC'],
  tabSelected: ['#F97316', '#FDBA74'],
  tabLabel: ['#CBD5E1', '#DEE6F0'],
  navIndicator: ['#F9731626', '#FB923C2E'],
  navLabel: ['#475569', '#B4C1D4'],
  railLabel: ['#FFFFFFB3', '#B4C1D4'],
  snackBar: ['#0F172A', '#1B2438'],
  onSnackBar: ['#FFFFFF', '#F8FAFC'],
  /** Of the card with a member's points: dark in either theme. */
  pointsCard: ['#0F172A', '#121A2B'],

  // Material's roles, made from the seed #F97316 by its tonal scheme.
  onPrimary: ['#FFFFFF', '#542202'],
  primaryContainer: ['#FFDBCA', '#703715'],
  onPrimaryContainer: ['#703715', '#FFDBCA'],
  secondaryContainer: ['#FFDBCA', '#5C4032'],
  onSecondaryContainer: ['#5C4032', '#FFDBCA'],
  error: ['#DC2626', '#FCA5A5'],
  onError: ['#FFFFFF', '#690005'],
  onSurface: ['#221A15', '#F0DFD8'],
  onSurfaceVariant: ['#52443D', '#D7C2B9'],
  outline: ['#85736B', '#A08D84'],
  surfaceContainerLow: ['#FFF1EB', '#221A15'],
  surfaceContainerHigh: ['#F6E5DD', '#322823'],
  surfaceContainerHighest: ['#F0DFD8', '#3D332E'],
} satisfies Record<string, readonly [light: string, dark: string]>;

const measures = {
  target: '48px',
  buttonHeight: '52px',
  buttonBorder: '1.5px solid var(--rv-control-border)',
  buttonBorderOnTint: '1.5px solid var(--rv-control-border-on-tint)',
  inputPadding: '16px',
  inputBorderWidth: '1px',
  inputFocusWidth: '2px',
  navBarHeight: '68px',
  tilePadding: '8px',
  chipPadding: '6px',
};

const gloveMeasures: typeof measures = {
  target: '64px',
  buttonHeight: '64px',
  buttonBorder: '2px solid var(--rv-border-strong)',
  buttonBorderOnTint: '2px solid var(--rv-border-strong)',
  inputPadding: '20px',
  inputBorderWidth: '2px',
  inputFocusWidth: '3px',
  navBarHeight: '84px',
  tilePadding: '12px',
  chipPadding: '10px',
};

const curves = Object.fromEntries(
  Object.entries(easing).map(([name, curve]) => [`ease${name[0]?.toUpperCase()}${name.slice(1)}`, curve]),
);

function theme(brightness: Brightness): AppTheme {
  const side = brightness === 'dark' ? 1 : 0;
  const own = Object.fromEntries(Object.entries(looks).map(([name, pair]) => [name, pair[side]]));
  return { brightness, gloveMode: false, values: { ...RaveloTokens[brightness], ...own, ...measures, ...curves } };
}

export const AppTheme = {
  light: theme('light'),
  dark: theme('dark'),
  /** A theme with larger targets and thicker outlines, for hands in gloves. */
  withGloveMode: (base: AppTheme): AppTheme => ({
    ...base,
    gloveMode: true,
    values: { ...base.values, ...gloveMeasures },
  }),
};
