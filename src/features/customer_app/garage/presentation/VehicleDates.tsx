/*
 * Lists every kind of date that a vehicle can have and lets the owner set, change or clear each.
 * VehicleDates matches the known dates to the kinds and holds the two actions; DateTile only draws
 * one kind and reports taps. Both actions go through the page's garage, so while one runs all
 * tiles are disabled. Picking happens before act, so an open day picker doesn't count as a running
 * action.
 */
import add from 'icon:add';
import close from 'icon:close';
import { useAppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import { onlyDay } from '~/core/utils/json';
import { GARAGE_DATES, GarageDate, type GarageDateKind, type GarageVehicle } from '~/domain/entities/GarageVehicle';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { pickDay } from '~/ui/pickDay';
import { garageDateBounds } from '../garageRules';
import type { useGarage } from '../useGarage';
import { dueColor } from './dueColor';
import { GarageSection } from './GarageSection';
import classes from './garage.module.css';

interface VehicleDatesProps {
  vehicle: GarageVehicle;
  /** The page's own: while a date is on its way, the vehicle can't be deleted. */
  garage: ReturnType<typeof useGarage>;
}

/**
 * The tiles follow the order of the keys in GARAGE_DATES, whatever order the vehicle's dates come
 * in. Object.keys gives plain strings, hence the cast.
 */
const KINDS = Object.keys(GARAGE_DATES) as GarageDateKind[];

/** When a vehicle's papers run out. */
export function VehicleDates({ vehicle: { id, dates }, garage: { acting, act } }: VehicleDatesProps) {
  const context = useAppContext();
  // Serves both a first date and a change, as setDate takes the kind and not the id of a date.
  const choose = async (kind: GarageDateKind, date: GarageDate | undefined) => {
    const { first, last } = garageDateBounds(kind);
    // The picker opens on the date already set. Without one, or when onlyDay finds no day in it,
    // it opens on today in Istanbul and not on the device's own day.
    const initial = onlyDay(date?.dueOn) ?? IstanbulTime.today();
    const day = await pickDay(context, { title: GARAGE_DATES[kind], first, last, initial });
    // No day means that the picker was dismissed, which must leave the old date alone.
    if (!day || !context.mounted) return;
    // The garage in this callback is the one that act hands in, not the prop of the same name.
    await act(async (garage, token) => {
      await garage.setDate(token, id, kind, day.toString());
      return { message: 'Tarih kaydedildi.' };
    });
  };
  const clear = (kind: GarageDateKind) =>
    act(async (garage, token) => {
      await garage.clearDate(token, id, kind);
      return { message: 'Tarih silindi.' };
    });
  return (
    <GarageSection title="Tarihler">
      <Note>
        Hatırlatma tercihin açıksa tarih yaklaşınca (30 gün, 7 gün ve o gün) e-postayla hatırlatırız. Tescil tarihi
        yalnız bilgi içindir.
      </Note>
      {KINDS.map((kind) => {
        // A kind without a date gives undefined, and its tile is still drawn, with an invitation
        // to add one.
        const date = dates.find((known) => known.kind === kind);
        return (
          <DateTile
            key={kind}
            label={GARAGE_DATES[kind]}
            date={date}
            busy={acting}
            onPick={() => void choose(kind, date)}
            onClear={() => void clear(kind)}
          />
        );
      })}
    </GarageSection>
  );
}

interface DateTileProps {
  label: string;
  date: GarageDate | undefined;
  busy: boolean;
  onPick: () => void;
  onClear: () => void;
}

/**
 * Tapping the tile picks a day whether or not there is one; the close button, there only with a
 * date, clears it. Its tooltip drops a trailing " tarihi" from the label before adding the
 * inflected form, so "Kasko tarihi" becomes "Kasko tarihini sil" and doesn't repeat the word.
 */
function DateTile({ label, date, busy, onPick, onClear }: DateTileProps) {
  return (
    <Card>
      <ListTile
        title={label}
        subtitle={
          date ? (
            <span className={classes.due} style={{ color: dueColor(date.state) }}>
              {joined([GarageDate.dueLabel(date), GarageDate.countdown(date)])}
            </span>
          ) : (
            'Tarih girilmedi'
          )
        }
        trailing={
          date ? (
            <IconButton
              icon={close}
              tooltip={`${label.replace(/ tarihi$/, '')} tarihini sil`}
              enabled={!busy}
              onPressed={onClear}
            />
          ) : (
            <Icon path={add} />
          )
        }
        enabled={!busy}
        onTap={onPick}
      />
    </Card>
  );
}
