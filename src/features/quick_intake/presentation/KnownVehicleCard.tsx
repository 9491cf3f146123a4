import build from 'icon:build';
import openInNew from 'icon:open_in_new';
import person from 'icon:person';
import verified from 'icon:verified';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { StampEntrance } from '~/core/theme/motion/StampEntrance';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import { Vehicle } from '~/domain/entities/Vehicle';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import { isSomebodyElse } from '../CustomerMatch';
import { NOT_CHECKED } from '../intakeFailureText';
import { type KnownVehicle, UNCHECKED } from '../QuickIntakeService';
import classes from './KnownVehicleCard.module.css';

interface KnownVehicleCardProps extends KnownVehicle {
  /** Who has booked, or was typed in before the plate was known. */
  typed: { readonly name: string; readonly phone: string };
  /** Whether its page may be opened now. */
  opens: boolean;
  /** The member goes on with the order that is open already. */
  onFollowed: (orderId: string) => void;
}

export function KnownVehicleCard(props: KnownVehicleCardProps) {
  const { vehicle, customer, openOrderId, typed, opens, onFollowed } = props;
  const router = useRouter();
  const note = customer?.note?.trim();
  const follow = (orderId: string) => {
    onFollowed(orderId);
    void router.push(path`/orders/${orderId}`);
  };
  return (
    <StampEntrance key={`intake-stamp-${vehicle.id}`}>
      <Card color={tintedCard(SignalColor.green, 0.08)} dataKey="intake-known-vehicle">
        <div className={classes.content}>
          <RvSplitWrap>
            <PlateWidget plate={vehicle.plateDisplay} size={16} />
            <RvPill label="Kayıtlı araç" color={SignalColor.green} icon={verified} />
          </RvSplitWrap>
          <Text size={16} weight={700} maxLines={2}>
            {Vehicle.title(vehicle) || 'Araç'}
          </Text>
          <p className={classes.owner}>
            <Icon path={person} size={18} />
            <span>
              {customer
                ? joined([customer.fullName, FormatUtils.phone(customer.phone)], ' • ')
                : 'Müşteri kaydı bulunamadı'}
            </span>
          </p>
          {customer && isSomebodyElse(customer, typed) && (
            <Text color={accentText(SignalColor.orange)} dataKey="intake-other-owner">
              {`Takip linki ve fiyat ${joined([typed.name, FormatUtils.phone(typed.phone)], ' • ')} yerine kayıtlı müşteriye gider. `}
              Araç satıldıysa önce dosyasında müşteriyi değiştirin.
            </Text>
          )}
          {note && (
            <p data-key="intake-customer-note">
              <b>Müşteri notu: </b>
              {note}
            </p>
          )}
          {openOrderId === UNCHECKED && <Text color={accentText(SignalColor.orange)}>{NOT_CHECKED}</Text>}
        </div>
        {openOrderId && openOrderId !== UNCHECKED && (
          <Button
            variant="text"
            icon={build}
            enabled={opens}
            onPressed={() => follow(openOrderId)}
            dataKey="intake-open-order"
          >
            İş emri açıldı · Aç
          </Button>
        )}
        <Button
          variant="text"
          icon={openInNew}
          enabled={opens}
          onPressed={() => void router.push(path`/vehicles/${vehicle.id}`)}
          dataKey="intake-edit-vehicle"
        >
          Araç dosyasını aç
        </Button>
      </Card>
    </StampEntrance>
  );
}
