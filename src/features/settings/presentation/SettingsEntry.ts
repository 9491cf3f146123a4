import type { ReactElement, ReactNode } from 'react';
import type { Business } from '~/domain/entities/Business';
import type { UserAccess } from '~/domain/entities/UserAccess';
import type { SettingsTile } from './SettingsTile';

interface Searched {
  /** Left out where it is not for this member or workshop. */
  readonly shown?: boolean;
  /** What the search looks through, the same for every member; without it, what the tiles say. */
  readonly searchText?: string;
}

/** One card of the page: a tile, several of them with a control of its own in between, or something else. */
export type SettingsEntry =
  | (Searched & SettingsTile)
  | (Searched & { readonly tiles: readonly (SettingsTile | ReactElement)[] })
  | (Searched & { readonly card: ReactNode; readonly searchText: string });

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
