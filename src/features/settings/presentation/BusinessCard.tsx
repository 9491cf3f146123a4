import store from 'icon:store';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { Business } from '~/domain/entities/Business';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

export function BusinessCard({ business: { name, district, city, phone } }: { business: Business }) {
  return (
    <Card>
      <ListTile
        icon={<Icon path={store} color={rvTokens.infoText} />}
        title={<span style={{ fontWeight: 800 }}>{name}</span>}
        subtitle={`${district}/${city} • ${phone}`}
      />
    </Card>
  );
}
