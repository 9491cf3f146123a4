import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { jobPoolLeadDetailProvider } from '../jobPoolProviders';
import { LeadParts } from './LeadParts';

/** A job that a workshop passes on: what it is, who wants it, and what comes next. */
export function JobPoolLeadDetailScreen({ leadId }: { leadId: string }) {
  return (
    <LoadedPage title="İlan Detayı" source={jobPoolLeadDetailProvider(leadId)} failedTitle="İlan yüklenemedi">
      {(lead) => <LeadParts lead={lead} />}
    </LoadedPage>
  );
}
