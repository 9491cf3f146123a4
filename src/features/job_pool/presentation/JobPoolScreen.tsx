/*
 * Shows a fixed notice that the job pool is closed in this version; it loads nothing and offers no
 * action.
 */
import handshake from 'icon:handshake';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';

export function JobPoolScreen() {
  return (
    <Scaffold title="İş Havuzu">
      <EmptyState
        icon={handshake}
        title="İş Havuzu bu sürümde kapalı"
        subtitle="Bu özellik henüz açılmadı; şu an kullanılamaz."
      />
    </Scaffold>
  );
}
