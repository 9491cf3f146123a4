import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { saveKabul } from '../IntakeModeFlow';
import { KabulMode } from './KabulMode';

test('photos of a vehicle without an order wait for one, and then go there', async () => {
  const { container, router, screen, world, phone } = await startApp({ as: 'owner', at: '/settings' });
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  const found: (string | undefined)[] = [];
  void router.pushPage(
    <KabulMode place="draft" vehicleKind="car" enabled onFound={({ state }) => found.push(state.plate)} />,
  );
  const box = { left: 50, top: 100, right: 220, bottom: 140 };
  phone.textOnPictures.push({ text: '34 ABC 123', box });
  await button('Kabul modu').click();
  await button('İzin ver').click();
  await button('Fotoğraf çek').click();
  await button('Bitti (1)').click();
  await button('Kabulü tamamla').click();
  await expect.element(screen.getByText('Kabul modu: 1 fotoğraf')).toBeVisible();
  await expect.poll(() => found.at(-1)).toBe('34 ABC 123');

  const before = world.photos.length;
  const closedPage = { container, router, messenger: undefined as never, mounted: false };
  await saveKabul(closedPage, 'draft', { id: '100', vehicleId: '1' });
  await expect.element(button('Kabul modu')).toBeVisible();
  expect(world.photos).toHaveLength(before + 1);
});
