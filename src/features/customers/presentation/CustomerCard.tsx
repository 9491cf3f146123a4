/*
 * Draws one customer as a card that opens the customer's page when tapped. The phone, the consent
 * warning and the vehicle pill each appear only when there is something to say, so a customer with
 * consent, no phone and no vehicles is just a name.
 */
import call from 'icon:call';
import chevronRight from 'icon:chevron_right';
import car from 'icon:directions_car';
import warning from 'icon:warning';
import { memo } from 'react';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import type { Customer } from '~/domain/entities/Customer';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { PressableScale } from '~/ui/PressableScale';
import { CustomerAvatar } from './CustomerAvatar';
import classes from './CustomerCard.module.css';

/**
 * The memo compares these props shallowly. The list has to hand over the same `customer` object
 * again for a card to be skipped; an equal copy would be drawn anew.
 */
interface CustomerCardProps {
  customer: Customer;
  /**
   * Counted by the caller, so the card needs no list of vehicles. Zero leaves out the pill.
   */
  vehicleCount: number;
}

/** Not drawn anew while the list around it only scrolls. */
export const CustomerCard = memo(function CustomerCard({ customer, vehicleCount }: CustomerCardProps) {
  const router = useRouter();
  return (
    <PressableScale onTap={() => void router.push(path`/customers/${customer.id}`)}>
      <Card>
        <div className={classes.row}>
          <CustomerAvatar name={customer.fullName} radius={22} />
          <div className={classes.text}>
            <b>{customer.fullName}</b>
            <div className={classes.phone}>
              {customer.phone && (
                <>
                  <Icon path={call} size={14} />
                  <span className={classes.number}>{FormatUtils.phone(customer.phone)}</span>
                </>
              )}
              {!customer.kvkkConsent && (
                <span title="KVKK onayı alınmadı">
                  <Icon path={warning} size={16} color={SignalColor.amber} label="KVKK onayı alınmadı" />
                </span>
              )}
            </div>
          </div>
          {vehicleCount > 0 && <RvPill label={String(vehicleCount)} color={SignalColor.blue} icon={car} />}
          <Icon path={chevronRight} color={rvTokens.textMuted} />
        </div>
      </Card>
    </PressableScale>
  );
});
