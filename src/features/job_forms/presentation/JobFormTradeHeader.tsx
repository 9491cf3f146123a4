import type { TradeVisual } from '~/shared/tradeVisuals';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import classes from './JobFormTradeHeader.module.css';

interface JobFormTradeHeaderProps {
  visual: TradeVisual;
  title: string;
}

export function JobFormTradeHeader({ visual: { asset, label }, title }: JobFormTradeHeaderProps) {
  return (
    <div className={classes.header} data-key="job-form-trade-header">
      <img className={classes.picture} src={asset} alt="" />
      <div>
        <Text size={16} weight={800}>
          {title}
        </Text>
        <Note>{label} · görsel temsili</Note>
      </div>
    </div>
  );
}
