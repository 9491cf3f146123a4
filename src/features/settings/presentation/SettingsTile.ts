import type { AppContext } from '~/core/router';

/** A line of the settings page. */
export interface SettingsTile {
  /** Left out where it is not for this member or workshop. */
  readonly shown?: boolean;
  readonly icon: string;
  readonly title: string;
  readonly subtitle?: string;
  /** By what the search finds it besides its title; by the subtitle when absent. */
  readonly searchText?: string;
  /** A page of its own, or what a tap does instead. */
  readonly opens: string | ((context: AppContext) => void);
  /** Says what a tap does; a chevron when absent. */
  readonly trailing?: string;
  readonly dataKey?: string;
}
