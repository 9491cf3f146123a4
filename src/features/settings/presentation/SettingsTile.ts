import type { AppContext } from '~/core/router';

/** A line of the settings page. */
export interface SettingsTile {
  readonly icon: string;
  readonly title: string;
  readonly subtitle?: string;
  /** A page of its own, or what a tap does instead. */
  readonly opens: string | ((context: AppContext) => void);
  /** Says what a tap does; a chevron when absent. */
  readonly trailing?: string;
  readonly dataKey?: string;
}
