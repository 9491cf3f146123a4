import errorCircle from 'icon:error';
import { enumValues } from '~/core/utils/enums';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { latestOrderProvider } from '~/features/providers/orders';
import { statusMessageTemplate } from '~/features/service_orders/statusMessageTemplate';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { RecordPage } from '~/shared/widgets/RecordPage';
import { Scaffold } from '~/ui/Scaffold';
import { MessageForm } from './MessageForm';
import { NotificationHistory } from './NotificationHistory';

const TITLE = 'Müşteriye Bildir';
const TEMPLATES = enumValues(NotificationTemplateType);

interface NotificationScreenProps {
  id: string;
  /** What the page before this one proposes to say, in place of what suits the order's status. */
  template?: string;
}

/** Writes the customer of an order a message, and shows what was sent before. */
export function NotificationScreen({ id, template }: NotificationScreenProps) {
  return (
    <RecordPage
      source={latestOrderProvider(id)}
      title={TITLE}
      missing={<EmptyState icon={errorCircle} title="İş emri bulunamadı" />}
    >
      {(order) => (
        <Scaffold title={TITLE} contentWidth={640}>
          <MessageForm
            order={order}
            suggested={
              template === undefined ? statusMessageTemplate(order.status) : TEMPLATES.find((type) => type === template)
            }
          />
          <NotificationHistory orderId={order.id} />
        </Scaffold>
      )}
    </RecordPage>
  );
}
