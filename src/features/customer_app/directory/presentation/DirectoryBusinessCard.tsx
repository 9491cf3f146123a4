import place from 'icon:location_on';
import { memo } from 'react';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { profilePath } from '../directoryLinks';
import { categoriesLine, placeLine } from '../directoryTexts';
import classes from './DirectoryBusinessCard.module.css';
import { RatingLine } from './RatingLine';
import { Thumbnail } from './ShopPicture';
import { SponsoredLabel } from './SponsoredLabel';
import { StatusBadges } from './StatusBadges';
import { VerifiedName } from './VerifiedName';

interface DirectoryBusinessCardProps {
  business: DirectoryBusiness;
  /** Whether the place is paid for; as the workshop itself says when absent. */
  sponsored?: boolean;
  /** Among emergency services. */
  emergency?: boolean;
  distance?: string;
}

/** A workshop with a page of its own, in a list. Kept as it is while the list scrolls. */
export const DirectoryBusinessCard = memo(function DirectoryBusinessCard({
  business,
  sponsored = business.sponsored,
  emergency,
  distance,
}: DirectoryBusinessCardProps) {
  const router = useRouter();
  const { slug, categories, coverPhoto } = business;
  const where = placeLine(business, distance);
  return (
    <Card padding={12} onTap={() => void router.push(profilePath(slug))} dataKey={`directory-business-${slug}`}>
      <Row gap={12}>
        <Thumbnail photo={coverPhoto} side={76} />
        <div className={classes.text}>
          <div>
            {sponsored && <SponsoredLabel />}
            {/* The badge may take the last word to another line. */}
            <Text size={16} weight={700} maxLines={business.isVerified ? 3 : 2}>
              <VerifiedName business={business} size={18} />
            </Text>
            {categories.length > 0 && <Note>{categoriesLine(categories)}</Note>}
          </div>
          <RatingLine business={business} />
          {where && (
            <div className={classes.place}>
              <Icon path={place} size={16} color={rvTokens.textMuted} />
              <span>{where}</span>
            </div>
          )}
          <StatusBadges business={business} emergency={emergency} />
        </div>
      </Row>
    </Card>
  );
});
