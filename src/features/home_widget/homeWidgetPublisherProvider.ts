/*
 * Registers the tile's publisher with the container; it needs no other provider.
 */
import { provider } from '~/core/container';
import { HomeWidgetPublisher } from './HomeWidgetPublisher';

export const homeWidgetPublisherProvider = provider(() => new HomeWidgetPublisher(), { name: 'homeWidgetPublisher' });
