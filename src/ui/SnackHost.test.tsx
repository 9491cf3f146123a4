/*
 * Checks in a browser how the snack bar gets along with what is around it: a page's bottom bar,
 * submit buttons, the focus, sheets and its own action. Messages are sent through `showAppSnack`
 * or straight through the messenger, and found by their `status` role. Where places matter, the
 * tests compare the boxes that the browser has laid out.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Button } from '~/ui/Button';
import { Scaffold } from '~/ui/Scaffold';
import { RvBottomBar } from './RvBottomBar';
import { showAppSheet } from './showAppSheet';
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
  // Both buttons were clicked while the message was up, and each click has to have arrived exactly
  // once.
  expect([save, call].map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
});

test("a form's button moves out from under a snack bar", async () => {
  const { screen, context } = await renderInApp(
    <Scaffold contentWidth={560}>
      <div style={{ height: '100vh' }} />
      <Button type="submit">Kaydet</Button>
    </Scaffold>,
  );
  const button = screen.getByRole('button', { name: 'Kaydet' });
  // The spacer above is as high as the window, so the button starts below the visible part and has
  // to be scrolled to before the message comes.
  await button.click();
  // One that does not go by itself.
  context.messenger.show({ content: 'Kaydedilemedi. '.repeat(40) });
  const message = screen.getByRole('status');
  await expect.element(message).toHaveTextContent('Kaydedilemedi');
  const box = (locator: typeof button) => locator.element().getBoundingClientRect();
  // The distance from the button's lower edge to the message's upper one: above 0, nothing of the
  // button is covered. It is polled because the message and the scrolling need time to settle.
  await expect.poll(() => box(message).top - box(button).bottom).toBeGreaterThan(0);
});

test('a message leaves a page alone that is on its way to what has to be put right', async () => {
  const { screen, context } = await renderInApp(
    <Scaffold contentWidth={560}>
      <input aria-label="Plaka" />
      <div style={{ height: '300vh' }} />
      <Button type="submit">Kaydet</Button>
    </Scaffold>,
  );
  const button = screen.getByRole('button', { name: 'Kaydet' });
  await button.click();
  const { top } = button.element().getBoundingClientRect();
  // `preventScroll` leaves the page at its end, so the field has the focus while it is out of
  // sight, some three window heights further up.
  (screen.getByRole('textbox').element() as HTMLElement).focus({ preventScroll: true });
  context.messenger.show({ content: 'Plaka zorunlu. '.repeat(40) });
  await expect.element(screen.getByRole('status')).toHaveTextContent('Plaka zorunlu');
  // Exactly the same place as before: with the focus out of sight, `SnackHost` does not call
  // `reveal`, even though the long message may cover the button.
  expect(button.element().getBoundingClientRect().top).toBe(top);
});

test('a message that has been read leaves the buttons of a sheet free, one that offers a step stays', async () => {
  const { screen, context } = await renderInApp('page');
  // Only `Date` is faked. Timeouts go on as usual, which the snack bar and the polling need, while
  // the age of a message is set by hand.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const message = screen.getByRole('status');
  const openSheet = async (name: string) => {
    void showAppSheet(context, <Button>{name}</Button>);
    await expect.element(screen.getByRole('button', { name })).toBeVisible();
  };
  context.messenger.show({ content: 'Kaydedildi' });
  await openSheet('İlk');
  await expect.element(message).toHaveTextContent('Kaydedildi');
  // No faked time had gone by when the first sheet opened, so the message stayed. Now it is 1500
  // ms old, and the next sheet makes it go.
  vi.setSystemTime(Date.now() + 1_500);
  await openSheet('İkinci');
  await expect.element(message).toHaveTextContent('');

  // Just as old as the one before when its sheet opens, but with an action, which is what keeps
  // it.
  showAppSnack(context, 'Silindi', 'info', { actionLabel: 'Geri al', onAction: () => {} });
  vi.setSystemTime(Date.now() + 1_500);
  await openSheet('Üçüncü');
  await expect.element(message).toHaveTextContent('Silindi');
});

test('the action may bring the next snack bar', async () => {
  const { screen, context } = await renderInApp('page');
  // Shows a snack from within the press on another: this works only if the old one is hidden
  // before the action runs, not after.
  const onAction = () => showAppSnack(context, 'Geri alındı', 'success');
  showAppSnack(context, 'Silindi', 'info', { actionLabel: 'Geri al', onAction });
  await screen.getByRole('button', { name: 'Geri al' }).click();
  await expect.element(screen.getByText('Geri alındı')).toBeVisible();
  await expect.element(screen.getByText('Silindi')).not.toBeInTheDocument();
});

test('a long action leaves its message the whole width', async () => {
  const { screen, context } = await renderInApp('page');
  const action = { actionLabel: 'Müşteri kartını aç', onAction: () => {} };
  showAppSnack(context, 'Müşterinin telefonu değişti, kartını denetleyin.', 'info', action);
  const box = (locator: typeof message) => locator.element().getBoundingClientRect();
  const message = screen.getByRole('status');
  const button = screen.getByRole('button', { name: 'Müşteri kartını aç' });
  await expect.element(button).toBeVisible();
  expect(box(message).width).toBeGreaterThan(250);
  // The button begins where the message ends or further down, so it has a line of its own.
  expect(box(button).top).toBeGreaterThanOrEqual(box(message).bottom);
});
