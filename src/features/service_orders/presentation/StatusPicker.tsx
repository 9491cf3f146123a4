import checked from 'icon:radio_button_checked';
import unchecked from 'icon:radio_button_unchecked';
import { useLayer } from '~/core/router';
import { enumValues } from '~/core/utils/enums';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { statusColor } from '~/shared/statusStyles';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';

/** The content of a sheet that ends with the status that was tapped. */
export function StatusPicker({ current }: { current: ServiceOrderStatus }) {
  const { close } = useLayer<ServiceOrderStatus>();
  return (
    <AppSheetBody title="Durum Güncelle">
      {enumValues(ServiceOrderStatus).map((status) => {
        const isCurrent = status === current;
        return (
          <ListTile
            key={status}
            icon={<Icon path={isCurrent ? checked : unchecked} color={statusColor(status)} />}
            title={<Text weight={isCurrent ? 800 : 500}>{ServiceOrderStatus[status].label}</Text>}
            selected={isCurrent}
            onTap={() => close(status)}
            dataKey={`status-option-${status}`}
          />
        );
      })}
    </AppSheetBody>
  );
}
