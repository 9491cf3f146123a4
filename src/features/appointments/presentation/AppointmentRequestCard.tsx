/*
 * Draws one customer request with its origin, state, contact details, earlier answer and next
 * steps. The card works out appointmentOffers once and hands the result to its parts, so that they
 * agree on what the member may do. Bookings and plain requests share the layout but differ in the
 * state shown and in where the status buttons stand. From NextSteps an answer goes through the
 * sheet to sendAppointmentAnswer, while starting an order leads to the intake page.
 */
import build from 'icon:build';
import calendarMonth from 'icon:calendar_month';
import requestQuote from 'icon:request_quote';
import undo from 'icon:undo';
import { useWatch } from '~/core/container';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useNow } from '~/core/data/useNow';
import { useAppContext, useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { bookingSlotShortLabel } from '~/features/bookings/bookingLabels';
import { BookingActions } from '~/features/bookings/presentation/BookingActions';
import { BookingDeadlineText } from '~/features/bookings/presentation/BookingDeadlineText';
import { BookingStateChip } from '~/features/bookings/presentation/BookingStateChip';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { useChange } from '~/ui/saving/useChange';
import { showAppSheet } from '~/ui/showAppSheet';
import { AppointmentAnswer } from '../AppointmentAnswer';
import { type AppointmentOffers, appointmentOffers } from '../appointmentOffers';
import { appointmentStatusColor, appointmentStatusLabel } from '../appointmentStatus';
import { sendAppointmentAnswer } from '../sendAppointmentAnswer';
import { AnswerSummary } from './AnswerSummary';
import { AppointmentAnswerSheet } from './AppointmentAnswerSheet';
import classes from './AppointmentRequestCard.module.css';
import { StatusButtons } from './StatusButtons';

/**
 * Ends with one time at most: the booked slot or, failing that, the date the customer would
 * prefer.
 */
function contactLine({
  customerPhone,
  plateDisplay,
  slotState,
  slotAt,
  preferredDate,
}: AppointmentRequestItem): string {
  // Needs slotState as well as slotAt, because on a plain request slotAt is the time the workshop
  // has proposed, and AnswerSummary shows that.
  const booked = slotState && slotAt ? `Saat: ${bookingSlotShortLabel(slotAt)}` : undefined;
  const wish = preferredDate && `Tercih: ${FormatUtils.date(preferredDate)}`;
  return joined([FormatUtils.phone(customerPhone), plateDisplay, booked ?? wish]);
}

/** What a customer asks for, and all that the workshop can do about it. */
export function AppointmentRequestCard({ item }: { item: AppointmentRequestItem }) {
  // One moment serves the offers, the state chip and the deadline, so that they can't contradict
  // each other within a render.
  const now = useNow();
  // Undefined while there is no user; appointmentOffers accepts that and leaves the decision to
  // RolePermissions.
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const offers = appointmentOffers(item, access, now);
  const key = `appointment-${item.id}`;
  // Made once, placed in one of two spots: beside the other buttons for a booking, in a row of its
  // own for a plain request.
  const statusButtons = <StatusButtons item={item} offers={offers} />;
  return (
    <Card padding={14} dataKey={key}>
      <Stack>
        <RvSplitWrap>
          <b className={classes.name}>{item.customerName}</b>
          <Row gap={6}>
            <Origin item={item} />
            {offers.isBooking ? (
              <BookingStateChip item={item} now={now} />
            ) : (
              <LeadState item={item} isWithdrawn={offers.isWithdrawn} />
            )}
          </Row>
        </RvSplitWrap>
        <Note>{contactLine(item)}</Note>
        {item.slotState === 'requested' && item.confirmDeadlineAt && (
          <BookingDeadlineText requestId={item.id} deadline={item.confirmDeadlineAt} now={now} />
        )}
        {item.note && <p className={classes.note}>{item.note}</p>}
        <AnswerSummary item={item} offers={offers} />
        {item.serviceOrderId && <OpenedOrder id={item.serviceOrderId} dataKey={`${key}-open-order`} />}
        <div className={classes.buttons}>
          {offers.bookingActions.length > 0 && (
            <BookingActions item={item} actions={offers.bookingActions} dataKey={`${key}-booking`} />
          )}
          <NextSteps item={item} offers={offers} />
          {offers.isBooking && statusButtons}
        </div>
        {!offers.isBooking && <div className={classes.buttons}>{statusButtons}</div>}
      </Stack>
    </Card>
  );
}

function Origin({ item: { id, source, requestType } }: { item: AppointmentRequestItem }) {
  // The source goes before the type: a request from the quote centre gets this pill whatever its
  // requestType says.
  if (source === 'quote_center') {
    return (
      <RvPill
        label="Teklif Merkezi"
        color={SignalColor.green}
        icon={requestQuote}
        dataKey={`appointment-${id}-source-quote-center`}
      />
    );
  }
  // Any type other than quote is shown as an appointment, including one this code doesn't know.
  const isQuote = requestType === 'quote';
  return (
    <RvPill
      label={isQuote ? 'Fiyat sor' : 'Randevu'}
      color={isQuote ? SignalColor.orange : SignalColor.blue}
      icon={isQuote ? requestQuote : calendarMonth}
      dataKey={`appointment-${id}-type-${requestType}`}
    />
  );
}

function LeadState({ item: { id, status }, isWithdrawn }: { item: AppointmentRequestItem; isWithdrawn: boolean }) {
  // Being withdrawn outranks the status, which may still read as new after the customer has taken
  // the request back.
  return isWithdrawn ? (
    <RvPill label="Müşteri geri çekti" color={SignalColor.slate} icon={undo} dataKey={`appointment-${id}-withdrawn`} />
  ) : (
    <RvPill label={appointmentStatusLabel(status)} color={appointmentStatusColor(status)} />
  );
}

function OpenedOrder({ id, dataKey }: { id: string; dataKey: string }) {
  const router = useRouter();
  return (
    <div className={classes.opened}>
      <Button variant="text" icon={build} onPressed={() => void router.push(path`/orders/${id}`)} dataKey={dataKey}>
        İş emri açıldı · Aç
      </Button>
    </div>
  );
}

function NextSteps({ item, offers }: { item: AppointmentRequestItem; offers: AppointmentOffers }) {
  const context = useAppContext();
  const router = useRouter();
  const { saving, change } = useChange();
  const { id, plateDisplay = '', customerNotifyChannel } = item;
  const key = `appointment-${id}`;

  const answer = () => {
    // Taken when the sheet is opened, so it holds the answer the member started from. Comparing
    // with it later tells a colleague's change from what was on screen.
    const known: KnownVersions<AppointmentAnswer> = [AppointmentAnswer.of(item)];
    // The sheet only yields the written answer; sending runs inside change, which supplies the
    // busy state of the button and the messages for success and failure. The success text depends
    // on the channel just as the sheet does: only with email is the customer told without a phone
    // call.
    return showAppSheet<AppointmentAnswer>(context, <AppointmentAnswerSheet item={item} />, (written) =>
      change(() => sendAppointmentAnswer(context.container, item, known, written), {
        done:
          customerNotifyChannel === 'email'
            ? 'Kaydedildi. Müşteriye e-postayla bildirilecek.'
            : 'Kaydedildi. Müşteri e-posta bırakmadı; fiyatı telefonla bildirin.',
        about: 'Talebe cevabınız gönderilemedi.',
      }),
    );
  };
  const startOrder = () => {
    // URLSearchParams escapes the values, so a plate such as 34 ABC 12 goes into the address as
    // 34+ABC+12.
    const query = new URLSearchParams({ appointmentRequestId: id });
    // A missing or blank plate is left out of the query altogether, not sent as an empty value.
    if (plateDisplay.trim()) query.set('plate', plateDisplay.trim());
    // The query names the request by its id, and the item already at hand travels along as extra.
    void router.push(`/intake?${query}`, { extra: item });
  };

  // Both buttons can be absent, as for a request the customer has withdrawn. They are also
  // independent: a closed request offers neither, while one that already has an order may still be
  // answered.
  return (
    <>
      {offers.canAnswer && (
        <Button
          variant="outlined"
          icon={requestQuote}
          busy={saving}
          onPressed={() => void answer()}
          dataKey={`${key}-answer`}
        >
          {offers.isBooking ? 'Fiyat ve not ver' : 'Fiyat ve saat ver'}
        </Button>
      )}
      {offers.canStartOrder && (
        <Button variant="tonal" icon={build} onPressed={startOrder} dataKey={`${key}-order`}>
          İş emri aç
        </Button>
      )}
    </>
  );
}
