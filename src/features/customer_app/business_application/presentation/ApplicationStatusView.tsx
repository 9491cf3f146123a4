import type { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import type { ApplicationDraft } from '../ApplicationDraft';
import { ApprovedView } from './ApprovedView';
import { ReplyBox } from './ReplyBox';
import { ReviewTimeline } from './ReviewTimeline';

interface ApplicationStatusViewProps {
  application: BusinessApplicationState;
  draft: ApplicationDraft;
}

/** How far an application has come that was sent. */
export function ApplicationStatusView({ application, draft }: ApplicationStatusViewProps) {
  if (application.status === 'approved') return <ApprovedView application={application} />;
  return (
    <>
      <ReviewTimeline application={application} />
      {application.status === 'infoRequested' && <ReplyBox question={application.message} draft={draft} />}
    </>
  );
}
