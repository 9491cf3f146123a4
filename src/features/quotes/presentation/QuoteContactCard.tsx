/*
 * Shows the customer who accepted an offer, with the agreed time and amount, and offers the next
 * steps: calling, opening the service order or starting an intake. Details come from `contact`,
 * the amount from the request's own offer. The signed-in user and business are watched, so a
 * change of permissions redraws the card.
 */
import assignmentAdd from 'icon:assignment_add';
import call from 'icon:call';
import checkCircle from 'icon:check_circle-fill';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { QuoteContact } from '~/domain/entities/quote_center/QuoteContact';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { callCustomer, openIntake } from '../contactActions';
import { QuoteAccess } from '../QuoteAccess';
import { agreedAmountLabel, quoteSlotLabel } from '../quoteLabels';
import classes from './QuoteRequestParts.module.css';

interface QuoteContactCardProps {
  /**
   * Only `myOffer` is used of it.
   */
  request: QuoteRequestDetail;
  contact: QuoteContact;
}

/** Who has accepted the offer, and what comes next. */
export function QuoteContactCard({ request: { myOffer }, contact }: QuoteContactCardProps) {
  const context = useAppContext();
  // User and business may both be undefined. The amount then counts as not viewable, since
  // `canViewAmounts` demands both.
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const { customerName, phone, plateDisplay, slotAt, appointmentRequestId, serviceOrderId } = contact;
  // Used for plain addresses only; the intake goes through `openIntake`, which also hands over the
  // appointment.
  const open = (location: string) => void context.router.push(location);
  // Rows without a value are left out. An offer to see the vehicle first has no agreed amount, so
  // its row is missing, whereas a member who may not see amounts keeps the row and
  // `agreedAmountLabel` decides on its text. An existing order is opened by its id. Starting one
  // takes three things: no service order yet, an appointment request to start from, and the right
  // to manage vehicles. The link to the appointment requests needs just the request's id, so it
  // can stand beside either button.
  return (
    <Card padding={14} color={tintedCard(SignalColor.green, 0.08)} dataKey="quote-contact">
      <h2 className={classes.heading}>
        <Icon path={checkCircle} color={SignalColor.green} />
        <span>Müşteri teklifinizi kabul etti</span>
      </h2>
      {customerName && <InfoRow label="Müşteri" value={customerName} />}
      {phone && <InfoRow label="Telefon" value={FormatUtils.phone(phone)} />}
      {plateDisplay && <InfoRow label="Plaka" value={plateDisplay} />}
      {slotAt && <InfoRow label="Saat" value={quoteSlotLabel(slotAt)} />}
      {myOffer && myOffer.offerType !== 'onsite_assessment' && (
        <div data-key="quote-contact-amount">
          <InfoRow label="Tutar" value={agreedAmountLabel(myOffer, QuoteAccess.canViewAmounts(user, business))} />
        </div>
      )}
      <div className={classes.buttons}>
        {phone && (
          <Button icon={call} onPressed={() => void callCustomer(context, phone)} dataKey="quote-contact-call">
            Ara
          </Button>
        )}
        {serviceOrderId && (
          <Button
            variant="outlined"
            onPressed={() => open(path`/orders/${serviceOrderId}`)}
            dataKey="quote-contact-order-open"
          >
            İş emri açıldı · Aç
          </Button>
        )}
        {!QuoteContact.hasServiceOrder(contact) &&
          appointmentRequestId &&
          RolePermissions.canManageVehicles(user?.access) && (
            <Button
              variant="outlined"
              icon={assignmentAdd}
              onPressed={() => openIntake(context, contact)}
              dataKey="quote-contact-order"
            >
              İş emri aç
            </Button>
          )}
      </div>
      {appointmentRequestId && (
        <Button variant="text" onPressed={() => open('/appointment-requests')} dataKey="quote-contact-appointments">
          Randevu taleplerinde gör
        </Button>
      )}
    </Card>
  );
}
