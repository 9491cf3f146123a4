import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderInApp } from '~/testing/renderInApp';
import { Form } from '~/ui/form/Form';
import { FormController } from '~/ui/form/FormController';
import { TextController } from '~/ui/form/TextController';
import { KeyboardDismissOnTap } from '~/ui/KeyboardDismissOnTap';
import { TextField } from '~/ui/TextField';
import { CatalogAutocompleteField } from './CatalogAutocompleteField';

const cars = ['Clio', 'Clio Sport', 'Megane', 'Captur', 'Symbol', 'Fluence', 'Kadjar', 'Koleos', 'Twingo', 'Zoe'];

async function show({ readOnly = false, text = '' } = {}) {
  const controller = new TextController(text);
  const { screen } = await renderInApp(
    <KeyboardDismissOnTap>
      {/* The list would also have room above the field. */}
      <div style={{ height: 200 }} />
      <Form form={new FormController()}>
        <CatalogAutocompleteField
          label="Model"
          controller={controller}
          options={() => cars}
          readOnly={readOnly}
          photoFillMark={<button type="button">Fotoğraftan</button>}
          advanceOnSelect
        />
        <TextField label="Renk" controller={new TextController()} />
      </Form>
    </KeyboardDismissOnTap>,
  );
  return { controller, field: screen.getByLabelText('Model'), next: screen.getByLabelText('Renk'), screen };
}

test('a tapped suggestion becomes the text, and the next field has its turn', async () => {
  const { controller, field, next, screen } = await show();
  await userEvent.type(field, 'cli');
  await expect
    .poll(() =>
      screen
        .getByRole('option')
        .elements()
        .map((option) => option.textContent),
    )
    .toEqual(['Clio', 'Clio Sport']);
  const top = (element: Element) => element.getBoundingClientRect().top;
  expect(top(screen.getByRole('listbox').element())).toBeGreaterThan(top(field.element()));
  await screen.getByRole('option', { name: 'Clio', exact: true }).click();
  expect(controller.text).toBe('Clio');
  await expect.element(next).toHaveFocus();
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
});

test('the keyboard leads through the list, and its done key leaves the text as typed', async () => {
  const { controller, field, screen } = await show();
  await userEvent.type(field, 'cli{ArrowUp}');
  await expect.element(screen.getByRole('option', { name: 'Clio Sport' })).toHaveAttribute('aria-selected', 'true');
  await userEvent.keyboard('{Enter}');
  expect(controller.text).toBe('cli');
});

test('a finger that scrolls the list does not close it', async () => {
  const { field, screen } = await show();
  await field.click();
  const option = screen.getByRole('option', { name: 'Zoe' });
  await expect.element(option).toBeInTheDocument();
  option.element().dispatchEvent(new PointerEvent('pointercancel', { bubbles: true }));
  await expect.element(field).toHaveFocus();
});

test('what is read-only gets no proposals', async () => {
  const { field, screen } = await show({ readOnly: true });
  await field.click();
  await expect.element(field).toHaveFocus();
  expect(screen.getByRole('option').elements()).toEqual([]);
});
