/*
 * Checks how a workshop's trades decide its modules, the order of its quick actions and photo
 * categories, and the start-stop question. Workshops are built through Business.fromJson, so the
 * keys take the same way as real data.
 */
import { expect, test } from 'vitest';
import { enumValues } from '~/core/utils/enums';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { Business } from './Business';
import { FeatureVisibility } from './FeatureVisibility';

const workshop = (categories: string[], work_trades: string[] = []) => Business.fromJson({ categories, work_trades });

// No trade and an unknown one both open everything. One trade with a parts list is enough, even
// beside a trade without it.
test.each([
  [[], true],
  [['roket'], true],
  [['oto_yikama'], false],
  [['oto_yikama', 'yedek_parca'], true],
])('a workshop with the trades %j has a parts list: %s', (categories, allowed) => {
  expect(FeatureVisibility.allowsModule(workshop(categories), 'parts')).toBe(allowed);
});

test('quick actions follow the order of the trades, and none is added or lost', () => {
  const actions = ['plate', 'add_photo', 'new_vehicle'];
  const ordered = (...categories: string[]) => FeatureVisibility.quickActionsFor(workshop(categories), actions);
  expect(ordered('oto_cam')).toEqual(actions);
  // 'mekanik' brings new_vehicle, then the two others both bring add_photo, which is kept once. No
  // trade asks for plate, so it goes last.
  expect(ordered('mekanik', 'kaportaci', 'boyaci')).toEqual(['new_vehicle', 'add_photo', 'plate']);
  // 'kaportaci' prefers add_photo, but an action that was not offered must not appear.
  expect(FeatureVisibility.quickActionsFor(workshop(['kaportaci']), ['plate'])).toEqual(['plate']);
});

test('photo categories begin with those of the trades, each once', () => {
  const photos = (...categories: string[]) => FeatureVisibility.photoCategoriesFor(workshop(categories));
  expect(photos()).toEqual(enumValues(PhotoCategory));
  // 'lastik' gives part, 'mekanik' adds engine and interior, and the common categories follow from
  // front on.
  expect(photos('lastik', 'mekanik').slice(0, 5)).toEqual(['part', 'engine', 'interior', 'front', 'rear']);
  // One category of its own and the eleven common ones.
  expect(photos('lastik')).toHaveLength(12);
});

test('the start-stop question follows what the workshop really works on', () => {
  // In the last workshop the work trade 'lastik' overrides the category 'mekanik', which alone
  // would show the question.
  const shown = [undefined, workshop([]), workshop(['mekanik']), workshop(['mekanik'], ['lastik'])];
  expect(shown.map(FeatureVisibility.showsStartStop)).toEqual([true, true, true, false]);
});
