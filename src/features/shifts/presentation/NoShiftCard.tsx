/*
 * Tells the member that no shift is open and passes a tap on the button to `onStart`, without any
 * state of its own.
 */
import playArrow from 'icon:play_arrow-fill';
import schedule from 'icon:schedule';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Text } from '~/ui/Text';
import classes from './ShiftScreen.module.css';

/**
 * The parent has one `saving` for all its shift and consent actions, so the button is also locked
 * while the consent is being taken back.
 */
export function NoShiftCard({ saving, onStart }: { saving: boolean; onStart: () => void }) {
  return (
    <SectionCard title="Vardiya Durumu" icon={schedule}>
      <div className={classes.status}>
        <Text color={rvTokens.textMuted}>Şu an vardiyada değilsiniz.</Text>
        <Button
          wide
          icon={playArrow}
          color={SignalColor.green}
          enabled={!saving}
          onPressed={onStart}
          dataKey="shift-start"
        >
          <span className={classes.large}>İş Başı Yap</span>
        </Button>
      </div>
    </SectionCard>
  );
}
