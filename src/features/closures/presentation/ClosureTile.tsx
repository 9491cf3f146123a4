import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { ClosureItem } from '~/domain/entities/ClosureItem';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { useChange } from '~/ui/saving/useChange';
import { Text } from '~/ui/Text';
import { closureRangeLabel, closureRequestsWarning } from '../closureTexts';
import classes from './ClosuresScreen.module.css';

/** Closed days that run or are still to come. */
export function ClosureTile({ closure }: { closure: ClosureItem }) {
  const context = useAppContext();
  const { saving, change } = useChange();
  /** Until the list has loaded anew, it still stands there. */
  const [isRemoved, setRemoved] = useState(false);
  const { id, startsOn, endsOn, label, reason, appointmentRequests } = closure;
  const warning = closureRequestsWarning(appointmentRequests);

  const remove = () =>
    change(() => context.container.read(closuresRepositoryProvider).remove(id), {
      done: (message) => message,
      onSaved: () => setRemoved(true),
    });
  return (
    <Card padding={16} dataKey={`closure-${id}`}>
      <RvSplitWrap>
        <div className={classes.closure}>
          <Text weight={700}>
            {closureRangeLabel(startsOn, endsOn)} · {label}
          </Text>
          {reason && <Text color={rvTokens.textMuted}>{reason}</Text>}
          {warning && (
            <Text weight={700} color={accentText(SignalColor.orange)}>
              {warning}
            </Text>
          )}
        </div>
        <Button
          variant="text"
          enabled={!saving && !isRemoved}
          onPressed={() => void remove()}
          dataKey={`closure-remove-${id}`}
        >
          {ClosureItem.isCurrent(closure) ? 'Bugünden itibaren açığım' : 'Sil'}
        </Button>
      </RvSplitWrap>
    </Card>
  );
}
