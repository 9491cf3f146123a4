/*
 * Draws a sample of where a package's ad would appear, over a backdrop of the same picture. The
 * package's boost type gives the kind, and the kind then chooses the image, the wording, the
 * mockup and whether a timeline follows. City, district and cover come from the showcase preview
 * and the trade from the first category of the business; the drawing also works while these are
 * absent.
 */
import { useWatch } from '~/core/container';
import { BoostPackage } from '~/domain/entities/BoostPackage';
import { ShowcaseCardData } from '~/domain/entities/ShowcasePreview';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Note } from '~/ui/Note';
import {
  type AdMockImage,
  type AdVisualKind,
  adListRows,
  adListScopeText,
  adMockImage,
  adMockTrade,
  adSearchText,
  adVisualKindOf,
  adVisualLabel,
  isTimedAd,
  type Place,
} from '../adPlacements';
import { adTimelineOf } from '../adTimeline';
import { showcasePreviewProvider } from '../showcasePreviewProvider';
import { AdPicture } from './AdPicture';
import { AdTimelineStrip } from './AdTimelineStrip';
import classes from './AdVisual.module.css';
import { AppointmentMockup } from './AppointmentMockup';
import { BadgeMockup } from './BadgeMockup';
import { HomeMiniMapMockup } from './HomeMiniMapMockup';
import { ListMockup } from './ListMockup';

interface AdVisualProps {
  offered: BoostPackage;
  /** How long the ad would run. */
  weeks?: number;
}

/** Shows where customers would see an ad, and for how long. */
export function AdVisual({ offered, weeks = 1 }: AdVisualProps) {
  const tradeKey = useWatch(currentBusinessProvider, (business) => business?.categories[0]);
  const card = useWatch(showcasePreviewProvider, ({ value }) => value?.card);
  const kind = adVisualKindOf(offered.boostType);
  // Stands below both useWatch calls because hooks must run in the same order on each render. A
  // boost type without a kind draws nothing at all.
  if (!kind) return null;
  // Missing names become empty strings, so the text helpers get strings in both fields whether or
  // not the preview has loaded.
  const place = { city: card?.city?.trim() ?? '', district: card?.district?.trim() ?? '' };
  // The small cover is preferred and the full one steps in when it is null or undefined.
  const image = adMockImage(kind, card?.coverThumb ?? card?.coverUrl, tradeKey);
  // Decides whether the "temsili" label may go. That takes a photo and one of these two kinds: a
  // home mockup keeps the label even with a photo, and a badge without one keeps it too.
  const isOwnPhoto = image.photo !== undefined && (kind === 'badge' || kind === 'appointment');
  return (
    <div className={classes.visual} data-key={`ad-visual-${offered.code}`}>
      <div className={classes.stage} data-key="ad-visual-stage">
        <div className={classes.backdrop}>
          <AdPicture {...image} />
        </div>
        <div className={classes.drawing} role="img" aria-label={adVisualLabel(kind)}>
          <Mockup kind={kind} place={place} image={image} tradeKey={tradeKey} />
        </div>
        {!isOwnPhoto && (
          <span className={classes.note} data-key="ad-visual-ai-note">
            temsili
          </span>
        )}
      </div>
      <Note align="center">Örnek görünüm · {adListScopeText(kind, place)}</Note>
      {isTimedAd(kind) && <AdTimelineStrip timeline={timelineOf(offered, weeks)} />}
    </div>
  );
}

interface MockupProps {
  kind: AdVisualKind;
  place: Place;
  image: AdMockImage;
  tradeKey: string | undefined;
}

/**
 * Each pair of kinds shares a mockup and differs only in what is passed to it. There is no
 * default, so a kind added to the union without a case here would return undefined.
 */
function Mockup({ kind, place, image, tradeKey }: MockupProps) {
  const trade = adMockTrade(kind, tradeKey);
  switch (kind) {
    case 'homeFeatured':
    case 'homeCampaign':
      return <HomeMiniMapMockup isCampaign={kind === 'homeCampaign'} trade={trade} image={image} />;
    case 'listDistrict':
    case 'listCategory':
      return <ListMockup search={adSearchText(kind, place, trade)} rows={adListRows(kind, place, tradeKey)} />;
    case 'badge':
      return <BadgeMockup trade={trade} image={image} location={ShowcaseCardData.locationText(place)} />;
    case 'appointment':
      return <AppointmentMockup trade={trade} image={image} />;
  }
}

function timelineOf(offered: BoostPackage, weeks: number) {
  // A single week is never looked up and so has no discount. For weeks = 4 the last option with
  // weeks 4 counts: if its weekDiscountPercent is 10, the timeline gets 4 and 10. If no option
  // matches, it gets 4 and 0.
  const option = weeks > 1 ? offered.weekOptions.findLast((choice) => choice.weeks === weeks) : undefined;
  return adTimelineOf(BoostPackage.durationText(offered), weeks, option?.weekDiscountPercent ?? 0);
}
