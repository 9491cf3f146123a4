/*
 * Draws one row of a setup checklist as a tinted, tappable card. The done and required flags alone
 * decide how it looks: colorOf turns them into the tint and stateOf into the trailing mark, both
 * testing them in the same order so that colour and mark agree.
 */
import check from 'icon:check_circle-fill';
import chevronRight from 'icon:chevron_right';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

interface SetupStepCardProps {
  icon: string;
  title: string;
  subtitle?: string;
  done?: boolean;
  required?: boolean;
  onTap: () => void;
  dataKey?: string;
}

/**
 * Done wins over required, so a required step turns from orange to green once it is filled in;
 * blue is left for open optional steps.
 */
function colorOf({ done, required }: SetupStepCardProps): SignalColor {
  if (done) return SignalColor.green;
  return required ? SignalColor.orange : SignalColor.blue;
}

function stateOf({ done, required }: SetupStepCardProps) {
  if (done) return <b style={{ color: rvTokens.successText }}>Tamam</b>;
  if (required) return <b style={{ color: accentText(SignalColor.orange) }}>Zorunlu</b>;
  return <Icon path={chevronRight} />;
}

export function SetupStepCard(step: SetupStepCardProps) {
  const { icon, title, subtitle, done, onTap, dataKey } = step;
  const color = colorOf(step);
  return (
    <Card color={tintedCard(color, 0.08)} dataKey={dataKey}>
      <ListTile
        icon={<Icon path={done ? check : icon} color={color} />}
        title={<b>{title}</b>}
        subtitle={subtitle}
        trailing={stateOf(step)}
        onTap={onTap}
      />
    </Card>
  );
}
