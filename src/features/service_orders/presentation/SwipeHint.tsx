import swipe from 'icon:swipe';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { tintedCard } from '~/core/theme/tintedCard';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './SwipeHint.module.css';

/** Tells about gestures that nobody would look for. */
export function SwipeHint({ text, onDismiss }: { text: string; onDismiss: () => void }) {
  return (
    <Card color={tintedCard(rvTokens.infoText, 0.08)} dataKey="orders-swipe-hint">
      <div className={classes.row}>
        <Icon path={swipe} color={rvTokens.infoText} />
        <p>{text}</p>
      </div>
      <div className={classes.action}>
        <Button variant="text" onPressed={onDismiss} dataKey="orders-swipe-hint-ok">
          Anladım
        </Button>
      </div>
    </Card>
  );
}
