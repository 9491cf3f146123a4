/*
 * Opens pages as roles that lack the right for them, and checks that the missing right is named
 * and that nothing can be typed or pressed.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/**
 * Its id goes into the paths below, so the world that `startApp` uses must hold the same order.
 */
const order = demoWorld().serviceOrders.find(({ status }) => status === 'waiting_customer_approval')!;

test.each([
  ['accounting', `/orders/${order.id}/tasks`, 'Durum değiştirme'],
  ['accounting', `/orders/${order.id}/parts`, 'İşlem ve parça ekleme'],
  ['employee', `/orders/${order.id}/approvals`, 'Fiyat belirleme ve değiştirme'],
  ['accounting', '/vehicles/1/reminders', 'Araç kaydı ve fotoğraf'],
  ['accounting', '/vehicles/1/edit', 'Araç kaydı ve fotoğraf'],
] as const)(
  'somebody in "%s" is asked at %s for the right "%s", not for words and taps that are refused',
  async (as, at, right) => {
    const { screen } = await startApp({ as, at });
    await expect.element(screen.getByText(`Bunun için «${right}» yetkisi gerekir.`)).toBeVisible();
    // Text inputs and buttons, except one named exactly "Geri", since leaving the page must stay
    // possible.
    const controls = screen
      .getByRole('main')
      .getByRole('textbox')
      .or(screen.getByRole('button', { name: /^(?!Geri$)/ }));
    // `elements()` does not wait, so this check has to follow the one for the visible notice.
    expect(controls.elements()).toEqual([]);
  },
);
