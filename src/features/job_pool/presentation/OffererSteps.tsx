/*
 * Shows a workshop that did not post the lead what it can do next: make an offer, revise it,
 * confirm the job, start it and complete it. The status of the lead and the state of the
 * workshop's own offer together decide which steps appear. Each pool call made here goes through
 * the shared take, and enabled governs the controls.
 */
import chevronRight from 'icon:chevron_right';
import flag from 'icon:flag';
import requestQuote from 'icon:request_quote';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { CompletionStep } from './CompletionStep';
import classes from './JobPool.module.css';
import { MyOfferTile } from './MyOfferTile';
import { useLeadOfferForm } from './useLeadOfferForm';
import type { LeadSteps } from './useLeadSteps';
import { useReport } from './useReport';

interface OffererStepsProps {
  lead: JobPoolLead;
  steps: LeadSteps;
}

/** What a workshop can do that wants the job, or has it. */
export function OffererSteps({ lead, steps }: OffererStepsProps) {
  const { id, status, myOffer, myOfferSelected } = lead;
  const { enabled, take } = steps;
  // The same form serves a first offer and a revision, so both entry points below share this
  // callback.
  const openOfferForm = useLeadOfferForm(lead, steps);
  const report = useReport(useAppContext(), id);
  // Looks at the offer and not at the lead, so CompletionStep stays in place when the lead moves
  // on from accepted while the offer keeps that status.
  const hasJob = myOffer?.status === 'accepted';
  // Confirming needs a reserved lead and the workshop's own offer as the selected one, so other
  // offerers see no button while the choice is pending. Starting needs both lead and offer to be
  // accepted. The report button has no such condition and appears in every status.
  return (
    <div className={classes.steps}>
      {JobPoolLead.isOpen(lead) && !myOffer && (
        <Card>
          <ListTile
            icon={requestQuote}
            title="Teklif Ver"
            subtitle={'Sabit / başlangıç / aralık fiyat ya da "yerinde görürüm"'}
            trailing={<Icon path={chevronRight} />}
            enabled={enabled}
            onTap={openOfferForm}
            dataKey="pool-offer-open"
          />
        </Card>
      )}
      {myOffer && <MyOfferCard offer={myOffer} enabled={enabled} onRevise={openOfferForm} />}
      {status === 'reserved' && myOffer && myOfferSelected && (
        <Button
          wide
          enabled={enabled}
          onPressed={() => take((pool) => pool.confirmOffer(id, myOffer.id))}
          dataKey="pool-confirm-offer"
        >
          İşi Kabul Et
        </Button>
      )}
      {status === 'accepted' && hasJob && (
        <Button wide enabled={enabled} onPressed={() => take((pool) => pool.start(id))} dataKey="pool-start">
          İşe Başla
        </Button>
      )}
      {hasJob && <CompletionStep lead={lead} steps={steps} />}
      <Button
        variant="text"
        icon={flag}
        color={SignalColor.red}
        enabled={enabled}
        onPressed={report}
        dataKey="pool-report"
      >
        Bu ilanı şikayet et
      </Button>
    </div>
  );
}

interface MyOfferCardProps {
  offer: JobPoolOffer;
  enabled: boolean;
  onRevise: () => void;
}

/**
 * Wraps the offer's tile and adds the revise button only while the offer is active. An offer that
 * is no longer active stays readable, but cannot be reopened from here.
 */
function MyOfferCard({ offer, enabled, onRevise }: MyOfferCardProps) {
  return (
    <Card>
      <div className={classes.entry} data-key="pool-my-offer">
        <MyOfferTile offer={offer} />
        {JobPoolOffer.isActive(offer) && (
          <div className={classes.buttons}>
            <Button variant="text" enabled={enabled} onPressed={onRevise} dataKey="pool-offer-revise">
              Revize
            </Button>
          </div>
        )}
      </div>
    </Card>
  );
}
