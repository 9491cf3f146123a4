import calculate from 'icon:calculate';
import { useController } from '~/core/container';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { isTrue } from '~/core/utils/json';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Note } from '~/ui/Note';
import { SwitchTile } from '~/ui/SwitchTile';
import type { useSave } from '~/ui/saving/useSave';
import type { OrderWork } from '../OrderWork';

interface WorkTotalProps {
  work: OrderWork;
  saver: ReturnType<typeof useSave>;
}

/** What the work comes to, and whether the order's labour amount follows it. */
export function WorkTotal({ work, saver: { saving, save } }: WorkTotalProps) {
  const { laborAmount, isTotalManual } = useController(work);
  const mayWrite = useRight(RolePermissions.canEditPayments);

  // Not as an entry of the page: it is never saved, and nobody minds leaving it.
  useKeptForm('manual total', {
    write: () => (isTotalManual ? { isTotalManual } : {}),
    restore: (written) => work.setTotalManual(isTrue(written.isTotalManual)),
    isDone: true,
  });

  const changeManual = (isManual: boolean) => {
    work.setTotalManual(isManual);
    if (!isManual) void save(() => work.applyTotal(), { done: (news) => news, changesData: false, failed: errorText });
  };

  return (
    <SectionCard title="Toplam" icon={calculate}>
      <InfoRow numeric label="Kalem toplamı" value={FormatUtils.tl(work.total)} />
      {laborAmount !== undefined && !isTotalManual && (
        <InfoRow numeric label="İşçilik tutarı" value={FormatUtils.tl(laborAmount)} />
      )}
      {mayWrite ? (
        <SwitchTile
          dense
          flush
          title={<b>Toplamı elle gireceğim</b>}
          subtitle={
            isTotalManual
              ? 'Kalem toplamı işçilik tutarına yazılmaz; tutarı ödeme ekranından girin. Bu tercih yalnız bu ekran açıkken geçerlidir.'
              : 'Kalem toplamı her değişiklikte işçilik tutarına otomatik yazılır.'
          }
          value={isTotalManual}
          enabled={!saving}
          onChanged={changeManual}
          dataKey="manual-total"
        />
      ) : (
        <Note faint>İşçilik tutarına yazımı yalnızca finans yetkisi olan roller yapar.</Note>
      )}
    </SectionCard>
  );
}
