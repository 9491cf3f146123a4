/*
 * Sends a hardware order, passing on the idempotency key it is handed, so that a repeated request
 * can be recognised as the same order.
 */
import { hardwareRepositoryProvider } from '~/data/providers/hardwareRepositoryProvider';
import type { NewHardwareOrder } from '~/domain/repositories/HardwareRepository';
import { memberWish } from '~/features/providers/memberWish';

export const orderHardwareProvider = memberWish(
  'orderHardware',
  hardwareRepositoryProvider,
  (hardware, wanted: NewHardwareOrder, idempotencyKey) => hardware.createOrder(wanted, { idempotencyKey }),
);
