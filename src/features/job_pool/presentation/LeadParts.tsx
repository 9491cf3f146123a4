/*
 * Lays out the page of one lead from top to bottom and gives its interactive sections the same
 * steps object.
 */
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { Parts } from '~/ui/Parts';
import { LeadContactCard } from './LeadContactCard';
import { LeadInfoCard } from './LeadInfoCard';
import { LeadPhotoStrip } from './LeadPhotoStrip';
import { LeadQuestions } from './LeadQuestions';
import { OffererSteps } from './OffererSteps';
import { PosterSteps } from './PosterSteps';
import { useLeadSteps } from './useLeadSteps';

export function LeadParts({ lead }: { lead: JobPoolLead }) {
  // One for the whole page: whatever is on its way, nothing else begins.
  const steps = useLeadSteps(lead);
  // The photo strip and the contact card depend on what the lead carries. The isOwn flag picks
  // either the poster's steps or the offerer's, never both, while info and questions are there for
  // both sides.
  return (
    <Parts>
      {lead.photos.length > 0 && <LeadPhotoStrip photos={lead.photos} />}
      <LeadInfoCard lead={lead} />
      {lead.contact && <LeadContactCard contact={lead.contact} />}
      {lead.isOwn ? <PosterSteps lead={lead} steps={steps} /> : <OffererSteps lead={lead} steps={steps} />}
      <LeadQuestions lead={lead} steps={steps} />
    </Parts>
  );
}
