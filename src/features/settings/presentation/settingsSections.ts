/*
 * Joins the separate sections into one flat list for the settings page. Each section makes its own
 * entries from the surroundings, and the order of the keys in `settingsSections` becomes the order
 * of the list.
 */
import { enumValues } from '~/core/utils/enums';
import type { SettingsEntry, Surroundings } from './SettingsEntry';
import { appSection } from './sections/appSection';
import { businessSection } from './sections/businessSection';
import { customersSection } from './sections/customersSection';
import { perksSection } from './sections/perksSection';
import { teamSection } from './sections/teamSection';

/** In the order in which they are shown. */
export const settingsSections = {
  business: businessSection,
  team: teamSection,
  customers: customersSection,
  perks: perksSection,
  app: appSection,
};
export type SectionName = keyof typeof settingsSections;

export type PlacedEntry = SettingsEntry & { readonly section: SectionName };

/**
 * The section's key is spread in last, so it would win over a `section` that an entry brought
 * along itself.
 */
export const settingsEntries = (surroundings: Surroundings): readonly PlacedEntry[] =>
  enumValues(settingsSections).flatMap((section) =>
    settingsSections[section].entries(surroundings).map((entry) => ({ ...entry, section })),
  );
