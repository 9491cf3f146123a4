/*
 * Draws a card that leads from the reports to the collections page. The page is pushed, so the
 * user can come back to where the card was tapped, and the result of the push is not waited for.
 */
import wallet from 'icon:account_balance_wallet';
import chevronRight from 'icon:chevron_right';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

export function CollectionsEntry() {
  const router = useRouter();
  return (
    <Card dataKey="collections-entry">
      <ListTile
        icon={<Icon path={wallet} color={accentText(SignalColor.red)} />}
        title={<b>Tahsilat Merkezi</b>}
        subtitle="Vadesi gelen ve geciken ödemeler, nazik hatırlatma"
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/collections')}
      />
    </Card>
  );
}
