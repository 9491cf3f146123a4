import { controllerProvider } from '~/core/container';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { SupplierCartController } from './SupplierCartController';

/** Outlives the pages, and begins anew for the next member. */
export const supplierCartProvider = controllerProvider(
  (ref) => {
    ref.watch(memberProvider);
    return new SupplierCartController();
  },
  { name: 'supplierCart' },
);
