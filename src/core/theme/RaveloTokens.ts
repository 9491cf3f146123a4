const light = {
  accent: '#F97316',
  accentStrong: '#C2410C',
  ink: '#0F172A',
  chrome: '#0F172A',
  canvas: '#F8FAFC',
  surface: '#FFFFFF',
  surfaceRaised: '#FFFFFF',
  surfaceMuted: '#F1F5F9',
  border: '#E2E8F0',
  borderStrong: '#CBD5E1',
  textPrimary: '#0F172A',
  textSecondary: '#334155',
  textMuted: '#64748B',
  successText: '#15803D',
  warningText: '#B45309',
  dangerText: '#B91C1C',
  infoText: '#2563EB',
  link: '#2563EB',
  borderSubtle: '#E2E8F0',
  textFaint: '#94A3B8',
};

/** The named colours of the app, each "#RRGGBB". */
export type RaveloTokens = Readonly<typeof light>;
export type TokenName = keyof RaveloTokens;
export type Brightness = 'light' | 'dark';

const dark: RaveloTokens = {
  accent: '#FB923C',
  accentStrong: '#FDBA74',
  ink: '#0F172A',
  chrome: '#020617',
  canvas: '#070C16',
  surface: '#121A2B',
  surfaceRaised: '#1B2438',
  surfaceMuted: '#1F2A3F',
  border: '#3A4A66',
  borderStrong: '#8496AE',
  textPrimary: '#F8FAFC',
  textSecondary: '#DEE6F0',
  textMuted: '#B4C1D4',
  successText: '#4ADE80',
  warningText: '#FBBF24',
  dangerText: '#FCA5A5',
  infoText: '#93C5FD',
  link: '#A9CFFF',
  borderSubtle: '#1E293B',
  textFaint: '#7A8AA3',
};

function mapTokens<T extends string>(value: (name: TokenName) => T): Readonly<Record<TokenName, T>> {
  const names = Object.keys(light) as TokenName[];
  return Object.fromEntries(names.map((name) => [name, value(name)])) as Record<TokenName, T>;
}

function mix(from: string, to: string, t: number): string {
  const channels = [1, 3, 5].map((at) => {
    const [a, b] = [from, to].map((colour) => Number.parseInt(colour.slice(at, at + 2), 16)) as [number, number];
    const value = Math.round(Math.min(255, Math.max(0, a + (b - a) * t)));
    return value.toString(16).padStart(2, '0');
  });
  return `#${channels.join('')}`.toUpperCase();
}

export const RaveloTokens = {
  light: light as RaveloTokens,
  dark,
  /** The set that lies between two others; `from` itself when there is no other. */
  lerp: (from: RaveloTokens, to: RaveloTokens | undefined, t: number): RaveloTokens =>
    to ? mapTokens((name) => mix(from[name], to[name], t)) : from,
};

/** "textMuted" as "--rv-text-muted". */
export function cssVariable(name: string): `--rv-${string}` {
  return `--rv-${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}`;
}

/** A colour that changes with the theme. */
export type ThemeColor = `var(--rv-${string})`;

/** The tokens of whatever theme is on, for a colour that is given in code: `<Icon color={rvTokens.textMuted} />`. */
export const rvTokens = mapTokens((name): ThemeColor => `var(${cssVariable(name)})`);
