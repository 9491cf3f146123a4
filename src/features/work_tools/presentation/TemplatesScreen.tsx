import { findEnum } from '~/core/utils/enums';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import { useRight } from '~/features/auth/useRight';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { TabbedPage } from '~/shared/widgets/TabbedPage';
import { OrderTemplatesTab } from './OrderTemplatesTab';
import { ReplyTemplatesTab } from './ReplyTemplatesTab';

const TITLE = 'Şablonlar';

interface TemplatesScreenProps {
  /** Opens at the answers of the kind that the address names. */
  cevap?: string;
}

/** What a workshop writes once and uses often: the work of an order, and its answers to customers. */
export function TemplatesScreen({ cevap }: TemplatesScreenProps) {
  const replyKind = findEnum(ReplyTemplateKind, cevap);
  const isAllowed = useRight(RolePermissions.canRequestTradeChange);
  if (!isAllowed) return <LockedPage title={TITLE} heading="Bu bölümü «Dükkân düzeni» yetkisi olanlar görür." />;
  return (
    <TabbedPage
      title={TITLE}
      label="Şablon türü"
      opensAt={replyKind && 'replies'}
      tabs={[
        { value: 'orders', label: 'İş emri şablonları', content: <OrderTemplatesTab /> },
        { value: 'replies', label: 'Hazır cevaplar', content: <ReplyTemplatesTab opensAt={replyKind} /> },
      ]}
    />
  );
}
