/*
 * Shows a workshop with sparse data as a compact tile: a small picture, the name, one line of
 * facts and the open badge. Tapping it leads to the same profile address as the full card does.
 */
import { useRouter } from '~/core/router';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { profilePath } from '../directoryLinks';
import { basicLine } from '../directoryTexts';
import classes from './DirectoryBusinessCard.module.css';
import { OpenBadge } from './OpenBadge';
import { Thumbnail } from './ShopPicture';

interface DirectoryBasicTileProps {
  business: DirectoryBusiness;
  /**
   * A finished label such as "850 m", put at the end of the line of facts.
   */
  distance?: string;
}

/** A workshop of which little is known, in a list. */
export function DirectoryBasicTile({ business, distance }: DirectoryBasicTileProps) {
  const router = useRouter();
  const { slug, name, coverPhoto } = business;
  // Can be empty when trades, place and distance are all absent; the note is then left out.
  const line = basicLine(business, distance);
  return (
    <Card padding={12} onTap={() => void router.push(profilePath(slug))} dataKey={`directory-basic-${slug}`}>
      <Row gap={12}>
        <Thumbnail photo={coverPhoto} side={60} />
        <div className={classes.text}>
          <div>
            <Text weight={700}>{name}</Text>
            {line && <Note>{line}</Note>}
          </div>
          <div>
            <OpenBadge business={business} />
          </div>
        </div>
      </Row>
    </Card>
  );
}
