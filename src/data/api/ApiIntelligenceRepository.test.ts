/*
 * Tests photo categories, the two reports and the board of trade widgets. Some cases go through
 * the repositories with a signed-in user, others hand a small object straight to `fromJson`. Much
 * of it is about telling a value that is missing from one that is zero or empty.
 */
import { expect, test } from 'vitest';
import { FormatError, StateError } from '~/core/utils/errors';
import { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { OperationsReport } from '~/domain/entities/OperationsReport';
import { PhotoTagSuggestion } from '~/domain/entities/PhotoTagSuggestion';
import { signIn } from '~/testing/session';
import { ApiIntelligenceRepository } from './ApiIntelligenceRepository';
import { ApiTradeDashboardRepository } from './ApiTradeDashboardRepository';

const intelligence = new ApiIntelligenceRepository();

test('a photo takes the category that it is given', async () => {
  const { world } = await signIn('owner');
  const id = String(world.photos[0]!.id);
  // The app says 'rightSide' and the server stores 'right_side'; the suggestion read afterwards
  // has to translate it back.
  await intelligence.applyCategory(id, 'rightSide');
  expect(world.photos[0]!.category).toBe('right_side');
  expect((await intelligence.suggestTag(id)).currentCategory).toBe('rightSide');
});

// Null means that the photo has no category, whereas an empty text is a category nobody knows and
// becomes 'other'.
test.each([
  [null, undefined],
  ['', 'other'],
  ['before_repair', 'beforeRepair'],
])('a photo filed under %j has the category %s', (sent, category) => {
  expect(PhotoTagSuggestion.fromJson({ current_category: sent }).currentCategory).toBe(category);
});

test('reports are for those who may see them', async () => {
  await signIn('employee');
  await expect(intelligence.getMonthlyCard()).rejects.toEqual(new StateError('Bu işlem için yetkiniz yok.'));
  await signIn('owner');
  expect((await intelligence.getMonthlyCard()).trend6m).toHaveLength(6);
  expect((await intelligence.getOperationsReport()).openOrders).toBeGreaterThan(0);
});

// A `profile_views` of 0 stays 0 and a missing one stays undefined. The same holds for the
// averages and the parking capacity, but `parkingOccupied` reads as 0 when missing.
test('no views of the showcase differ from views that nobody counted', () => {
  expect(MonthlyCard.fromJson({ profile_views: 0, top_jobs: [null, { title: 'Akü' }] })).toMatchObject({
    profileViews: 0,
    topJobs: [{ title: 'Akü', count: 0 }],
  });
  expect(MonthlyCard.fromJson({}).profileViews).toBeUndefined();
  expect(OperationsReport.fromJson({ avg_delivery_hours: 0 })).toMatchObject({
    avgDeliveryHours: 0,
    avgPartWaitDays: undefined,
    parkingOccupied: 0,
    parkingCapacity: undefined,
  });
});

const counter = { code: 'waiting', type: 'counter', title: 'Bekleyen' };

// The widget with an empty title and the 7 are dropped, and the one that stays gets an empty
// `data`. Widgets that are no list, or no data at all, give an empty board.
test.each([
  [{ widgets: [counter, { ...counter, title: '' }, 7] }, [{ ...counter, data: {} }]],
  [{ widgets: 'none' }, []],
  [null, []],
])('the board of %j', async (data, widgets) => {
  const { network } = await signIn('owner');
  network.intercept = () => Response.json({ data });
  expect(await new ApiTradeDashboardRepository().getTradeWidgets()).toEqual(widgets);
});

test('a sign-in page of the network is no empty board', async () => {
  const { network } = await signIn('owner');
  // The status is 200, so only the body can give it away. Unlike `{ data: null }` above, it must
  // fail.
  network.intercept = () => new Response('<!doctype html>');
  await expect(new ApiTradeDashboardRepository().getTradeWidgets()).rejects.toBeInstanceOf(FormatError);
});
