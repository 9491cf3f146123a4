/*
 * Shows the chosen province, district and trade as chips and lets each be changed in a picker. It
 * keeps no choice of its own: the query comes in from the parent, and a change goes back through
 * `onChanged` as a whole new query, which the parent must pass in again for the chips to follow.
 */
import apps from 'icon:apps';
import build from 'icon:build';
import locationOn from 'icon:location_on';
import map from 'icon:map';
import { districtsOf, trProvinceNames } from '~/core/constants/turkishLocations';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { pickOption, type SelectItem } from '~/ui/pickOption';
import { tradeItems } from './tradeItems';

type Choice = string | undefined;

/**
 * Each of these labels serves twice: as the first entry of its picker and as the text of the chip
 * while nothing is chosen.
 */
const ALL_PROVINCES = 'Tüm iller';
const ALL_DISTRICTS = 'Tüm ilçeler';
const ALL_TRADES = 'Tüm meslekler';

/**
 * The entry with an undefined value comes first and takes the filter off.
 */
const named = (all: string, names: readonly string[]): SelectItem<Choice>[] => [
  { value: undefined, label: all },
  ...names.map((name) => ({ value: name, label: name })),
];

const trades: readonly SelectItem<Choice>[] = [{ value: undefined, label: ALL_TRADES, icon: apps }, ...tradeItems()];

interface DirectoryFilterBarProps {
  query: DirectoryQuery;
  onChanged: (query: DirectoryQuery) => void;
  /** False where only the trade is left to choose. */
  withPlace?: boolean;
}

/** Which workshops: where, and of which trade. */
export function DirectoryFilterBar({ query, onChanged, withPlace = true }: DirectoryFilterBarProps) {
  const context = useAppContext();
  const { il, ilce, kategori } = query;
  // The district chip is shown only where this list has entries.
  const districts = districtsOf(il ?? '');

  // Replaces one field and keeps the others, except that a new province clears the district:
  // Ankara, Mamak, aku becomes Amasya, no district, aku.
  const choose = async (title: string, items: readonly SelectItem<Choice>[], value: Choice, to: keyof typeof query) => {
    const picked = await pickOption(context, { title, items, value });
    // The picker returns an item and not a bare value, so choosing "all" (an item with an
    // undefined value) differs from closing it. The bar may be gone after the wait, and the same
    // choice again must not report a change.
    if (!picked || !context.mounted || picked.value === value) return;
    // A district belongs to its province.
    onChanged({ ...query, ...(to === 'il' && { ilce: undefined }), [to]: picked.value });
  };

  return (
    <Chips>
      {withPlace && (
        <FilterChip
          icon={locationOn}
          choice={il}
          all={ALL_PROVINCES}
          onTap={() => void choose('İl seç', named(ALL_PROVINCES, trProvinceNames), il, 'il')}
          dataKey="filter-city"
        />
      )}
      {withPlace && districts.length > 0 && (
        <FilterChip
          icon={map}
          choice={ilce}
          all={ALL_DISTRICTS}
          onTap={() => void choose(`${il} ilçeleri`, named(ALL_DISTRICTS, districts), ilce, 'ilce')}
          dataKey="filter-district"
        />
      )}
      <FilterChip
        icon={build}
        choice={kategori && businessCategoryLabel(kategori)}
        all={ALL_TRADES}
        onTap={() => void choose('Meslek seç', trades, kategori, 'kategori')}
        dataKey="filter-category"
      />
    </Chips>
  );
}

interface FilterChipProps {
  icon: string;
  /**
   * The text to show, which for a trade is its label and not its key.
   */
  choice: Choice;
  /** Stands there while nothing is chosen. */
  all: string;
  onTap: () => void;
  dataKey: string;
}

const FilterChip = ({ choice, all, ...chip }: FilterChipProps) => (
  <Chip {...chip} label={choice ?? all} color={choice ? rvTokens.accentStrong : undefined} />
);
