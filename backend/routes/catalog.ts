/*
 * Answers one route with the vehicle catalog kept in the world.
 */
import { api, data } from '../api.ts';

export const catalog = api().get('/public/vehicle-catalog', (c) => data(c, c.var.world.vehicleCatalog));
