/*
 * Lays out the whole board from one loaded `PartRequestsData`: the form for a new request, the
 * open requests of others, and the workshop's own. The right to write is settled once here and
 * handed to the form's place and to each card, so they can't disagree. The quota functions get the
 * same data, and their texts stand above the form or in its place.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import type { PartRequestsData } from '~/domain/entities/PartRequest';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { partRequestQuotaBlock, partRequestQuotaLine } from '../partRequestQuota';
import { MyRequestCard } from './MyRequestCard';
import { NewRequestForm } from './NewRequestForm';
import { OpenRequestCard } from './OpenRequestCard';
import classes from './PartRequests.module.css';

export function PartBoard({ requests }: { requests: PartRequestsData }) {
  const { open, mine, canWrite: sent } = requests;
  // Asked for even when the data brings its own answer, because a hook has to run on every render.
  const hasRight = useRight(RolePermissions.canManageVehicles);
  // What the data says wins, even a `false` against a role that has the right. The role counts
  // just when the data says nothing; with `||` instead of `??` a `false` would be overruled.
  const canWrite = sent ?? hasRight;
  return (
    <>
      <Stack gap={6}>
        <b>Bulamadığınız motosiklet parçasını diğer ustalara sorun</b>
        <Text color={rvTokens.textMuted}>
          Motosiklet parçası arayan işletmeler birbirine sorar. Müşteri adı, plaka ya da telefon yazmayın. “Bende var”
          dediğinizde ilan sahibi işletme adınızı ve işletme telefonunuzu görür; iletişimi o kurar.
        </Text>
      </Stack>

      <h2 className={classes.section}>Parça arıyorum</h2>
      <Text color={rvTokens.textMuted}>
        {joined(['İlanınızı motosiklet ustaları görür.', partRequestQuotaLine(requests)], ' ')}
      </Text>
      <Asking canWrite={canWrite} block={partRequestQuotaBlock(requests)} />

      <h2 className={classes.section}>Diğer ustaların ilanları</h2>
      <Text color={rvTokens.textMuted}>Açık ilanlar, yeniden eskiye.</Text>
      {open.length === 0 && <Text color={rvTokens.textMuted}>Şu an açık ilan yok.</Text>}
      {open.map((request) => (
        <OpenRequestCard key={request.id} request={request} canWrite={canWrite} />
      ))}

      <h2 className={classes.section}>İlanlarım</h2>
      {mine.length === 0 && <Text color={rvTokens.textMuted}>Henüz ilanınız yok.</Text>}
      {mine.map((request) => (
        <MyRequestCard key={request.id} request={request} canWrite={canWrite} />
      ))}
    </>
  );
}

/** The form, or why there is none. */
function Asking({ canWrite, block }: { canWrite: boolean; block?: string }) {
  // The right is looked at before the quota: a member who may not write reads about the role, not
  // about a limit that wouldn't help to wait for.
  if (!canWrite) {
    return (
      <Text color={rvTokens.textMuted} dataKey="part-requests-role-note">
        İlan açmak ve yanıt vermek araç yönetimi yetkisi ister.
      </Text>
    );
  }
  // `block` is undefined as long as a request can still be opened, and then the form follows.
  if (block) {
    return (
      <Text color={rvTokens.textMuted} dataKey="part-requests-quota-block">
        {block}
      </Text>
    );
  }
  return <NewRequestForm />;
}
