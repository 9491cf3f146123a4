import type { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import type { ApplicationReply } from '../ApplicationReply';
import { ApprovedView } from './ApprovedView';
import { ReplyBox } from './ReplyBox';
import { ReviewTimeline } from './ReviewTimeline';

interface ApplicationStatusViewProps {
  application: BusinessApplicationState;
  /** To what the review team has asked. */
  reply?: ApplicationReply;
}

/** How far an application has come that was sent. */
export function ApplicationStatusView({ application, reply }: ApplicationStatusViewProps) {
  if (application.status === 'approved') return <ApprovedView application={application} />;
  return (
    <>
      <ReviewTimeline application={application} />
      {application.status === 'infoRequested' && reply && <ReplyBox question={application.message} reply={reply} />}
    </>
  );
}
