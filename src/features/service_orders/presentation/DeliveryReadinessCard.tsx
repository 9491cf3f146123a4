import checkCircle from 'icon:check_circle-fill';
import radioButton from 'icon:radio_button_unchecked';
import rule from 'icon:rule';
import verified from 'icon:verified';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import type { ReadinessCheck } from '~/domain/entities/ReadinessCheck';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Icon } from '~/ui/Icon';
import { ProgressBar } from '~/ui/ProgressBar';
import { Text } from '~/ui/Text';
import { deliveryReadinessProvider } from '../deliveryReadinessProvider';
import classes from './DeliveryForm.module.css';

/** What should be done before the vehicle leaves. It advises only, and is left out when the server has no answer. */
export function DeliveryReadinessCard({ orderId }: { orderId: string }) {
  const { value: readiness, loading } = useWatch(deliveryReadinessProvider(orderId));
  if (!readiness) return loading && <ProgressBar />;
  const { checks, ready, strictMode } = readiness;
  return (
    <SectionCard title="Teslim Hazırlık Kontrolü" icon={ready ? verified : rule}>
      {strictMode && !ready && (
        <Text size={13} weight={700} color={rvTokens.dangerText}>
          Zorunlu teslim kontrolü aktif: işaretli zorunlu adımlar bitmeden araç "Hazır" yapılamaz.
        </Text>
      )}
      <ul className={classes.checks}>
        {checks.map((check) => (
          <Check key={check.label} {...check} />
        ))}
      </ul>
    </SectionCard>
  );
}

function Check({ label, ok, blocking }: ReadinessCheck) {
  const open = (
    <Icon path={radioButton} size={18} color={blocking ? SignalColor.red : rvTokens.textMuted} label="Eksik" />
  );
  return (
    <li>
      {ok ? <Icon path={checkCircle} size={18} color={SignalColor.green} label="Tamam" /> : open}
      <span>{blocking ? `${label} (zorunlu)` : label}</span>
    </li>
  );
}
