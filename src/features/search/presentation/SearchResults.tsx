import build from 'icon:build';
import chevronRight from 'icon:chevron_right';
import directionsCar from 'icon:directions_car';
import person from 'icon:person';
import type { ReactNode } from 'react';
import { useRouter } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import type { GlobalSearchResult, SearchOrderHit } from '~/domain/entities/GlobalSearchResult';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { ProgressBar } from '~/ui/ProgressBar';
import { searchGroups } from '../foundLine';
import classes from './GlobalSearchScreen.module.css';

interface SearchResultsProps {
  result: GlobalSearchResult;
  /** A newer answer is on its way. */
  loading: boolean;
}

export function SearchResults({ result: { vehicles, customers, orders }, loading }: SearchResultsProps) {
  return (
    <div className={classes.results} data-key="global-search-results" aria-busy={loading}>
      <div className={classes.progress}>{loading && <ProgressBar />}</div>
      <Group title={searchGroups.vehicles} count={vehicles.length}>
        {vehicles.map(({ id, plate, title }) => (
          <Hit
            key={id}
            icon={directionsCar}
            title={<PlateWidget plate={plate} size={14} />}
            subtitle={title}
            opens={path`/vehicles/${id}`}
            dataKey={`search-vehicle-${id}`}
          />
        ))}
      </Group>
      <Group title={searchGroups.customers} count={customers.length}>
        {customers.map(({ id, name, phone }) => (
          <Hit
            key={id}
            icon={person}
            title={<b>{name}</b>}
            subtitle={FormatUtils.phone(phone)}
            opens={path`/customers/${id}`}
            dataKey={`search-customer-${id}`}
          />
        ))}
      </Group>
      <Group title={searchGroups.orders} count={orders.length}>
        {orders.map((order) => (
          <Hit
            key={order.id}
            icon={build}
            title={<b>{joined([`İş emri #${order.id}`, order.plate])}</b>}
            subtitle={statusOf(order)}
            opens={path`/orders/${order.id}`}
            dataKey={`search-order-${order.id}`}
          />
        ))}
      </Group>
    </div>
  );
}

const statusOf = ({ status, statusLabel }: SearchOrderHit): ReactNode =>
  status ? <StatusChip status={status} compact /> : statusLabel;

function Group({ title, count, children }: { title: string; count: number; children: ReactNode }) {
  if (count === 0) return null;
  return (
    <section>
      <h2 className={classes.header}>
        {title} ({count})
      </h2>
      {children}
    </section>
  );
}

interface HitProps {
  icon: string;
  title: ReactNode;
  subtitle?: ReactNode;
  opens: string;
  dataKey: string;
}

function Hit({ icon, title, subtitle, opens, dataKey }: HitProps) {
  const router = useRouter();
  return (
    <Card dataKey={dataKey}>
      <ListTile
        icon={icon}
        title={title}
        subtitle={subtitle}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push(opens)}
      />
    </Card>
  );
}
