/*
 * Tests the select field inside a real form and app, with its sheet on the router's stack. `show`
 * renders it and returns the handles the tests work with: the mock, the form, the field and a way
 * to choose an option.
 */
import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Form } from '~/ui/form/Form';
import { FormController } from '~/ui/form/FormController';
import { AppSelectField } from './AppSelectField';
import type { SelectItem } from './pickOption';

/**
 * The first option has `undefined` as its value, so a choice of it must be told apart from a
 * closed sheet.
 */
const brakes: readonly SelectItem<string | undefined>[] = [
  { value: undefined, label: 'Hepsi' },
  { value: 'disc', label: 'Disk' },
  { value: 'drum', label: 'Kampana' },
];

async function show(value: string | undefined, items = brakes) {
  // Also what makes the field usable: without `onChanged` it is disabled.
  const onChanged = vi.fn();
  const form = new FormController();
  const page = await renderInApp(
    <Form form={form}>
      <AppSelectField value={value} items={items} onChanged={onChanged} label="Fren" />
    </Form>,
  );
  const field = page.screen.getByRole('button', { name: 'Fren' });
  const choose = async (option: string) => {
    await field.click();
    // Looks inside the dialog, since the field itself may show the same text.
    await page.screen.getByRole('dialog').getByText(option).click();
  };
  return { ...page, onChanged, form, field, choose };
}

test('the option for "none" is a choice; closing the sheet and the current option are not', async () => {
  const { router, onChanged, form, field, choose } = await show('disc');
  await choose('Disk');
  await field.click();
  router.back();
  expect(onChanged).not.toHaveBeenCalled();
  await choose('Hepsi');
  // One call whose argument is `undefined`, which an empty list of calls would not equal.
  expect(onChanged.mock.calls).toEqual([[undefined]]);
  await expect.element(field).toHaveTextContent('Hepsi');
  // Goes back to 'disc', as the test never passes a new `value`, and reports that as a change too.
  form.reset();
  expect(onChanged.mock.calls).toEqual([[undefined], ['disc']]);
  await expect.element(field).toHaveTextContent('Disk');
});

test('a double tap opens the options once and leaves them open', async () => {
  const { router, field } = await show('disc');
  await field.dblClick();
  // The page and one sheet. A second sheet would make 3, and one closed by the second tap would
  // leave 1.
  expect(router.stack.state).toHaveLength(2);
});

test('a long list opens at the chosen option', async () => {
  const items = Array.from({ length: 40 }, (_, i) => ({ value: String(i + 1), label: `Seçenek ${i + 1}` }));
  const { screen, field } = await show('30', items);
  await field.click();
  await expect.element(screen.getByRole('dialog').getByText('Seçenek 30')).toBeInViewport();
  // The key counts from 0, so 'Seçenek 30' has 29.
  const row = document.querySelector('[data-key="app-select-option-29"]')!;
  const list = row.closest('ul')!.parentElement!.getBoundingClientRect();
  const { top, height } = row.getBoundingClientRect();
  // Measures how far down its possible range the row stands. In a list 400 high, a row of 40 has
  // 360 to move in, so 108 from the top gives 0.3. The precision of 1 allows less than 0.05 either
  // way.
  expect((top - list.top) / (list.height - height)).toBeCloseTo(0.3, 1);
});
