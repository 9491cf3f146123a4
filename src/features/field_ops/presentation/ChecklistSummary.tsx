import checklistIcon from 'icon:checklist';
import verified from 'icon:verified-fill';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';

export function ChecklistSummary({ checklist }: { checklist: IntakeChecklist }) {
  const { templateName, completedAt, damageMarks, customerSigned, answers } = checklist;
  return (
    <SectionCard
      title="Kabul Formu"
      icon={checklistIcon}
      trailing={customerSigned && <Icon path={verified} color={SignalColor.green} />}
    >
      {templateName && <InfoRow label="Şablon" value={templateName} />}
      {completedAt && <InfoRow label="Tarih" value={FormatUtils.dateTime(completedAt)} />}
      <InfoRow label="Hasar işareti" value={damageMarks.length > 0 ? `${damageMarks.length} işaret` : 'Yok'} />
      <InfoRow label="Müşteri imzası" value={customerSigned ? 'Alındı' : 'Alınmadı'} />
      {answers.length > 0 && <Divider />}
      {answers.map(({ label, value }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and two may have the same label
        <InfoRow key={i} label={label} value={value || '-'} />
      ))}
    </SectionCard>
  );
}
