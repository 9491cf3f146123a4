import lock from 'icon:lock';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';

/** Stands in the place of a page that is not for this member. */
export function NoRight({ title, children }: { title: string; children: string }) {
  return (
    <Scaffold title={title}>
      <EmptyState icon={lock} title={children} />
    </Scaffold>
  );
}
