/*
 * Shows the trades in groups, a tile for each, in a strip that scrolls sideways. Tapping a tile
 * opens a list of the trades in that group, and picking one opens the directory filtered by trade
 * and province. The groups and their trades are constants of the app, so nothing has to load.
 */
import { useAppContext } from '~/core/router';
import {
  type BusinessCategoryGroup,
  businessCategoryGroups,
  categoriesOfGroup,
} from '~/domain/enums/businessCategories';
import { businessCategoryIcons } from '~/shared/businessCategoryIcons';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { pickOption } from '~/ui/pickOption';
import { provinceParam } from '../../directory/directoryLinks';
import { HorizontalStrip } from '../../directory/presentation/HorizontalStrip';
import { SectionTitle } from '../../directory/presentation/SectionTitle';
import { groupLook } from '../groupLook';
import { DiscoverTile } from './DiscoverTile';
import classes from './TradeGroups.module.css';

/** For whoever knows what is broken, but not who repairs it. */
export const TradeGroups = ({ city }: { city: string | undefined }) => (
  <>
    <SectionTitle title="Ne lazım?" />
    <HorizontalStrip width={148}>
      {businessCategoryGroups.map((group) => (
        <GroupTile key={group.key} group={group} city={city} />
      ))}
    </HorizontalStrip>
  </>
);

function GroupTile({ group, city }: { group: BusinessCategoryGroup; city: string | undefined }) {
  const context = useAppContext();
  const { icon, color } = groupLook(group.key);
  // Used twice: all of them go into the list that opens, the first three onto the tile as
  // examples.
  const trades = categoriesOfGroup(group);
  // The trade's key goes into the address, while its label is only for reading. Nothing is
  // preselected, because the choice isn't kept after it has led to the list.
  const choose = async () => {
    const items = trades.map(({ key, label }) => ({ value: key, label, icon: businessCategoryIcons[key] }));
    const picked = await pickOption(context, { title: group.label, items, value: undefined });
    // Closing the list without a choice gives nothing, and the tile may have gone while it was
    // open. In both cases no navigation must follow.
    if (picked && context.mounted) {
      void context.router.push(`/m/liste?kategori=${picked.value}&${provinceParam(city)}`);
    }
  };
  // A group with fewer than three trades simply names those it has. The note cuts long names after
  // two lines.
  const some = trades.slice(0, 3).map(({ label }) => label);
  return (
    <DiscoverTile color={color} tint={0.1} border={0.3} onTap={() => void choose()}>
      <div className={classes.tile}>
        <Icon path={icon} color={color} />
        <strong>{group.label}</strong>
        <Note maxLines={2}>{some.join(', ')}</Note>
      </div>
    </DiscoverTile>
  );
}
