/*
 * Draws one campaign as a card that leads to the profile of its workshop when tapped. The closing
 * line is put together from the workshop's name, its place and the end date, before the card is
 * laid out. The sponsored label is part of every such card.
 */
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryCampaign } from '~/domain/entities/DirectoryCampaign';
import { Picture } from '~/shared/widgets/Picture';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { profilePath } from '../directoryLinks';
import { SponsoredLabel } from './SponsoredLabel';
import classes from './StripCard.module.css';

/** What a workshop offers for a while. It is as wide as there is room. */
export function CampaignCard({ campaign }: { campaign: DirectoryCampaign }) {
  const router = useRouter();
  const { business, title, text, previousPrice, endsAt, image } = campaign;
  // Stays undefined for a campaign without an end date, and the line below then ends with the
  // place.
  const until = endsAt && `${FormatUtils.date(endsAt)} tarihine kadar`;
  const about = joined([business.name, DirectoryBusiness.place(business), until]);
  // The picture and the previous price appear only where given. The price is compared with
  // undefined, so a price of 0 would still be shown.
  return (
    <Card onTap={() => void router.push(profilePath(business.slug))}>
      {image && <Picture src={image} style={{ height: 120 }} />}
      <div className={classes.text}>
        <SponsoredLabel />
        <Text size={16} weight={700}>
          {title}
        </Text>
        <Text color={rvTokens.textSecondary}>{text}</Text>
        {previousPrice !== undefined && <Note faint>Önceki fiyat {FormatUtils.tl(previousPrice)} (KDV dahil)</Note>}
        <div className={classes.last}>
          <Note faint>{about}</Note>
        </div>
      </div>
    </Card>
  );
}
