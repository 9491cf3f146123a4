import { list } from '~/core/utils/json';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { orders } from '../backend/seeds/orders';

const demo = orders().serviceOrders.map(({ stages: _, ...order }) => order);
const data = Array.from({ length: 5_000 }, (_, i) => ({ ...demo[i % demo.length]!, id: i }));
const reply = JSON.stringify({ data });

const readOrders = () => list(JSON.parse(reply)).map(ServiceOrder.fromJson);

declare global {
  interface Window {
    readOrders: typeof readOrders;
  }
}
window.readOrders = readOrders;
