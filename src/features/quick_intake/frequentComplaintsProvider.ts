/*
 * Derives the complaint suggestions shared by all vehicles from the orders, through
 * ComplaintSuggestions.frequent.
 */
import { derivedProvider } from '~/core/container/derivedProvider';
import { ordersProvider } from '~/features/providers/orders';
import { ComplaintSuggestions } from './ComplaintSuggestions';

export const frequentComplaintsProvider = derivedProvider(ordersProvider(), ComplaintSuggestions.frequent, {
  name: 'frequentComplaints',
});
