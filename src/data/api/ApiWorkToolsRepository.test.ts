import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import { WorkPriceChange } from '~/domain/entities/WorkPriceList';
import { signIn } from '~/testing/session';
import { ApiWorkToolsRepository } from './ApiWorkToolsRepository';

const tools = new ApiWorkToolsRepository();

/** A server that gives this answer to everything. */
async function answering(body: unknown, status = 200) {
  const session = await signIn();
  session.network.intercept = () => Response.json(body, { status });
  return session;
}

test('a template goes out as it is kept, without the catalogue entry that is gone', async () => {
  const { world } = await signIn();
  const yearly = (await tools.orderTemplates())[1]!;
  expect(yearly).toMatchObject({ id: 2, tradeLabel: 'Mekanik', estimatedHours: 3 });
  expect(yearly.items[2]).toEqual({
    workCatalogItemId: 904,
    name: 'Polen filtresi değişimi',
    quantity: 1,
    available: false,
  });
  await tools.saveOrderTemplate({ ...yearly, name: ' Bakım ', plannedWork: ' ', estimatedHours: undefined }, [yearly]);
  expect(world.requests.at(-1)).toMatchObject({ method: 'PUT', path: '/api/service-order-templates/2' });
  expect(world.requests.at(-1)!.body).toMatchObject({
    name: 'Bakım',
    trade_key: 'mekanik',
    planned_work: null,
    estimated_hours: null,
    items: [
      { work_catalog_item_id: 2, name: 'Yağ ve filtre değişimi', quantity: 1 },
      { work_catalog_item_id: 3, name: 'Buji değişimi', quantity: 1 },
      { work_catalog_item_id: null, name: 'Polen filtresi değişimi', quantity: 1 },
    ],
  });
});

test('what a colleague has changed meanwhile stays', async () => {
  const { world } = await signIn();
  const [template] = await tools.orderTemplates();
  const [reply] = (await tools.replyTemplates('reviewReply')).templates;
  const [row] = (await tools.priceList()).rows;

  await tools.saveOrderTemplate({ ...template!, estimatedHours: 5 }, [template!]);
  await tools.saveOrderTemplate({ ...template!, name: 'Balata' }, [template!]);
  expect(world.orderTemplates[0]).toMatchObject({ name: 'Balata', estimated_hours: 5 });

  await tools.saveReplyTemplate({ ...reply!, body: 'Yine bekleriz.' }, [reply!]);
  await tools.saveReplyTemplate({ ...reply!, title: 'Veda' }, [reply!]);
  expect(world.replyTemplates[0]).toMatchObject({ title: 'Veda', body: 'Yine bekleriz.' });

  const asLoaded = WorkPriceChange.of(row!);
  await tools.savePrice({ ...asLoaded, price: 1750 }, [asLoaded]);
  await tools.savePrice({ ...asLoaded, defaultMinutes: 90 }, [asLoaded]);
  expect(world.workCatalog[0]).toMatchObject({ business_price: 1750, business_minutes: 90 });
  // Somebody has only looked at it.
  const [now] = (await tools.priceList()).rows.map(WorkPriceChange.of);
  expect(await tools.savePrice(now!, [now!])).toBe(1);
});

test('what cannot be read is left out', async () => {
  await answering({ data: [{ id: 'yedi' }, { id: '12', name: 'Bakım', items: [{ available: null }, 'x'] }, null] });
  expect(await tools.orderTemplates()).toMatchObject([{ id: 12, items: [{ quantity: 1, available: true }] }]);

  const words = { kind: 'quote_note', title: 'Dahil', body: 'KDV dahil' };
  await answering({
    data: {
      items: [{ ...words, id: 1 }, { ...words, id: 2, title: '' }, { ...words, id: 3, kind: 'sms' }, words],
      examples: [words],
    },
  });
  const set = await tools.replyTemplates('quoteNote');
  expect(set).toMatchObject({ templates: [{ id: 1, kind: 'quoteNote' }], maxPerKind: 10, canManage: false });
  expect(ReplyTemplateSet.canCopy(set, set.examples[0]!)).toBe(false);
  expect(ReplyTemplateSet.canCopy(set, { ...set.examples[0]!, body: 'KDV hariç' })).toBe(true);
});

test('prices go out in batches', async () => {
  const batches: unknown[][] = [];
  const { network } = await signIn();
  network.intercept = async (request) => {
    batches.push((await request.json()).items);
    return Response.json({ data: batches.length === 1 ? { saved: 199 } : {} });
  };
  expect(await tools.savePrices([])).toBe(0);
  expect(batches).toEqual([]);
  const changes = Array.from({ length: 450 }, (_, id) => ({ id }));
  expect(await tools.savePrices(changes)).toBe(449);
  expect(batches.map(({ length }) => length)).toEqual([200, 200, 50]);
  expect(batches[2]!.at(-1)).toStrictEqual({ id: 449, price: null, default_minutes: null });
});

test.each([
  [422, { message: 'Hatalı', errors: { name: ['Ad gerekli.', 'Kısa.'] } }, 'Ad gerekli.'],
  [409, { message: 'Bu şablon silinmiş.' }, 'Bu şablon silinmiş.'],
  [404, {}, 'İşlem yapılamadı.'],
])('a refusal with %d says what the server says', async (status, body, words) => {
  await answering(body, status);
  await expect(tools.draftFromOrder('1')).rejects.toThrow(words);
});

test('a fault of the server stays one', async () => {
  await answering({ message: 'Server Error' }, 500);
  await expect(tools.priceList()).rejects.toBeInstanceOf(HttpError);
});
