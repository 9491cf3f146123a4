/*
 * Checks the arithmetic and the texts of card credits, and the links that follow a shipment. Each
 * case starts from server JSON and goes through CardMapper, so the mapper's defaults are tested
 * too.
 */
import { expect, test } from 'vitest';
import { CardMapper } from '~/data/mappers/CardMapper';
import { CardBatchInfo } from './CardBatchInfo';
import { CardCredits } from './CardCredits';

// Without min_per_shipment the step is 25: a balance of 500 is capped at 90, then loses 90 % 25 =
// 15, which leaves 75.
test.each([
  [{ balance: 60 }, 50],
  [{ balance: 500, max_per_shipment: 90 }, 75],
  [{ balance: 25 }, 25],
  [{ balance: 24 }, 0],
  [{ balance: 60, min_per_shipment: 0 }, 0],
])('with %o, a shipment has at most %i cards', (json, most) => {
  const credits = CardMapper.creditsFromJson(json);
  expect([CardCredits.mostPerShipment(credits), CardCredits.canRequest(credits)]).toEqual([most, most > 0]);
});

test.each([
  [undefined, '+10/ay'],
  [1, '+10/ay'],
  [6, '+10/ay · 6 ay'],
])('credits that come for %s months', (grant_months, shown) => {
  expect(CardCredits.grantText(CardMapper.creditsFromJson({ monthly_grant: 10, grant_months }))).toBe(shown);
});

// "İ" does not lowercase to a plain "i", so the first row matches by "yurt".
test.each([
  ['YURTİÇİ KARGO', '48/2', /yurtici.+\/tr\/online-servisler\/gonderi-sorgula\?code=48%2F2$/],
  ['MNG Kargo', '7', /mng.+\/gonderitakip\?q=7$/],
  ['Aras', '7', /aras.+\/mainpage\.aspx\?code=7$/],
  ['Aras', '', undefined],
  ['PTT', '7', undefined],
  [undefined, '7', undefined],
])('a shipment with %s, number "%s"', (carrier, tracking_no, page) => {
  const url = CardBatchInfo.trackingUrl(CardMapper.batchFromJson({ carrier, tracking_no }));
  if (page) expect(url).toMatch(page);
  else expect(url).toBeUndefined();
});
