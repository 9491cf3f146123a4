import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { BookingDay } from '~/domain/entities/Appointment';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Text } from '~/ui/Text';
import type { BookingDraft } from '../BookingDraft';
import { nextBookingPage, shownDay } from '../bookingCalendar';
import classes from './Booking.module.css';

interface SlotPickerProps {
  draft: BookingDraft;
  days: readonly BookingDay[];
  /** Whether the calendar's pages can be turned. */
  enabled: boolean;
}

/** The days of one page of the calendar, and the times of one of them. */
export function SlotPicker({ draft, days, enabled }: SlotPickerProps) {
  const { pages, day, slot } = useController(draft);
  const shown = shownDay(days, day);
  const next = nextBookingPage(days);
  return (
    <>
      <h2 className={classes.heading}>Gün</h2>
      <Chips>
        {days.map((of) => (
          <Chip
            key={of.date}
            label={of.closed ? `${of.label} (kapalı)` : of.label}
            selected={of === shown}
            enabled={BookingDay.hasFree(of)}
            onTap={() => draft.change({ day: of.date, slot: undefined })}
          />
        ))}
      </Chips>
      {days.length === 0 && <Text color={rvTokens.textSecondary}>Bu tarihlerde açık gün yok.</Text>}
      <div className={classes.paging}>
        {pages.length > 0 && (
          <Button variant="text" enabled={enabled} onPressed={() => draft.turnTo(pages.slice(0, -1))}>
            Önceki günler
          </Button>
        )}
        {next && (
          <Button variant="text" enabled={enabled} onPressed={() => draft.turnTo([...pages, next])}>
            Sonraki günler
          </Button>
        )}
      </div>
      <h2 className={classes.heading}>Saat</h2>
      {shown && BookingDay.hasFree(shown) ? (
        <Chips>
          {shown.slots.map((of) => (
            <Chip
              key={of.start}
              label={of.time}
              selected={of.start === slot?.start}
              enabled={of.available}
              onTap={() => draft.chooseSlot(of)}
            />
          ))}
        </Chips>
      ) : (
        <Text color={rvTokens.textSecondary}>Bu gün boş saat yok.</Text>
      )}
    </>
  );
}
