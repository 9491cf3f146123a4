/*
 * Builds the page on which a customer is written to about one order, with the form above and the
 * earlier messages below it. RecordPage brings the order first, and its vehicleId and customerId
 * then choose the sources that Together and the nested Loaded blocks take. MessageForm therefore
 * stands inside both, and gets order, vehicle and customer as loaded values. The price sources are
 * made once per render and handed to RecordPage and Together alike.
 */
import errorCircle from 'icon:error';
import { enumValues } from '~/core/utils/enums';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { priceSources } from '~/features/order_ops/orderOpsProviders';
import { customerProvider } from '~/features/providers/customers';
import { notificationsProvider } from '~/features/providers/notifications';
import { latestOrderProvider } from '~/features/providers/orders';
import { vehicleProvider } from '~/features/providers/vehicles';
import { statusMessageTemplate } from '~/features/service_orders/statusMessageTemplate';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { Together } from '~/shared/widgets/Together';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { MessageForm } from './MessageForm';
import { NotificationHistory } from './NotificationHistory';

/**
 * Goes to RecordPage as well as to the Scaffold inside it, so both name the page alike.
 */
const TITLE = 'Müşteriye Bildir';
/** Until the customer is known, nobody can say whether they may be written to. */
const CUSTOMER_MS = 10_000;
/**
 * The route passes on whatever text the query holds, so it is looked up here, not cast. A name
 * that is no template finds nothing, and the form then starts without a suggestion; it does not
 * fall back to the one for the status.
 */
const TEMPLATES = enumValues(NotificationTemplateType);

interface NotificationScreenProps {
  id: string;
  /** What the page before this one proposes to say, in place of what suits the order's status. */
  template?: string;
}

/** Writes the customer of an order a message, and shows what was sent before. */
export function NotificationScreen({ id, template }: NotificationScreenProps) {
  // It decides whether the message names a sum, which must not change while somebody reads it.
  const price = priceSources(id);
  // History and price need just the id, so RecordPage can have them at once. Vehicle and customer
  // are named by the order itself, and must stay inside the function that receives it.
  return (
    <RecordPage
      source={latestOrderProvider(id)}
      asksAnew
      besides={[notificationsProvider(id), ...price]}
      title={TITLE}
      missing={<EmptyState icon={errorCircle} title="İş emri bulunamadı" />}
    >
      {(order) => (
        <Scaffold title={TITLE} contentWidth={640}>
          <Together
            waits
            sources={[vehicleProvider(order.vehicleId), customerProvider(order.customerId), ...price]}
            patienceMs={CUSTOMER_MS}
            placeholder={<CentredProgress />}
          >
            <Stack gap={14}>
              <Loaded compact source={vehicleProvider(order.vehicleId)} failedTitle="Araç yüklenemedi">
                {(vehicle) => (
                  <Loaded compact source={customerProvider(order.customerId)} failedTitle="Müşteri yüklenemedi">
                    {(customer) => (
                      <MessageForm
                        order={order}
                        vehicle={vehicle}
                        customer={customer}
                        suggested={
                          template === undefined
                            ? statusMessageTemplate(order.status)
                            : TEMPLATES.find((type) => type === template)
                        }
                      />
                    )}
                  </Loaded>
                )}
              </Loaded>
              <Text heading size={15} weight={800}>
                Bildirim Geçmişi
              </Text>
            </Stack>
            <NotificationHistory orderId={order.id} />
          </Together>
        </Scaffold>
      )}
    </RecordPage>
  );
}
