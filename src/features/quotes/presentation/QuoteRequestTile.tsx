/*
 * Draws one request as a tappable row for a list, with cover, title, vehicle and a line of pills.
 * The state is worked out from the summary and the current time, and together with the deadline it
 * settles which pills appear. Tapping the row leads to the request's own page. The caller says
 * through showsState whether the state needs a pill of its own.
 */
import allInclusive from 'icon:all_inclusive';
import directionsCar from 'icon:directions_car';
import photoLibrary from 'icon:photo_library';
import { useNow } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { path } from '~/core/utils/path';
import { QuoteRequestSummary } from '~/domain/entities/quote_center/QuoteRequestSummary';
import { isAhead } from '~/domain/entities/quote_center/resolveQuoteState';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { quoteTitleLine, quoteVehicleLine } from '../quoteLabels';
import { QuoteChannelPill } from './QuoteChannelPill';
import { QuoteCountdownPill } from './QuoteCountdownPill';
import { QuotePhotoImage } from './QuotePhotoImage';
import classes from './QuoteRequestTile.module.css';
import { QuoteStatePill } from './QuoteStatePill';

interface QuoteRequestTileProps {
  request: QuoteRequestSummary;
  /** Where requests of several states stand together. */
  showsState: boolean;
}

export function QuoteRequestTile({ request, showsState }: QuoteRequestTileProps) {
  const now = useNow();
  const router = useRouter();
  const { id, vehicle, plateMasked, photoCount, coverPhoto, openEnded } = request;
  const state = QuoteRequestSummary.businessState(request, now);
  // The workshop's own deadline goes first. The closing time for offers stands in when there is
  // none, and with neither of them no countdown is drawn.
  const deadline = request.myDeadlineAt ?? request.offersCloseAt;
  const isWaiting = state === 'fresh' || state === 'offered';
  // A dismissed request keeps its countdown where states are not shown, as in the list of new
  // requests. With showsState true, the same request loses it.
  const counts = isWaiting || (state === 'dismissed' && !showsState);
  // The countdown needs a deadline still ahead and a request that is not open-ended, while the
  // "Süre yok" pill needs an open-ended one, so the two never stand together. An open-ended
  // request that is neither fresh nor offered gets neither.
  return (
    <Card onTap={() => void router.push(path`/quote-requests/${id}`)} dataKey={`quote-row-${id}`}>
      <div className={classes.request}>
        <div className={classes.cover}>
          {coverPhoto ? <QuotePhotoImage requestId={id} photo={coverPhoto} preview /> : <Icon path={directionsCar} />}
        </div>
        <div className={classes.words}>
          <Text weight={800} maxLines={2}>
            {quoteTitleLine(request)}
          </Text>
          <Note maxLines={2}>{quoteVehicleLine(vehicle, plateMasked)}</Note>
          <div className={classes.pills}>
            <QuoteChannelPill request={request} />
            {showsState && <QuoteStatePill state={state} />}
            {deadline && isAhead(deadline, now) && !openEnded && counts && <QuoteCountdownPill deadline={deadline} />}
            {openEnded && isWaiting && <RvPill label="Süre yok" color={SignalColor.slate} icon={allInclusive} />}
            {photoCount > 0 && (
              <RvPill label={`${photoCount} fotoğraf`} color={SignalColor.slate} icon={photoLibrary} />
            )}
          </div>
        </div>
      </div>
    </Card>
  );
}
