import type { ReactElement, ReactNode } from 'react';
import type { Business } from '~/domain/entities/Business';
import type { UserAccess } from '~/domain/entities/UserAccess';
import type { SettingsTile } from './SettingsTile';

/** One card of the page: a tile, several of them with a control of its own in between, or something else. */
export type SettingsEntry =
  | SettingsTile
  | {
      readonly shown?: boolean;
      readonly tiles: readonly (SettingsTile | ReactElement)[];
      /** For the search, which can't read the controls; the tiles speak for themselves. */
      readonly searchText?: string;
    }
  | { readonly shown?: boolean; readonly card: ReactNode; readonly searchText: string };

/** For whom and what the page is drawn. */
export interface Surroundings {
  readonly access: UserAccess;
  readonly business: Business;
  readonly customerModeEnabled: boolean;
}

export interface SettingsSection {
  readonly label: string;
  readonly icon: string;
  readonly entries: (surroundings: Surroundings) => readonly SettingsEntry[];
}
