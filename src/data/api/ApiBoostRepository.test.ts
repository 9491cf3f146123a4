import { expect, test } from 'vitest';
import { StateError } from '~/core/utils/errors';
import { signIn } from '~/testing/session';
import { ApiBoostRepository } from './ApiBoostRepository';

const ads = new ApiBoostRepository();

test('an ad is paid once, however often its order is sent, and the next of its kind waits behind it', async () => {
  const { world } = await signIn();
  world.points[0] = { ...world.points[0]!, points: 5_000 };
  const order = (idempotencyKey: string) =>
    ads.purchase({ packageCode: 'ana_sayfa_7', weeks: 1, district: ' ', idempotencyKey });
  const [first, repeated] = [await order('a'), await order('a')];
  expect(repeated.id).toBe(first.id);
  expect(world.points.filter(({ points }) => points === -600)).toHaveLength(1);
  expect(world.requests.at(-1)!.body).not.toHaveProperty(['weeks']);
  expect(await order('b')).toMatchObject({ status: 'scheduled' });
  await expect(order('c')).rejects.toEqual(new StateError('Bu reklamdan sırada bir tane daha var.'));
  expect(await ads.getBoostSummary()).toMatchObject({ items: [{ boostType: 'homepage_featured' }], scheduledCount: 1 });
  expect(await ads.cancelBoost(first.id)).toMatchObject({ status: 'canceled' });
});

test('with a picture the order becomes a form', async () => {
  const { world } = await signIn();
  world.points[0] = { ...world.points[0]!, points: 5_000 };
  const campaign = { title: 'Kış bakımı', text: 'Yağ + filtre', previousPrice: 1500, moderationHidden: false };
  const boost = await ads.purchase({
    packageCode: 'kampanya_7',
    weeks: 2,
    campaign,
    creative: new Blob(['x'], { type: 'image/jpeg' }),
    idempotencyKey: 'a',
  });
  expect(boost.metadata.campaign).toMatchObject({ title: 'Kış bakımı', previousPrice: 1500 });
});
