/*
 * Offers the workshop's collections dashboard, and by id a customer's statement and an order's
 * payment links. They load anew when the data version changes, but only the dashboard waits for a
 * signed-in workshop.
 */
import { collectionsRepositoryProvider } from '~/data/providers/collectionsRepositoryProvider';
import { paymentLinkRepositoryProvider } from '~/data/providers/paymentLinkRepositoryProvider';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { noneIfRefused, recordData, workshopData } from './serverData';

export const collectionsDashboardProvider = workshopData(
  'collectionsDashboard',
  collectionsRepositoryProvider,
  (collections) => collections.getDashboard(),
  CollectionsDashboard.fromJson({}),
);

/** None for members whom the server refuses the figures. */
export const customerStatementProvider = recordData(
  'customerStatement',
  collectionsRepositoryProvider,
  (collections, customerId) => noneIfRefused(collections.getStatement(customerId)),
);

/**
 * Unlike the statement above, a refusal is not turned into none here: it stays an error.
 */
export const orderPaymentLinksProvider = recordData(
  'orderPaymentLinks',
  paymentLinkRepositoryProvider,
  (links, orderId) => links.getOrderPaymentLinks(orderId),
);
