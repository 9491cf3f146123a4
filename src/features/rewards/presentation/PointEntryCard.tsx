import addCircle from 'icon:add_circle';
import removeCircle from 'icon:do_not_disturb_on';
import { useNow } from '~/core/data/useNow';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import { RewardPointEntry } from '~/domain/entities/RewardPointEntry';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';

export function PointEntryCard({ entry }: { entry: RewardPointEntry }) {
  const { points, description, createdAt, availableAt } = entry;
  const now = useNow();
  const isEarned = points > 0;
  const color = isEarned ? SignalColor.green : SignalColor.red;
  const details = [
    description,
    FormatUtils.date(createdAt),
    // The server goes on telling that day once it is over.
    availableAt &&
      IstanbulTime.compare(now, availableAt) < 0 &&
      `Bekliyor · ${FormatUtils.date(availableAt)} tarihinde açılır`,
  ];
  return (
    <Card>
      <ListTile
        icon={<Icon path={isEarned ? addCircle : removeCircle} color={color} />}
        title={<b>{RewardPointEntry.reasonLabelTr(entry)}</b>}
        subtitle={joined(details, ' • ')}
        trailing={
          <Text size={18} weight={800} color={accentText(color)}>
            {isEarned ? `+${FormatUtils.count(points)}` : FormatUtils.count(points)}
          </Text>
        }
      />
    </Card>
  );
}
