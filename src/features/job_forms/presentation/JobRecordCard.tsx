import checklist from 'icon:checklist';
import edit from 'icon:edit';
import link from 'icon:link';
import playlistAdd from 'icon:playlist_add';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import type { JobRecord } from '~/domain/entities/JobRecord';
import { entryText } from '~/domain/entities/job_forms/entryText';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { JobInsightList } from './JobInsightList';
import classes from './OrderJobFormsScreen.module.css';
import { showColorLink } from './showColorLink';

interface JobRecordCardProps {
  orderId: string;
  record: JobRecord;
  /** None for one that can only be read. */
  onEdit?: () => void;
}

/** A form that was filled in, with what the server makes of it. */
export function JobRecordCard({ orderId, record, onEdit }: JobRecordCardProps) {
  const context = useAppContext();
  const forms = context.container.read(jobFormRepositoryProvider);
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const hasApprovals = useWatch(currentBusinessProvider, (business) => business?.customerApprovalAvailable);
  const { saving, save } = useSave();
  const { id, formTitle, locked, entries, insights, approvalCandidates, workPlan, colorLinkActive } = record;

  const askCustomer = () => {
    const extra = approvalCandidates.map(({ label }) => label);
    void context.router.push(path`/orders/${orderId}/approvals`, { extra });
  };
  const makeColorLink = async () => {
    const question = {
      title: 'Yeni bağlantı oluşturulsun mu?',
      message:
        'Müşteriye gönderilmiş, henüz kullanılmamış bir renk onayı bağlantısı var. Yenisi oluşturulunca eski bağlantı GEÇERSİZ olur; müşteriye yenisini göndermeniz gerekir.',
      label: 'Yeni bağlantı oluştur',
    };
    if (colorLinkActive && !(await confirmDestructive(context, question))) return;
    if (!context.mounted) return;
    void save(() => forms.createColorApprovalLink(id), {
      failed: errorText,
      onSaved: (address) => showColorLink(context, address),
    });
  };
  const addWorkPlan = () =>
    void save(() => forms.addWorkPlan(orderId, record), {
      failed: errorText,
      onSaved: (words) => showSaveSuccess(context, words),
    });

  const isColorOpen = record.colorApprovalRequested && !record.customerConfirmed;
  const actions = [
    RolePermissions.canEditPayments(access) &&
      hasApprovals &&
      approvalCandidates.length > 0 && {
        key: 'approval',
        icon: checklist,
        label: `Onay talebine aktar (${approvalCandidates.length} madde)`,
        run: askCustomer,
      },
    RolePermissions.canAddWorkItems(access) &&
      isColorOpen && {
        key: 'color-link',
        icon: link,
        label: colorLinkActive ? 'Yeni bağlantı oluştur (eskisi geçersiz olur)' : 'Renk onayı bağlantısı oluştur',
        run: () => void makeColorLink(),
      },
    RolePermissions.canAddWorkItems(access) &&
      !locked &&
      workPlan.length > 0 && {
        key: 'work-plan',
        icon: playlistAdd,
        label: `İş kalemlerine ekle (${workPlan.join(' · ')})`,
        run: addWorkPlan,
      },
  ].filter((action) => action !== false && action !== undefined);

  const canViewAmounts = RolePermissions.canViewAmounts(access);
  const answers = entries
    .filter(({ unit }) => canViewAmounts || unit !== 'tl')
    .map((entry) => `${text(entry.label)}: ${entryText(entry)}`);
  return (
    <Card>
      <ListTile
        title={formTitle}
        subtitle={<span className={classes.answers}>{answers.join('\n')}</span>}
        trailing={onEdit ? <Icon path={edit} /> : 'Salt okunur'}
        onTap={onEdit}
        dataKey={`job-record-${id}`}
      />
      <div className={classes.actions}>
        {insights.length > 0 && <JobInsightList insights={insights} />}
        {actions.map(({ key, icon, label, run }) => (
          <Button
            key={key}
            variant="outlined"
            icon={icon}
            enabled={!saving}
            onPressed={run}
            dataKey={`job-record-${key}-${id}`}
          >
            {label}
          </Button>
        ))}
      </div>
    </Card>
  );
}
