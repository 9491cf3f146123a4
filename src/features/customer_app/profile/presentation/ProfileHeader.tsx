/*
 * Heads the profile with the name, trades, rating and badges of a workshop. Nearly everything is
 * drawn from the business inside the detail; the availability pill alone comes from the detail
 * itself and is missing when there is no such text.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { RvPill } from '~/shared/widgets/RvPill';
import { PageTitle } from '~/ui/PageTitle';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { categoriesLine } from '../../directory/directoryTexts';
import { RatingLine } from '../../directory/presentation/RatingLine';
import { StatusBadges } from '../../directory/presentation/StatusBadges';
import { VerifiedName } from '../../directory/presentation/VerifiedName';
import classes from './BusinessProfile.module.css';

const MOST_TRADES = 4;

/** Who it is, how good, and whether somebody is there. */
export function ProfileHeader({ detail: { business, availability } }: { detail: DirectoryBusinessDetail }) {
  // With no categories the whole line is left out, so that no empty text stands between the name
  // and the rating.
  const { categories } = business;
  return (
    <header className={classes.header}>
      <PageTitle>
        <VerifiedName business={business} size={22} />
      </PageTitle>
      {categories.length > 0 && <Text color={rvTokens.textSecondary}>{categoriesLine(categories, MOST_TRADES)}</Text>}
      <RatingLine business={business} />
      <Row gap={6}>
        <StatusBadges business={business} />
        {availability && <RvPill label={availability} color={SignalColor.green} />}
      </Row>
    </header>
  );
}
