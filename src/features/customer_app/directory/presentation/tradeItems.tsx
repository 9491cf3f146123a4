/*
 * Builds the options of the trade picker, in the order of the groups and of the trades within
 * them.
 */
import {
  type BusinessCategory,
  type BusinessCategoryKey,
  businessCategories,
  businessCategoryGroups,
  categoriesOfGroup,
} from '~/domain/enums/businessCategories';
import { businessCategoryIcons } from '~/shared/businessCategoryIcons';
import type { SelectItem } from '~/ui/pickOption';
import classes from './DirectoryFilterBar.module.css';

/** Trades to choose from, those of a kind below their heading. */
export function tradeItems(
  offered: readonly BusinessCategory[] = businessCategories,
): SelectItem<BusinessCategoryKey>[] {
  // Groups left without an offered trade are dropped first, so that the count below is of groups
  // really shown.
  const groups = businessCategoryGroups
    .map((group) => ({ group, trades: categoriesOfGroup(group).filter((trade) => offered.includes(trade)) }))
    .filter(({ trades }) => trades.length > 0);
  // The heading hangs on a group's first trade, and a single remaining group gets none.
  return groups.flatMap(({ group, trades }) =>
    trades.map(({ key, label }, i) => ({
      value: key,
      label,
      icon: businessCategoryIcons[key],
      above: i === 0 && groups.length > 1 && <h3 className={classes.group}>{group.label}</h3>,
    })),
  );
}
