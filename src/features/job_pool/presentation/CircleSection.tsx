/*
 * Draws one titled list of partners, with a card for each that opens the partner's metrics when
 * tapped and carries up to two buttons. What a button does comes from outside as a PartnerAction;
 * the card adds the pool and the id of its own partner when it is pressed. The list is not touched
 * after a press, so a partner moves to another section only when the caller passes new partners.
 */
import { useContainer } from '~/core/container';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { joined } from '~/core/utils/joined';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import type { JobPoolCircleEntry } from '~/domain/entities/JobPoolCircleEntry';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import classes from './JobPool.module.css';
import { JobPoolPartnerMetricsSheet } from './JobPoolPartnerMetricsSheet';

/**
 * Gets the pool as an argument so that it can be a plain constant outside any component, where no
 * container can be read.
 */
export interface PartnerAction {
  readonly label: string;
  readonly run: (pool: JobPoolRepository, businessId: string) => Promise<unknown>;
}

/**
 * With neither of them the card shows no button but can still be tapped for the metrics.
 */
interface PartnerActions {
  action?: PartnerAction;
  otherAction?: PartnerAction;
}

interface CircleSectionProps extends PartnerActions {
  title: string;
  subtitle?: string;
  partners: readonly JobPoolCircleEntry[];
  /** Stands there while there are no partners. */
  none: string;
}

/**
 * The rest of the props goes on to each card as it is, so a field added to PartnerActions reaches
 * PartnerCard without a change here. Any other new prop has to be taken out by name, or it lands
 * on the cards too.
 */
export function CircleSection({ title, subtitle, partners, none, ...actions }: CircleSectionProps) {
  return (
    <section className={classes.section}>
      <Text heading weight={800}>
        {title}
      </Text>
      {subtitle && <Note>{subtitle}</Note>}
      {partners.length === 0 && <p className={classes.none}>{none}</p>}
      {partners.map((partner) => (
        <PartnerCard key={partner.businessId} partner={partner} {...actions} />
      ))}
    </section>
  );
}

function PartnerCard({ partner, action, otherAction }: PartnerActions & { partner: JobPoolCircleEntry }) {
  const context = useAppContext();
  const pool = useContainer().read(jobPoolRepositoryProvider);
  // One for each partner: who adds one may at once go on to the next.
  const { save } = useSave();
  const { businessId, name, tradeLabel, district, completedTogether } = partner;
  // A failed call is put into words by errorText; the promise is dropped on purpose, as save deals
  // with the outcome. The action is passed in, so both buttons share the one save of their card.
  const run = (chosen: PartnerAction) => void save(() => chosen.run(pool, businessId), { failed: errorText });
  const showMetrics = () => void showAppSheet(context, <JobPoolPartnerMetricsSheet businessId={businessId} />);
  return (
    <Card>
      <div className={classes.entry} data-key={`pool-circle-${businessId}`}>
        <ListTile
          title={name}
          subtitle={joined([tradeLabel, district, `${completedTogether} ortak iş`], ' • ')}
          onTap={showMetrics}
        />
        <div className={classes.buttons}>
          {otherAction && (
            <Button variant="text" onPressed={() => run(otherAction)}>
              {otherAction.label}
            </Button>
          )}
          {action && (
            <Button variant="text" onPressed={() => run(action)} dataKey={`pool-circle-action-${businessId}`}>
              {action.label}
            </Button>
          )}
        </div>
      </div>
    </Card>
  );
}
