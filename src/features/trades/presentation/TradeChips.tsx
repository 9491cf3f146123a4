/*
 * Draws the groups of trades as chips, marks the chosen ones and reports each tap by the trade's
 * key. It keeps no choice itself.
 */
import { businessCategoryGroups, businessCategoryLabel } from '~/domain/enums/businessCategories';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import classes from './trades.module.css';

interface TradeChipsProps {
  /**
   * Only goes into the data keys, which keeps the two lists on one page apart, as in
   * "primary-mekanik" and "secondary-mekanik".
   */
  mode: 'primary' | 'secondary';
  /**
   * May hold undefined, for a workshop without a main trade; that matches no chip.
   */
  chosen: readonly (string | undefined)[];
  /** The main trade has no place among those beside it. */
  without?: string;
  /**
   * Called for selected chips too; the caller decides what that means.
   */
  onTap: (key: string) => void;
}

/** All trades that the app knows, by their groups. */
export const TradeChips = ({ mode, chosen, without, onTap }: TradeChipsProps) =>
  businessCategoryGroups.map(({ key: group, label, categoryKeys }) => (
    <section key={group} aria-label={label}>
      <h3 className={classes.group} data-key={`${mode}-group-${group}`}>
        {label}
      </h3>
      <Chips>
        {categoryKeys
          .filter((key) => key !== without)
          .map((key) => (
            <Chip
              key={key}
              label={businessCategoryLabel(key)}
              selected={chosen.includes(key)}
              onTap={() => onTap(key)}
              dataKey={`${mode}-${key}`}
            />
          ))}
      </Chips>
    </section>
  ));
