import type { AppContext } from '~/core/router';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { attempt } from '~/core/utils/attempt';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { keptFormsProvider } from './KeptForms';
import { loadMemberWork } from './loadMemberWork';
import { pageOwner } from './pageOwner';

/**
 * Whether the session of this side of the app may end. What was entered there and never reached the server goes with
 * it: that is told first, and only then asked.
 */
export async function maySignOut(context: AppContext): Promise<boolean> {
  const { container, router } = context;
  const { left, stack, current } = router;
  const isOwners = isCustomerPath(current?.path ?? '');
  const providers = isOwners ? [] : await attempt(loadMemberWork, '[Auth] bekleyen işler okunamadı: ');
  const works = (providers ?? []).map(({ controller }) => container.read(controller));
  await Promise.all(works.map(({ loaded }) => loaded));
  const pages = [...left.state, ...stack.state].filter((item) => item.kind === 'page');
  const forms = pages.filter(({ state, entries }) => isCustomerPath(state.path) === isOwners && entries.isChanged);
  const owner = pageOwner(container, current?.path ?? '');
  // Those of earlier runs, whose pages have not been opened since.
  const others = owner === undefined ? 0 : await container.read(keptFormsProvider).countLeft(owner);
  const counts = new Map<string, number>();
  for (const [what, count] of [...works.flatMap(({ unsent }) => unsent), ['form', forms.length + others] as const]) {
    if (count > 0) counts.set(what, (counts.get(what) ?? 0) + count);
  }
  if (counts.size === 0) return true;
  const lost = [...counts].map(([what, count]) => `${count} ${what}`).join(', ');
  return confirmDestructive(context, {
    title: 'Gönderilmemiş işler var',
    message: `${lost} henüz gönderilmedi. ${isOwners ? 'Çıkış yaparsan' : 'Çıkış yaparsanız'} silinir.`,
    label: 'Yine de Çık',
  });
}
