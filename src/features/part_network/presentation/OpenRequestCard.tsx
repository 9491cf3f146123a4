/*
 * Shows a request of another workshop and lets the member answer that the part is there. The
 * button opens `ReplyDialog`, the note from it goes to the repository's `reply`, and
 * `useBoardChange` runs that write and shows the message it resolves to. Whether the card offers
 * the button depends on `replied` and `canWrite`, both of which come from outside.
 */
import check from 'icon:check';
import inventory from 'icon:inventory_2';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { partRequestsRepositoryProvider } from '~/data/providers/partRequestsRepositoryProvider';
import { PartRequest, PartRequestBusiness } from '~/domain/entities/PartRequest';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { useBoardChange } from '../useBoardChange';
import classes from './PartRequests.module.css';
import { ReplyDialog } from './ReplyDialog';

interface OpenRequestCardProps {
  request: PartRequest;
  canWrite: boolean;
}

/** What another workshop is looking for. */
export function OpenRequestCard({ request, canWrite }: OpenRequestCardProps) {
  const { id, business, createdAt, note, replied } = request;
  const { container, router } = useAppContext();
  const { saving, change } = useBoardChange();

  // The `note` in the callback is the one typed in the dialog and hides the `note` of the request,
  // which is what the other workshop wrote. Mixing them up would send that workshop its own words.
  const reply = () =>
    void router.show<string>(<ReplyDialog />, (note) =>
      change(() => container.read(partRequestsRepositoryProvider).reply(id, note)),
    );

  // `replied` comes first: an answered request shows the pill even to a member who can't write,
  // and no longer offers the button. Without an answer and without `canWrite` there is neither.
  return (
    <Card padding={14} dataKey={`part-request-open-${id}`}>
      <div className={classes.words}>
        <b>{PartRequest.title(request)}</b>
        <Note faint>{`${PartRequestBusiness.place(business)} · ${FormatUtils.date(createdAt)}`}</Note>
        {note && <p>{note}</p>}
      </div>
      {replied && (
        <div className={classes.action}>
          <RvPill icon={check} label="“Bende var” dediniz" color={SignalColor.green} />
        </div>
      )}
      {!replied && canWrite && (
        <div className={classes.action}>
          <Button
            variant="outlined"
            icon={inventory}
            busy={saving}
            onPressed={reply}
            dataKey={`part-request-reply-${id}`}
          >
            Bende var
          </Button>
        </div>
      )}
    </Card>
  );
}
