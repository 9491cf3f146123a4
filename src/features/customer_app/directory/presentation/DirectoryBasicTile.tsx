import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { Card } from '~/ui/Card';
import { Text } from '~/ui/Text';
import { profilePath } from '../directoryLinks';
import { basicLine } from '../directoryTexts';
import classes from './DirectoryBusinessCard.module.css';
import { OpenBadge } from './OpenBadge';
import { Thumbnail } from './ShopPicture';

interface DirectoryBasicTileProps {
  business: DirectoryBusiness;
  distance?: string;
}

/** A workshop of which little is known, in a list. */
export function DirectoryBasicTile({ business, distance }: DirectoryBasicTileProps) {
  const router = useRouter();
  const { slug, name, coverPhoto } = business;
  const line = basicLine(business, distance);
  return (
    <Card padding={12} onTap={() => void router.push(profilePath(slug))} dataKey={`directory-basic-${slug}`}>
      <div className={classes.row}>
        <Thumbnail photo={coverPhoto} side={60} />
        <div className={classes.text}>
          <div>
            <Text weight={700}>{name}</Text>
            {line && (
              <Text size={13} color={rvTokens.textSecondary}>
                {line}
              </Text>
            )}
          </div>
          <div>
            <OpenBadge business={business} />
          </div>
        </div>
      </div>
    </Card>
  );
}
