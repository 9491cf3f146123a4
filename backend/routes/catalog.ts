import { etag } from 'hono/etag';
import { api, data } from '../api.ts';

export const catalog = api().get('/public/vehicle-catalog', etag(), (c) => data(c, c.var.world.vehicleCatalog));
