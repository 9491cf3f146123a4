import starOutline from 'icon:star';
import star from 'icon:star-fill';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { ShowcaseCardData } from '~/domain/entities/ShowcasePreview';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { InitialsPlate } from './InitialsPlate';
import classes from './ShowcaseCard.module.css';
import { ShowcaseImage } from './ShowcaseImage';
import { SponsoredChip } from './SponsoredChip';

interface ShowcaseCardPreviewProps {
  card: ShowcaseCardData;
  /** Stands below the card. */
  note: string | undefined;
}

/** The workshop as customers see it on their home page while it is advertised. */
export function ShowcaseCardPreview({ card, note }: ShowcaseCardPreviewProps) {
  // An empty or absent text leaves out the whole place line, so the rating moves up directly under
  // the name.
  const place = ShowcaseCardData.locationText(card);
  return (
    <section className={classes.preview} data-key="showcase-card-preview">
      <h3 className={classes.heading}>Ana sayfada böyle görünür</h3>
      <div className={classes.card}>
        <div className={classes.picture}>
          <ShowcaseImage address={card.coverThumb ?? card.coverUrl}>
            <InitialsPlate name={card.name} />
          </ShowcaseImage>
          <SponsoredChip label="Sponsorlu · Reklam" />
        </div>
        <div className={classes.words}>
          <Text size={15} weight={800} maxLines={2}>
            {card.name}
          </Text>
          {place && <Note>{place}</Note>}
          <RatingLine card={card} />
        </div>
      </div>
      {note && <Note dataKey="showcase-rotation-note">{note}</Note>}
    </section>
  );
}

function RatingLine({ card: { ratingAvg, ratingCount, ratingNote } }: { card: ShowcaseCardData }) {
  // Tested against undefined and not for truth, so an average of 0 would still count as rated.
  // With an average and 12 reviews the star is filled and amber and the text ends in "12 yorum";
  // without one the star is a muted outline, and `ratingNote` or else "Henüz yorum yok" stands
  // beside it.
  const isRated = ratingAvg !== undefined;
  return (
    <Row wrap={false} align="center" gap={4}>
      <Icon path={isRated ? star : starOutline} size={16} color={isRated ? SignalColor.amber : rvTokens.textMuted} />
      <Note maxLines={2}>
        {isRated ? `${FormatUtils.oneDecimal(ratingAvg)} · ${ratingCount} yorum` : (ratingNote ?? 'Henüz yorum yok')}
      </Note>
    </Row>
  );
}
