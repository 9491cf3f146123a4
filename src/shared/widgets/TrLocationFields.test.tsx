/*
 * Opens the two select fields as a user would and checks which options they offer and what is
 * reported back.
 */
import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { TrLocationFields } from './TrLocationFields';

test('a stored district that is not on the list stays, until another province is chosen', async () => {
  const onChanged = vi.fn();
  // The spaces around the province are meant: it has to be trimmed to be found as 'İl Mersin'
  // below.
  const { screen, router } = await renderInApp(
    <TrLocationFields city=" Mersin " district="Eski İlçe" onChanged={onChanged} />,
  );
  const district = screen.getByRole('button', { name: 'İlçe' });
  const options = screen.getByRole('dialog').getByRole('button');
  await expect.element(district).toHaveTextContent('Eski İlçe');
  await district.click();
  await expect.element(options.first()).toHaveTextContent('Eski İlçe');
  await expect.element(options.nth(1)).toHaveTextContent('Akdeniz');
  // Leaves the list without choosing, so nothing may be reported for it.
  router.back();

  await screen.getByRole('button', { name: 'İl Mersin' }).click();
  await options.getByText('Mardin', { exact: true }).click();
  await expect.element(district).toHaveTextContent('İlçe seçin');
  await district.click();
  await options.getByText('Artuklu').click();
  // A new province is reported at once with an empty district, since the old one belonged
  // elsewhere. The district then follows in a second call.
  expect(onChanged.mock.calls).toEqual([
    ['Mardin', ''],
    ['Mardin', 'Artuklu'],
  ]);
});

test('without a province there is no district to choose', async () => {
  const { screen } = await renderInApp(<TrLocationFields city="" district="" onChanged={() => {}} />);
  await expect.element(screen.getByRole('button', { name: 'Önce il seçin' })).toBeDisabled();
});
