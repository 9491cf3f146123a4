import { useController } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { attempt } from '~/core/utils/attempt';
import type { BookingCalendarData } from '~/domain/entities/Appointment';
import type { ActivityRepository } from '~/domain/repositories/ActivityRepository';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { garageProvider } from '../../garage/garageProviders';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import type { BookingDraft } from '../BookingDraft';
import type { newBooking } from '../newBooking';
import { useActivity } from '../useActivity';
import { BookingFields } from './BookingFields';
import { SlotPicker } from './SlotPicker';

export interface BookingFormProps {
  slug: string;
  rescheduleId?: number;
  draft: BookingDraft;
  book: ReturnType<typeof newBooking>;
  calendar: BookingCalendarData;
}

export function BookingForm({ slug, rescheduleId, draft, book, calendar }: BookingFormProps) {
  const context = useAppContext();
  const { leave, replace } = useLayer();
  const { acting, act } = useActivity();
  const { slot: chosen, error } = useController(draft);
  // Its day may be over, or closed by now.
  const slot = calendar.days.flatMap(({ slots }) => slots).find(({ start }) => start === chosen?.start);
  const isNew = rescheduleId === undefined;

  const bookNew = async () => {
    const { container } = context;
    const session = container.read(customerSessionProvider.controller);
    const owner = { vehicles: container.read(garageProvider).value, accountPhone: session.state.account?.phone };
    const wish = draft.wish(slug, slot!, owner);
    const booked = await book(wish);
    if (wish.savePhone) await attempt(() => session.refresh(), '[Booking] hesap yenilenemedi: ');
    return booked;
  };
  const submit = () => {
    if (!slot || (isNew && !draft.checkPhone())) return;
    draft.change({ error: undefined, fieldErrors: {} });
    const send = async (activity: ActivityRepository, token: string) => {
      try {
        return await (isNew ? bookNew() : activity.reschedule(token, rescheduleId, slot.start));
      } catch (failure) {
        draft.refused(failure);
        throw failure;
      }
    };
    void act(send, {
      savesPage: true,
      onSaved: () => (isNew ? replace('/m/randevular') : leave('/m/randevular')),
      // It stands above the button.
      onFailed: () => {},
    });
  };

  return (
    <Stack gap={12}>
      {calendar.note && <Text color={rvTokens.textSecondary}>{calendar.note}</Text>}
      <SlotPicker draft={draft} days={calendar.days} enabled={!acting} />
      {isNew && <BookingFields draft={draft} photoMax={calendar.photoMax} />}
      {calendar.confirmMode === 'manual' && <Note>İşletme onaylayınca randevun kesinleşir; haber veririz.</Note>}
      <ErrorLine text={error} />
      <NewTermsCard />
      <Button wide enabled={slot !== undefined} busy={acting} onPressed={submit} dataKey="booking-submit">
        {slot ? `${slot.time} için ${isNew ? 'randevu al' : 'değiştir'}` : 'Saat seç'}
      </Button>
    </Stack>
  );
}
