/*
 * Draws a compact, tappable card that leads to the workshop's profile. Trades and place are left
 * out when there is nothing to say, so cards differ in content, while the picture keeps a fixed
 * height of 120. The badges are asked for in their emergency form, which tells whether help comes
 * now instead of whether the shop is open.
 */
import { useRouter } from '~/core/router';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { profilePath } from '../directoryLinks';
import { categoriesLine, placeLine } from '../directoryTexts';
import { RatingLine } from './RatingLine';
import { ShopPicture } from './ShopPicture';
import { SponsoredLabel } from './SponsoredLabel';
import { StatusBadges } from './StatusBadges';
import classes from './StripCard.module.css';

/** An emergency service in a row that scrolls sideways. */
export function DirectoryStripCard({ business, sponsored }: { business: DirectoryBusiness; sponsored: boolean }) {
  const router = useRouter();
  const { slug, name, categories, coverPhoto } = business;
  // Worked out before the markup because it is both the condition and the text: an empty line
  // draws no note.
  const place = placeLine(business);
  return (
    <Card onTap={() => void router.push(profilePath(slug))}>
      <ShopPicture photo={coverPhoto} iconSize={40} style={{ height: 120 }} />
      <div className={classes.text}>
        {sponsored && <SponsoredLabel />}
        <Text size={16} weight={700} maxLines={2}>
          {name}
        </Text>
        {categories.length > 0 && <Note>{categoriesLine(categories)}</Note>}
        {place && <Note maxLines={2}>{place}</Note>}
        <div className={classes.last}>
          <RatingLine business={business} />
          <StatusBadges business={business} emergency />
        </div>
      </div>
    </Card>
  );
}
