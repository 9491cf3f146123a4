import { useWatch } from '~/core/container';
import { RolePermissions } from '~/core/utils/RolePermissions';
import type { PartRequestsData } from '~/domain/entities/PartRequest';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { partRequestQuotaBlock, partRequestQuotaLine } from '../partRequestQuota';
import { MyRequestCard } from './MyRequestCard';
import { NewRequestForm } from './NewRequestForm';
import { OpenRequestCard } from './OpenRequestCard';
import classes from './PartRequests.module.css';

export function PartBoard({ requests }: { requests: PartRequestsData }) {
  const { open, mine, canWrite: sent } = requests;
  const hasRight = useWatch(currentUserProvider, (user) => RolePermissions.canManageVehicles(user?.access));
  const canWrite = sent ?? hasRight;
  return (
    <>
      <div className={classes.intro}>
        <b>Bulamadığınız motosiklet parçasını diğer ustalara sorun</b>
        <p className={classes.muted}>
          Motosiklet parçası arayan işletmeler birbirine sorar. Müşteri adı, plaka ya da telefon yazmayın. “Bende var”
          dediğinizde ilan sahibi işletme adınızı ve işletme telefonunuzu görür; iletişimi o kurar.
        </p>
      </div>

      <h2 className={classes.section}>Parça arıyorum</h2>
      <p className={classes.muted}>
        {['İlanınızı motosiklet ustaları görür.', partRequestQuotaLine(requests)].filter(Boolean).join(' ')}
      </p>
      <Asking canWrite={canWrite} block={partRequestQuotaBlock(requests)} />

      <h2 className={classes.section}>Diğer ustaların ilanları</h2>
      <p className={classes.muted}>Açık ilanlar, yeniden eskiye.</p>
      {open.length === 0 && <p className={classes.muted}>Şu an açık ilan yok.</p>}
      {open.map((request) => (
        <OpenRequestCard key={request.id} request={request} canWrite={canWrite} />
      ))}

      <h2 className={classes.section}>İlanlarım</h2>
      {mine.length === 0 && <p className={classes.muted}>Henüz ilanınız yok.</p>}
      {mine.map((request) => (
        <MyRequestCard key={request.id} request={request} canWrite={canWrite} />
      ))}
    </>
  );
}

/** The form, or why there is none. */
function Asking({ canWrite, block }: { canWrite: boolean; block?: string }) {
  if (!canWrite) {
    return (
      <p className={classes.muted} data-key="part-requests-role-note">
        İlan açmak ve yanıt vermek araç yönetimi yetkisi ister.
      </p>
    );
  }
  if (block) {
    return (
      <p className={classes.muted} data-key="part-requests-quota-block">
        {block}
      </p>
    );
  }
  return <NewRequestForm />;
}
