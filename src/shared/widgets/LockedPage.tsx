import lock from 'icon:lock';
import { Scaffold } from '~/ui/Scaffold';
import { EmptyState } from './EmptyState';

interface LockedPageProps {
  /** Of the page that would stand here. */
  title: string;
  heading?: string;
  /** Says which right is missing, and who gives it. */
  subtitle?: string;
  dataKey?: string;
}

/** Stands in the place of a page that is not for this member. */
export function LockedPage({ title, heading = 'Yetkiniz yok', subtitle, dataKey }: LockedPageProps) {
  return (
    <Scaffold title={title}>
      <EmptyState icon={lock} title={heading} subtitle={subtitle} dataKey={dataKey} />
    </Scaffold>
  );
}
