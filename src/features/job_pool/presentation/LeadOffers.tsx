/*
 * Lists the offers on a lead, lets the poster sort them and passes the chosen one on. The order is
 * local state and affects the display alone. A choice goes through take from the shared steps,
 * which hands over the pool that selectSeenOffer works with.
 */
import { useState } from 'react';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Chip } from '~/ui/Chip';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { type OfferOrder, offerOrders, sortedOffers } from '../offerOrders';
import { selectSeenOffer } from '../selectSeenOffer';
import classes from './JobPool.module.css';
import { JobPoolTrustBadges } from './JobPoolTrustBadges';
import type { LeadSteps } from './useLeadSteps';

/**
 * Object.entries types its keys as plain strings, so the cast restores OfferOrder for setOrder.
 * The chips appear in the order in which offerOrders declares its entries.
 */
const ORDERS = Object.entries(offerOrders) as [OfferOrder, { label: string }][];

interface LeadOffersProps {
  lead: JobPoolLead;
  steps: LeadSteps;
}

/** The offers that the poster can choose from. */
export function LeadOffers({ lead: { id, offers }, steps: { enabled, take } }: LeadOffersProps) {
  const [order, setOrder] = useState<OfferOrder>('newest');
  // Sorted again on each render, so both a changed list and a tapped chip take effect at once.
  const sorted = sortedOffers(offers, order);
  // The chips need at least two offers, as there is nothing to sort before that. Selecting passes
  // on the whole offer as it was rendered, not just its id, so selectSeenOffer knows which terms
  // were on the screen.
  return (
    <>
      {sorted.length > 1 && (
        <Row align="center" gap="0 8px">
          <Note>Sırala:</Note>
          {ORDERS.map(([key, { label }]) => (
            <Chip
              key={key}
              label={label}
              selected={key === order}
              onTap={() => setOrder(key)}
              dataKey={`pool-offer-sort-${key}`}
            />
          ))}
        </Row>
      )}
      {sorted.map((offer) => (
        <OfferCard
          key={offer.id}
          offer={offer}
          enabled={enabled}
          onSelected={() => take((pool) => selectSeenOffer(pool, id, offer))}
        />
      ))}
    </>
  );
}

interface OfferCardProps {
  offer: JobPoolOffer;
  enabled: boolean;
  onSelected: () => void;
}

function OfferCard({ offer, enabled, onSelected }: OfferCardProps) {
  const { id, businessName, price, estimatedDays, message, businessAvailability, businessVerification } = offer;
  // Comparing with undefined keeps a price of 0, which a plain truth test would drop. An offer
  // without a price but with 3 days gives false, '3 gün' and the message, and joined receives the
  // false as it is.
  const terms = [
    price !== undefined && FormatUtils.tl(price),
    estimatedDays !== undefined && `${estimatedDays} gün`,
    message,
  ];
  const subtitle = (
    <>
      {joined(terms, ' • ')}
      <JobPoolTrustBadges verification={businessVerification} availability={businessAvailability} compact />
    </>
  );
  return (
    <Card>
      <div className={classes.entry} data-key={`pool-select-${id}`}>
        <ListTile title={businessName ?? 'Teklif'} subtitle={subtitle} />
        <div className={classes.buttons}>
          <Button enabled={enabled} onPressed={onSelected}>
            Seç
          </Button>
        </div>
      </div>
    </Card>
  );
}
