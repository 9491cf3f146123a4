/*
 * Shows a business state as a pill, with the label taken from the enum and the colour from a small
 * table.
 */
import { SignalColor } from '~/core/theme/SignalColor';
import { QuoteBusinessState } from '~/domain/enums/QuoteBusinessState';
import { RvPill } from '~/shared/widgets/RvPill';

/**
 * A state without an entry here falls back to slate in the pill, so a new state renders even
 * before it has a colour.
 */
const COLORS: { readonly [state in QuoteBusinessState]?: SignalColor } = {
  fresh: SignalColor.blue,
  offered: SignalColor.amber,
  won: SignalColor.green,
};

interface QuoteStatePillProps {
  state: QuoteBusinessState;
  dataKey?: string;
}

export function QuoteStatePill({ state, dataKey }: QuoteStatePillProps) {
  return (
    <RvPill label={QuoteBusinessState[state].label} color={COLORS[state] ?? SignalColor.slate} dataKey={dataKey} />
  );
}
