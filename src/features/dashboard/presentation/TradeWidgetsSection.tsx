/*
 * Draws the trade widgets of the dashboard through a table that gives each known type a component
 * and a test for data. `TradeWidgetsSection` drops unknown types, splits the rest by that test,
 * gives each filled widget a card and names the empty ones in a closing line. Tests and components
 * read the widget's data through the same three functions, so they agree on what it holds.
 */
import hourglass from 'icon:hourglass';
import { useWatch } from '~/core/container';
import { clamp } from '~/core/utils/clamp';
import { TradeDashboardWidget } from '~/domain/entities/TradeDashboardWidget';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ProgressBar } from '~/ui/ProgressBar';
import { tradeDashboardWidgetsProvider } from '../tradeDashboardWidgetsProvider';
import headings from './Heading.module.css';
import classes from './TradeWidgetsSection.module.css';

/**
 * Called without their object from here on, so none of them may depend on `this`.
 */
const { value, total, buckets } = TradeDashboardWidget;

/**
 * Zero and a missing value both count as no data, while a negative number such as -3 is shown.
 */
const hasValue = (widget: TradeDashboardWidget) => Boolean(value(widget));

/** How each type is drawn, and when it has something to show. */
const TYPES = new Map([
  ['counter', { draw: Counter, isFilled: hasValue }],
  ['capacity', { draw: Capacity, isFilled: hasValue }],
  [
    'distribution',
    {
      draw: Distribution,
      // One count other than zero is enough, and the zero ones are then listed beside it. A widget
      // without buckets is empty.
      isFilled: (widget: TradeDashboardWidget) => buckets(widget).some(({ count }) => count !== 0),
    },
  ],
]);

/** Figures that the server chose for the workshop's trade. Those without data share one line. */
export function TradeWidgetsSection() {
  // Without a value yet, the list is empty and the section stays away.
  const { value: all = [] } = useWatch(tradeDashboardWidgetsProvider);
  // Has to come first: the lookups below use `!` and would fail on a type that is not in the
  // table.
  const known = all.filter(({ type }) => TYPES.has(type));
  if (known.length === 0) return null;
  const filled = known.filter((widget) => TYPES.get(widget.type)!.isFilled(widget));
  // `includes` compares by identity, which works because `filled` holds the very objects of
  // `known`.
  const empty = known.filter((widget) => !filled.includes(widget)).map(({ title }) => title);
  return (
    <>
      <h2 className={headings.heading}>Meslek Panosu</h2>
      {filled.map((widget) => {
        // Renamed with a capital, since JSX takes a lower-case tag for an HTML element.
        const { draw: Content } = TYPES.get(widget.type)!;
        return (
          <Card key={widget.code} padding={14} dataKey={`trade-widget-${widget.code}`}>
            <Content {...widget} />
          </Card>
        );
      })}
      {empty.length > 0 && (
        <p className={classes.empty} data-key="trade-widgets-empty">
          <Icon path={hourglass} size={16} />
          <span>{filled.length > 0 ? `Henüz veri yok: ${empty.join(', ')}` : 'Henüz veri yok'}</span>
        </p>
      )}
    </>
  );
}

function Counter(widget: TradeDashboardWidget) {
  return (
    <div className={classes.row}>
      <b>{widget.title}</b>
      <span className={classes.counter}>{value(widget)}</span>
    </div>
  );
}

function Capacity(widget: TradeDashboardWidget) {
  // Only widgets that passed `hasValue` are drawn, so there is a number here.
  const taken = value(widget)!;
  const room = total(widget);
  // 5 of 4 gives 1.25 and is held at 1, and a negative value is held at 0. `|| 1` avoids dividing
  // by a total that is zero or missing; the bar is left out for those anyway.
  const share = clamp(taken / (room || 1), 0, 1);
  return (
    <>
      <div className={classes.row}>
        <b>{widget.title}</b>
        <span className={classes.capacity}>{room === undefined ? taken : `${taken} / ${room}`}</span>
      </div>
      {room !== undefined && room > 0 && (
        <div className={classes.bar}>
          <ProgressBar value={share} label={widget.title} />
        </div>
      )}
    </>
  );
}

function Distribution(widget: TradeDashboardWidget) {
  return (
    <>
      <b>{widget.title}</b>
      <ul className={classes.buckets}>
        {buckets(widget).map(({ label, count }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two of them may have one name
          <li key={i} className={classes.row}>
            <span>{label}</span>
            <b>{count}</b>
          </li>
        ))}
      </ul>
    </>
  );
}
