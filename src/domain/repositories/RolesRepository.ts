import type { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { CreateOptions } from './CreateOptions';

/** What a role may do. */
export interface RoleRights {
  readonly permissions: readonly string[];
  /** Counts only for a role that may give discounts; none: any. */
  readonly discountLimitPercent?: number;
}

/** The workshop's roles. A refusal is a `StateError` in the server's words. */
export interface RolesRepository {
  directory(): Promise<RoleDirectory>;
  updateSystem(key: string, rights: RoleRights): Promise<void>;
  /** Gives a built-in role back what it could do at first. */
  resetSystem(key: string): Promise<void>;
  createCustom(name: string, rights: RoleRights, options?: CreateOptions): Promise<void>;
  updateCustom(id: number, name: string, rights: RoleRights): Promise<void>;
  deleteCustom(id: number): Promise<void>;
  applyPreset(key: string): Promise<void>;
}
