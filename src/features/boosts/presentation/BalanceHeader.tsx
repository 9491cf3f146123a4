/*
 * Shows the points balance as a card, which turns into one large button when there is somewhere to
 * go.
 */
import chevronRight from 'icon:chevron_right';
import star from 'icon:star-fill';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { PressableScale } from '~/ui/PressableScale';
import { Row } from '~/ui/Row';
import classes from './Boosts.module.css';

interface BalanceHeaderProps {
  balance: number;
  /** Leads to where points are earned. */
  onTap?: () => void;
}

/**
 * A single condition on onTap governs both the "Puan kazan" hint and the pressable wrapper, so the
 * hint never appears on a card that does nothing.
 */
export function BalanceHeader({ balance, onTap }: BalanceHeaderProps) {
  const card = (
    <Card padding={14}>
      <Row align="center" gap="4px 12px">
        <Icon path={star} size={32} color={SignalColor.orange} />
        <div>
          <Note faint>Puan bakiyeniz</Note>
          <p className={classes.points} data-key="boost-balance">
            {FormatUtils.count(balance)} puan
          </p>
        </div>
        {onTap && (
          <span className={classes.earn}>
            Puan kazan
            <Icon path={chevronRight} size={20} />
          </span>
        )}
      </Row>
    </Card>
  );
  // The bare card is returned without the wrapper, so for members without onTap there is no button
  // for a screen reader to announce.
  return onTap ? <PressableScale onTap={onTap}>{card}</PressableScale> : card;
}
