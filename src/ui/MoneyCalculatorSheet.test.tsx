import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Sheet } from '~/ui/Sheet';
import { MoneyCalculatorSheet } from './MoneyCalculatorSheet';

test('only an amount that can be paid is handed over', async () => {
  const { screen, router } = await renderInApp('page');
  const settled = vi.fn();
  const sheet = (
    <Sheet>
      <MoneyCalculatorSheet title="İşçilik" initial=" 150-20 " />
    </Sheet>
  );
  void router.show<number>(sheet).then(settled);
  const result = screen.getByRole('dialog').getByRole('status');
  const use = screen.getByRole('button', { name: 'Tutarı yaz' });
  const press = async (...keys: string[]) => {
    for (const name of keys) await screen.getByRole('button', { name, exact: true }).click();
  };
  await expect.element(result).toHaveTextContent('₺130');
  await press('0');
  await expect.element(result).toHaveTextContent('-₺50');
  await expect.element(use).toBeDisabled();
  await press('Temizle');
  await expect.element(result).toHaveTextContent('—');
  await expect.element(use).toBeDisabled();
  await press('5', '÷', '×', 'Sil', '2', 'Tutarı yaz');
  expect(settled.mock.calls).toEqual([[2.5]]);
});
