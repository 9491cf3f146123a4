/*
 * Deletes a vehicle from its page in a started app, once with success and once refused by the
 * server. Both tests share the steps through the dialog and then check the message and the place
 * where the user ends up.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

async function deleteShownVehicle({ screen }: Awaited<ReturnType<typeof startApp>>) {
  await screen.getByRole('button', { name: 'Aracı sil' }).click();
  const dialog = screen.getByRole('dialog');
  // Sought within the dialog, as the button on the page behind it has the same name.
  const confirm = dialog.getByRole('button', { name: 'Aracı sil' });
  await expect.element(confirm).toBeDisabled();
  // Lower case without spaces is enough to unlock the button for 34 KLM 482.
  await dialog.getByRole('textbox').fill('34klm482');
  await confirm.click();
}

test('a deleted vehicle is gone from the list that it was opened from', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles' });
  const { screen, router } = app;
  await screen.getByText('34 KLM 482').click();
  await deleteShownVehicle(app);
  await expect.element(screen.getByText('34 KLM 482 silindi.')).toBeVisible();
  expect(router.current?.path).toBe('/vehicles');
  await expect.element(screen.getByText('34 CYR 215')).toBeVisible();
  // Needs the exact match, because the message about the deletion contains the plate too.
  await expect.element(screen.getByText('34 KLM 482', { exact: true })).not.toBeInTheDocument();
});

test('a refused deletion leaves the vehicle where it was; a file opened by its address leads to the list', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/1' });
  const { screen, router, network } = app;
  const refusal = () => Response.json({ message: 'Açık iş emri var.' }, { status: 422 });
  network.intercept = ({ method }) => (method === 'DELETE' ? refusal() : undefined);
  await deleteShownVehicle(app);
  await expect.element(screen.getByText('Araç silinemedi: Açık iş emri var.')).toBeVisible();
  expect(router.current?.path).toBe('/vehicles/1');

  // From here on the deletion reaches the backend. No list was opened before this page, yet
  // leaving it ends there.
  network.intercept = undefined;
  await deleteShownVehicle(app);
  await expect.poll(() => router.current?.path).toBe('/vehicles');
});
