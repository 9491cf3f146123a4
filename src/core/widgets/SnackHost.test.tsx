import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Button } from '~/ui/Button';
import { Scaffold } from '~/ui/Scaffold';
import { RvBottomBar } from './RvBottomBar';
import { showAppSnack } from './showAppSnack';

test("a snack bar stands above the page's own bar and takes no taps beside itself", async () => {
  const [save, call] = [vi.fn(), vi.fn()];
  const bar = (
    <RvBottomBar>
      <Button onPressed={save}>Kaydet</Button>
    </RvBottomBar>
  );
  const { screen, context } = await renderInApp(
    <Scaffold bottomBar={bar}>
      <Button onPressed={call}>Ara</Button>
    </Scaffold>,
  );
  showAppSnack(context, 'Kaydedilemedi', 'error');
  await expect.element(screen.getByRole('status')).toHaveTextContent('Kaydedilemedi');
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await screen.getByRole('button', { name: 'Ara' }).click();
  expect([save, call].map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
});

test('the action may bring the next snack bar', async () => {
  const { screen, context } = await renderInApp('page');
  const onAction = () => showAppSnack(context, 'Geri alındı', 'success');
  showAppSnack(context, 'Silindi', 'info', { actionLabel: 'Geri al', onAction });
  await screen.getByRole('button', { name: 'Geri al' }).click();
  await expect.element(screen.getByText('Geri alındı')).toBeVisible();
  await expect.element(screen.getByText('Silindi')).not.toBeInTheDocument();
});
