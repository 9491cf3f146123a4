import type { Container } from '~/core/container';
import { boostRepositoryProvider } from '~/data/providers/boostRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';

/**
 * Whether an ad, of one of these types if any are named, would go dark without the showcase. False when nobody knows.
 */
export async function hasLiveAd(container: Container, types?: readonly string[]): Promise<boolean> {
  const user = container.read(currentUserProvider);
  if (!container.read(currentBusinessProvider) || !RolePermissions.canManageShowcase(user?.access)) return false;
  try {
    const { items } = await container.read(boostRepositoryProvider).getBoostSummary();
    return items.some(({ boostType }) => !types || types.includes(boostType));
  } catch {
    return false;
  }
}
