import chevronRight from 'icon:chevron_right';
import lock from 'icon:lock';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

/** Stands in the place of the entry form for trades that have no parts, and leads to where they can be changed. */
export function PartsReadOnlyBanner() {
  const router = useRouter();
  return (
    <Card dataKey="parts-readonly-banner">
      <ListTile
        icon={<Icon path={lock} color={rvTokens.accent} />}
        title={<b>Parça modülü mesleklerinizde kapalı</b>}
        subtitle="Mevcut kayıtlar silinmez, salt okunur görüntülenir. Modülü açmak için meslek değişikliği talebi oluşturabilirsiniz."
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/settings/trades')}
      />
    </Card>
  );
}
