/*
 * Draws the settings page as sections of cards under one search field. The typed text is
 * normalized and compared with the words gathered from each entry; what is left is handed out to
 * the sections in their fixed order. An entry is either a finished card, a group of tiles or a
 * single tile, and the last two are drawn by the same tile card. Header and footer stand outside
 * the search and stay whatever is typed.
 */
import chevronRight from 'icon:chevron_right';
import close from 'icon:close';
import search from 'icon:search';
import { Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { enumValues } from '~/core/utils/enums';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { OneByOne } from '~/ui/OneByOne';
import { TextField } from '~/ui/TextField';
import { settingsSearchMatches, settingsSearchNormalize } from '../settingsSearch';
import type { SettingsTile } from './SettingsTile';
import classes from './settings.module.css';
import { type PlacedEntry, type SectionName, settingsSections } from './settingsSections';

interface SearchableSettingsListProps {
  header?: ReactNode;
  entries: readonly PlacedEntry[];
  /** Stays whatever is searched for. */
  footer: ReactNode;
}

export function SearchableSettingsList({ header, entries, footer }: SearchableSettingsListProps) {
  const text = useTextController();
  const query = settingsSearchNormalize(useController(text));
  // Only an explicit false hides an entry; a flag that is left out shows it. The flag is tested
  // before the words, so a hidden entry can't be found at all, unlike a hidden tile inside a
  // group.
  const found = entries.filter((entry) => entry.shown !== false && settingsSearchMatches(query, searchTextOf(entry)));
  const clear = () => {
    text.text = '';
  };
  return (
    <OneByOne>
      {header}
      <TextField
        controller={text}
        hint="Ayarlarda ara (ör. vardiya, bildirim)"
        icon={search}
        trailing={query && <IconButton icon={close} tooltip="Temizle" onPressed={clear} />}
        enterKeyHint="search"
        dataKey="settings-search"
      />
      {enumValues(settingsSections).map((section) => (
        <Section key={section} section={section} entries={found.filter((entry) => entry.section === section)} />
      ))}
      {found.length === 0 && (
        <p className={classes.empty} data-key="settings-search-empty">
          Bu aramayla eşleşen ayar yok.
        </p>
      )}
      <div className={classes.footer}>{footer}</div>
    </OneByOne>
  );
}

/** The same for every member: a card is also found by the tiles that it doesn't show to this one. */
function searchTextOf(entry: PlacedEntry): string {
  // Serves as the React key of the entry too, so two entries of one section must differ somewhere
  // in these words. A missing searchText joins as an empty string.
  return [settingsSections[entry.section].label, entry.searchText, ...tilesOf(entry).map(wordsOf)].join(' ');
}

function tilesOf(entry: PlacedEntry): readonly (SettingsTile | ReactElement)[] {
  // A finished card can't be read from here, which is why its type demands a searchText. The order
  // of the checks relies on a plain tile having neither a card nor a tiles property.
  if ('card' in entry) return [];
  return 'tiles' in entry ? entry.tiles : [entry];
}

const isTile = (tile: SettingsTile | ReactElement): tile is SettingsTile => !isValidElement(tile);

/**
 * A searchText takes the place of the subtitle: a tile that has both isn't found through words
 * that stand in its subtitle alone. Controls add nothing, so their group has to name them.
 */
const wordsOf = (tile: SettingsTile | ReactElement) =>
  isTile(tile) ? `${tile.title} ${tile.searchText ?? tile.subtitle ?? ''}` : '';

function Section({ section, entries }: { section: SectionName; entries: readonly PlacedEntry[] }) {
  const { label, icon } = settingsSections[section];
  return (
    // It stays for the next search: all sections that came anew would grow at the same time.
    <section hidden={entries.length === 0}>
      <h2 className={classes.heading} data-key={`settings-section-${section}`}>
        <Icon path={icon} size={20} />
        <span>{label}</span>
      </h2>
      <OneByOne>
        {entries.map((entry) => (
          <Fragment key={searchTextOf(entry)}>
            {'card' in entry ? entry.card : <TileCard tiles={tilesOf(entry)} />}
          </Fragment>
        ))}
      </OneByOne>
    </section>
  );
}

function TileCard({ tiles }: { tiles: readonly (SettingsTile | ReactElement)[] }) {
  // Filtered before the dividers are drawn: if the first of three tiles is hidden, the second gets
  // index 0 and no line above it. Controls always pass; whoever builds the list decides on them
  // and must give them a key.
  const shown = tiles.filter((tile) => !isTile(tile) || tile.shown !== false);
  return (
    <Card>
      {shown.map((tile, i) => (
        <Fragment key={isTile(tile) ? tile.title : tile.key}>
          {i > 0 && <Divider height={1} />}
          {isTile(tile) ? <WayOn tile={tile} /> : tile}
        </Fragment>
      ))}
    </Card>
  );
}

function WayOn({ tile }: { tile: SettingsTile }) {
  const context = useAppContext();
  const { icon, title, subtitle, opens, trailing = chevronRight, dataKey } = tile;
  // A string is a path to push onto the router; a function gets the context and does the rest
  // itself.
  const open = () => (typeof opens === 'string' ? void context.router.push(opens) : opens(context));
  return (
    <ListTile
      icon={icon}
      title={<b>{title}</b>}
      subtitle={subtitle}
      trailing={<Icon path={trailing} />}
      onTap={open}
      dataKey={dataKey}
    />
  );
}
