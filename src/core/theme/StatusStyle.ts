/*
 * Gives each tone of a status its background, foreground and border for a light and a dark theme,
 * and describes what a status carries. `StatusStyle.colors` looks these up by the tone alone; the
 * status's own `color` plays no part in it. Nothing here knows which theme is on, so the caller
 * picks the light or the dark half.
 */
import type { AccentColor } from './SignalColor';

/** The kind of news that a status is. It colours chips and snack bars. */
export type StatusTone = 'neutral' | 'info' | 'success' | 'warning' | 'danger' | 'brand';

export interface StatusToneColors {
  readonly lightBackground: string;
  readonly lightForeground: string;
  readonly lightBorder: string;
  readonly darkBackground: string;
  readonly darkForeground: string;
  readonly darkBorder: string;
}

/**
 * The `Record` type demands an entry for each tone: a new one does not compile until it has all
 * six colours.
 */
export const statusToneColors: Readonly<Record<StatusTone, StatusToneColors>> = {
  neutral: {
    lightBackground: '#F1F5F9',
    lightForeground: '#334155',
    lightBorder: '#CBD5E1',
    darkBackground: '#1F2A3F',
    darkForeground: '#DEE6F0',
    darkBorder: '#475569',
  },
  info: {
    lightBackground: '#EFF6FF',
    lightForeground: '#1D4ED8',
    lightBorder: '#93C5FD',
    darkBackground: '#102A4A',
    darkForeground: '#93C5FD',
    darkBorder: '#2563EB',
  },
  success: {
    lightBackground: '#F0FDF4',
    lightForeground: '#15803D',
    lightBorder: '#86EFAC',
    darkBackground: '#123524',
    darkForeground: '#86EFAC',
    darkBorder: '#22C55E',
  },
  warning: {
    lightBackground: '#FFFBEB',
    lightForeground: '#B45309',
    lightBorder: '#FCD34D',
    darkBackground: '#3A2A05',
    darkForeground: '#FDE68A',
    darkBorder: '#D97706',
  },
  danger: {
    lightBackground: '#FEF2F2',
    lightForeground: '#B91C1C',
    lightBorder: '#FCA5A5',
    darkBackground: '#3B1218',
    darkForeground: '#FCA5A5',
    darkBorder: '#EF4444',
  },
  brand: {
    lightBackground: '#FFF7ED',
    lightForeground: '#C2410C',
    lightBorder: '#FDBA74',
    darkBackground: '#3A1C0A',
    darkForeground: '#FDBA74',
    darkBorder: '#FB923C',
  },
};

export interface StatusStyle {
  readonly tone: StatusTone;
  /** Of icons, dots and pills; it need not be the tone's own. */
  readonly color: AccentColor;
  /** The path of an `Icon`. */
  readonly icon: string;
  readonly label?: string;
}

/**
 * Shares its name with the interface, so one import brings both; an `import type` cannot call
 * `colors`.
 */
export const StatusStyle = {
  colors: (style: StatusStyle): StatusToneColors => statusToneColors[style.tone],
};
