/*
 * Maps the photo addresses to their screens and turns path and query values into props. Each
 * screen is imported when its route asks for it, which keeps its code out of the first load.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/**
 * An absent or empty query value reaches the capture screen as undefined, so it need not tell the
 * two apart.
 */
export const routes: readonly Route[] = [
  page(
    '/photos/capture',
    async () => (await import('./presentation/PhotoCaptureScreen')).PhotoCaptureScreen,
    ({ query: { vehicleId, orderId } }) => ({ vehicleId: vehicleId || undefined, orderId: orderId || undefined }),
  ),
  page(
    '/vehicles/:id/gallery',
    async () => (await import('./presentation/PhotoGalleryScreen')).PhotoGalleryScreen,
    ({ params }) => ({ vehicleId: params.id }),
  ),
  page(
    '/orders/:id/showcase-pair',
    async () => (await import('./presentation/ShowcasePairScreen')).ShowcasePairScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
];
