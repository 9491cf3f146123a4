/*
 * Lays out the staff's board as one column for each stage, with a card for each vehicle. The
 * payload fixes the order of columns and cards, and nothing is sorted or filtered here. Each card
 * asks boardTimes for the words on how long the vehicle has been at its stage and when it is due,
 * both measured against the same now.
 */
import type { CSSProperties, ReactNode } from 'react';
import { AppInsets } from '~/core/theme/AppInsets';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import type { BoardCard, BoardFlag } from '~/domain/entities/BoardCard';
import type { BoardColumn, BoardPayload } from '~/domain/entities/BoardPayload';
import { Card } from '~/ui/Card';
import { OneByOne } from '~/ui/OneByOne';
import { Text } from '~/ui/Text';
import { stageDuration, workshopEta } from '../boardTimes';
import classes from './WorkshopView.module.css';

/**
 * Typed by BoardFlag, so a flag added there does not compile until it has a text here.
 */
const FLAGS: Readonly<Record<BoardFlag, string>> = {
  approval_pending: 'Onay bekleniyor',
  parts_pending: 'Parça bekleniyor',
};

interface WorkshopViewProps {
  payload: BoardPayload;
  now: Temporal.Instant;
  notices: ReactNode;
}

/** For the staff: which vehicle is at which stage, and what it waits for. */
export function WorkshopView({ payload: { columns, overflow }, now, notices }: WorkshopViewProps) {
  // The page's insets go to the stylesheet as a custom property. React's style type does not know
  // such names, hence the cast.
  return (
    <div className={classes.view} style={{ '--insets': AppInsets.page() } as CSSProperties} data-key="board-workshop">
      {notices}
      <div className={classes.columns}>
        <OneByOne>
          {columns.map((column, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a stage is known by its place
            <Column key={i} column={column} now={now} />
          ))}
        </OneByOne>
      </div>
      {overflow > 0 && <p className={classes.overflow}>{overflow} araç daha panoya sığmadı.</p>}
    </div>
  );
}

/**
 * The number beside the label counts the cards in this column. Vehicles that did not fit are told
 * only as one total below all the columns.
 */
function Column({ column: { label, cards }, now }: { column: BoardColumn; now: Temporal.Instant }) {
  // An empty stage keeps its column and shows a dash, so the stages hold their places.
  return (
    <section className={classes.column}>
      <h2 className={classes.label}>
        {label} <span className={classes.count}>{cards.length}</span>
      </h2>
      {cards.length === 0 && <Text color={rvTokens.textSecondary}>—</Text>}
      {cards.map((card, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two orders for one vehicle apart
        <CardTile key={i} card={card} now={now} />
      ))}
    </section>
  );
}

function CardTile({ card, now }: { card: BoardCard; now: Temporal.Instant }) {
  // Only a missing plate gets a dash; the other missing details leave out their line.
  const { plate = '—', vehicle, late, flags, parking } = card;
  // Undefined when the beginning of the stage is unknown; the card then has no such line.
  const duration = stageDuration(card, now);
  // Carries its own late, which is false on the promised day if no hour was promised. The line's
  // weight and colour follow that one, the border the card's late.
  const eta = workshopEta(card, now);
  // Flags come first, then the parking place: parts_pending with parking "B2" gives "Parça
  // bekleniyor" and "Park: B2". The texts double as keys, so they have to differ within a card.
  const chips = [...flags.map((flag) => FLAGS[flag]), ...(parking ? [`Park: ${parking}`] : [])];
  return (
    <Card padding={12} borderColor={late ? SignalColor.red : undefined}>
      <p className={classes.plate}>{plate}</p>
      {vehicle && <Text color={rvTokens.textSecondary}>{vehicle}</Text>}
      {duration && <p>{duration}</p>}
      {eta && (
        <Text weight={eta.late ? 800 : 500} color={eta.late ? accentText(SignalColor.red) : undefined}>
          {eta.text}
        </Text>
      )}
      {chips.length > 0 && (
        <ul className={classes.chips}>
          {chips.map((chip) => (
            <li key={chip} className={classes.chip}>
              {chip}
            </li>
          ))}
        </ul>
      )}
    </Card>
  );
}
