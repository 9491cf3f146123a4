import verified from 'icon:verified-fill';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { RvPill } from '~/shared/widgets/RvPill';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import { categoriesLine } from '../../directory/directoryTexts';
import { RatingLine } from '../../directory/presentation/RatingLine';
import { StatusBadges } from '../../directory/presentation/StatusBadges';
import classes from './BusinessProfile.module.css';

const MOST_TRADES = 4;

/** Who it is, how good, and whether somebody is there. */
export function ProfileHeader({ detail: { business, availability } }: { detail: DirectoryBusinessDetail }) {
  const { name, isVerified, categories } = business;
  return (
    <header className={classes.header}>
      <div className={classes.name}>
        <h1>{name}</h1>
        {isVerified && <Icon path={verified} size={22} color={rvTokens.infoText} label="Doğrulanmış işletme" />}
      </div>
      {categories.length > 0 && <Text color={rvTokens.textSecondary}>{categoriesLine(categories, MOST_TRADES)}</Text>}
      <RatingLine business={business} />
      <div className={classes.badges}>
        <StatusBadges business={business} />
        {availability && <RvPill label={availability} color={SignalColor.green} />}
      </div>
    </header>
  );
}
