import checkCircle from 'icon:check_circle-fill';
import chevronRight from 'icon:chevron_right';
import openCircle from 'icon:radio_button_unchecked';
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { SetupStep } from '~/domain/entities/SetupChecklist';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { SetupChecklistHidden } from '../SetupChecklistHidden';
import { setupChecklistProvider, setupHiddenProvider } from '../setupChecklistProvider';
import classes from './SetupChecklistCard.module.css';
import { SetupProgressRing } from './SetupProgressRing';

const ROUTES = new Map([
  ['first_vehicle', '/intake'],
  ['first_order', '/intake'],
  ['showcase_published', '/marketplace'],
  ['showcase_photo', '/marketplace'],
]);

/** Leads a new workshop through its first steps; takes no room once they are done or somebody has hidden them. */
export function SetupChecklistCard() {
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const businessId = useWatch(currentBusinessProvider, (business) => business?.id);
  if (!businessId || !RolePermissions.canManageShowcase(access)) return null;
  return <UnlessHidden key={businessId} businessId={businessId} />;
}

function UnlessHidden({ businessId }: { businessId: string }) {
  const container = useContainer();
  const source = setupHiddenProvider(businessId);
  const { value: wasHidden } = useWatch(source);
  const [hidden, setHidden] = useState(false);
  if (hidden || wasHidden !== false) return null;
  const hide = () => {
    setHidden(true);
    void SetupChecklistHidden.hide(businessId).then(() => container.invalidate(source));
  };
  return <Steps onHide={hide} />;
}

function Steps({ onHide }: { onHide: () => void }) {
  const { value: checklist } = useWatch(setupChecklistProvider);
  if (!checklist || checklist.complete) return null;
  const { done, total, steps, hasDealer } = checklist;
  return (
    <Card dataKey="setup-checklist-card">
      <div className={classes.head}>
        <SetupProgressRing done={done} total={total} />
        <div className={classes.title}>
          <Text size={16} weight={800} heading>
            {`İlk adımlar · ${done}/${total}`}
          </Text>
        </div>
        <Button variant="text" onPressed={onHide} dataKey="setup-checklist-hide">
          Gizle
        </Button>
      </div>
      {steps.map((step) => (
        <Step key={step.key} step={step} />
      ))}
      {hasDealer && (
        <div className={classes.note}>
          <Note faint>Ravelo bayiniz bu adımların tamamlanıp tamamlanmadığını görür; içeriklerini görmez.</Note>
        </div>
      )}
    </Card>
  );
}

function Step({ step: { key, label, state } }: { step: SetupStep }) {
  const router = useRouter();
  if (state === 'done') {
    return (
      <ListTile
        dense
        icon={<Icon path={checkCircle} color={SignalColor.green} label="Tamamlandı" />}
        title={<Text color={rvTokens.textMuted}>{label}</Text>}
      />
    );
  }
  return (
    <ListTile
      dense
      icon={<Icon path={openCircle} color={SignalColor.orange} />}
      title={<Text weight={700}>{label}</Text>}
      trailing={<Icon path={chevronRight} />}
      onTap={() => void router.push(ROUTES.get(key) ?? '/dashboard')}
      dataKey={`setup-step-${key}`}
    />
  );
}
