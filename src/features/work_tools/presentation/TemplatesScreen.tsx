import { useWatch } from '~/core/container';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { TabbedPage } from '~/shared/widgets/TabbedPage';
import { OrderTemplatesTab } from './OrderTemplatesTab';
import { ReplyTemplatesTab } from './ReplyTemplatesTab';

const TITLE = 'Şablonlar';

/** What a workshop writes once and uses often: the work of an order, and its answers to customers. */
export function TemplatesScreen() {
  const isAllowed = useWatch(currentUserProvider, (user) => RolePermissions.canRequestTradeChange(user?.access));
  if (!isAllowed) return <LockedPage title={TITLE} heading="Bu bölümü «Dükkân düzeni» yetkisi olanlar görür." />;
  return (
    <TabbedPage
      title={TITLE}
      label="Şablon türü"
      tabs={[
        { value: 'orders', label: 'İş emri şablonları', content: <OrderTemplatesTab /> },
        { value: 'replies', label: 'Hazır cevaplar', content: <ReplyTemplatesTab /> },
      ]}
    />
  );
}
