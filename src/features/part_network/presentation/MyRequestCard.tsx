/*
 * Shows one of the workshop's own requests with its date and the replies to it, and lets a member
 * with the right to write close it while it is open. Closing goes through `useBoardChange`, which
 * shows the message that the repository's `close` resolves to. Each reply is drawn by `ReplyRow`.
 */
import { useContainer } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { partRequestsRepositoryProvider } from '~/data/providers/partRequestsRepositoryProvider';
import { PartRequest } from '~/domain/entities/PartRequest';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { useBoardChange } from '../useBoardChange';
import classes from './PartRequests.module.css';
import { ReplyRow } from './ReplyRow';

interface MyRequestCardProps {
  request: PartRequest;
  canWrite: boolean;
}

/** What the own workshop is looking for, and who has it. */
export function MyRequestCard({ request, canWrite }: MyRequestCardProps) {
  const { id, isOpen, createdAt, replies } = request;
  const container = useContainer();
  const { saving, change } = useBoardChange();
  // The promise is dropped on purpose, since the button learns of the progress through `saving`.
  const close = () => void change(() => container.read(partRequestsRepositoryProvider).close(id));

  // A closed request carries the pill for everybody, while an open one without `canWrite` shows
  // neither button nor pill.
  return (
    <Card padding={14} dataKey={`part-request-mine-${id}`}>
      <RvSplitWrap>
        <b className={classes.words}>{PartRequest.title(request)}</b>
        {isOpen && canWrite && (
          <Button variant="text" busy={saving} onPressed={close} dataKey={`part-request-close-${id}`}>
            Bulundu, kapat
          </Button>
        )}
        {!isOpen && <RvPill label="Kapalı" color={SignalColor.slate} />}
      </RvSplitWrap>
      <Note faint>{FormatUtils.date(createdAt)}</Note>
      {replies.length === 0 && <Note faint>Henüz yanıt yok.</Note>}
      {replies.map((reply) => (
        <ReplyRow key={reply.id} reply={reply} />
      ))}
    </Card>
  );
}
