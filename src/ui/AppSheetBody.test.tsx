/*
 * Tests how a sheet ends and how it shows that it is busy. The first test tries each way out on a
 * busy sheet and then on a free one, reading the router's stack to see whether it closed. The
 * second holds back the reply to a send, so that the buttons can be checked while it is under way
 * and again after it.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { useLayer } from '~/core/router/useLayer';
import { renderInApp } from '~/testing/renderInApp';
import { Button } from '~/ui/Button';
import { AppSheetBody } from './AppSheetBody';
import { showAppSheet } from './showAppSheet';

type App = Awaited<ReturnType<typeof renderInApp>>;

/** Pulls down what is under the finger. */
function pull(from: Element, distance: number): void {
  // Starts at the element's top left corner. All three events carry the same pointer id, so that
  // they count as one finger.
  const { x, y } = from.getBoundingClientRect();
  const finger = { bubbles: true, pointerId: 1, isPrimary: true, clientX: x };
  from.dispatchEvent(new PointerEvent('pointerdown', { ...finger, clientY: y }));
  from.dispatchEvent(new PointerEvent('pointermove', { ...finger, clientY: y + distance }));
  from.dispatchEvent(new PointerEvent('pointerup', { ...finger, clientY: y + distance }));
}

// Each row has a name for the title and a way to leave. The last one uses the DOM's own `click()`,
// which fires at once and does not wait for a busy button to become usable.
test.each<[string, (app: App) => unknown]>([
  ['back', ({ router }) => router.back()],
  [
    'a tap outside',
    () => document.elementFromPoint(180, 20)?.dispatchEvent(new MouseEvent('click', { bubbles: true })),
  ],
  ['Escape', () => userEvent.keyboard('{Escape}')],
  ['a pull', ({ screen }) => pull(screen.getByRole('heading').element(), 300)],
  ['its button', ({ screen }) => (screen.getByRole('button', { name: 'Kapat' }).element() as HTMLElement).click()],
])('a sheet ends by %s, but never while it is busy', async (_, leave) => {
  const app = await renderInApp('page');
  for (const busy of [true, false]) {
    // Not awaited yet, because the promise settles only when the sheet has ended.
    const result = showAppSheet(
      app.context,
      <AppSheetBody title="Ödeme al" busy={busy}>
        Tutar
      </AppSheetBody>,
    );
    await expect.element(app.screen.getByRole('dialog', { name: 'Ödeme al' })).toBeVisible();
    await leave(app);
    // A busy sheet is still on top of the page, which makes 2; a free one has gone, which leaves
    // 1.
    expect(app.router.stack.state).toHaveLength(busy ? 2 : 1);
    // Takes away the sheet that stayed open while busy. Without this, the `await` below would
    // never finish in that round.
    app.router.pop();
    expect(await result).toBeUndefined();
  }
});

/**
 * Closes itself with a value, which gives the sheet in the next test something to send.
 */
function Offer() {
  const { close } = useLayer<string>();
  return (
    <AppSheetBody title="Teklif ver">
      <Button onPressed={() => close('1.500 TL')}>Gönder</Button>
    </AppSheetBody>
  );
}

test('while a sheet sends, its button and its X say so', async () => {
  const { context, screen } = await renderInApp('page');
  // Keeps the send open until the test resolves it, so the busy state lasts long enough to be
  // seen.
  const reply = Promise.withResolvers<boolean>();
  void showAppSheet(context, <Offer />, () => reply.promise);
  // `includeHidden` finds the buttons even while they are out of the accessibility tree.
  const button = (name: string) => screen.getByRole('button', { name, includeHidden: true });
  await button('Gönder').click();
  await expect.element(button('Gönder')).toHaveAttribute('aria-busy', 'true');
  await expect.element(button('Kapat')).toHaveAttribute('aria-disabled', 'true');
  // With `false` the sheet stays open, and its buttons must become usable again.
  reply.resolve(false);
  await expect.element(button('Kapat')).toBeEnabled();
  await expect.element(button('Gönder')).not.toHaveAttribute('aria-busy');
});
