/*
 * Renders real forms in a browser and drives them both ways: through the controllers, by setting
 * texts and calling `validate` or `reset`, and through the keyboard, by typing and pressing Enter.
 * Each test makes its own controllers, so no state passes between them.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TextField } from '../TextField';
import { Form } from './Form';
import { FormController } from './FormController';
import { TextController } from './TextController';

const filled = (name: string) => (text: string) => (text ? undefined : `${name} girin`);

test('checking leads to the first wrong field on the page, however late it came', async () => {
  const form = new FormController();
  const [name, phone] = [new TextController(), new TextController()];
  const page = (withName: boolean) => (
    <Form form={form}>
      {withName && <TextField controller={name} label="Ad" validator={filled('Ad')} />}
      <TextField controller={phone} label="Telefon" validator={filled('Telefon')} />
    </Form>
  );
  // The phone field joins the form first and the name field second, though it stands above. Focus
  // lands on "Ad" only because `validate` sorts by place in the document, not by order of joining.
  const screen = await render(page(false));
  await screen.rerender(page(true));
  expect(form.validate()).toBe(false);
  await expect.element(screen.getByLabelText('Ad')).toHaveFocus();
  await expect.element(screen.getByText('Telefon girin')).toBeVisible();
  name.text = 'Ayşe';
  phone.text = '0532';
  expect(form.validate()).toBe(true);
  // Both texts are still valid here: it is false because unmounting hands `attach` a null.
  await screen.unmount();
  expect(form.validate()).toBe(false);
});

test('an error goes with the text that it was about and does not come back with it', async () => {
  const form = new FormController();
  const [password, again] = [new TextController('gizli1'), new TextController('gizli2')];
  const same = (text: string) => (text === password.text ? undefined : 'Şifreler eşleşmiyor');
  const screen = await render(
    <Form form={form}>
      <TextField controller={again} label="Şifre (tekrar)" validator={same} />
    </Form>,
  );
  const error = screen.getByText('Şifreler eşleşmiyor');
  form.validate();
  await expect.element(error).toBeVisible();
  password.text = 'gizli2';
  // The error is tied to the value "gizli2". The "x" makes it "gizli2x", which drops the error;
  // deleting it restores the value, but no validator runs again.
  await userEvent.type(screen.getByLabelText('Şifre (tekrar)'), 'x{Backspace}');
  expect(again.text).toBe('gizli2');
  await expect.element(error).not.toBeInTheDocument();

  again.text = 'başka';
  form.validate();
  form.reset();
  await expect.element(screen.getByLabelText('Şifre (tekrar)')).toHaveValue('gizli2');
  await expect.element(error).not.toBeInTheDocument();
});

test.each([
  ['moves on and closes the keyboard, but does not send what can not be undone', false],
  ['sends from the last field what has one purpose', true],
])('the enter key %s', async (_, submitsOnEnter) => {
  const onSubmit = vi.fn();
  const screen = await render(
    <Form form={new FormController()} onSubmit={onSubmit} submitsOnEnter={submitsOnEnter}>
      <TextField controller={new TextController()} label="E-posta" />
      <TextField controller={new TextController()} label="Telefon" readOnly />
      <TextField controller={new TextController()} label="Kod" />
      <input type="checkbox" />
      <button type="submit">Gönder</button>
    </Form>,
  );
  // Enter skips "Telefon", since a read-only input does not match `:read-write`.
  await userEvent.type(screen.getByLabelText('E-posta'), 'a{Enter}');
  const last = screen.getByLabelText('Kod');
  await expect.element(last).toHaveFocus();
  expect(onSubmit).not.toHaveBeenCalled();
  // The checkbox can't be typed into either, so "Kod" is last: Enter blurs it, or is left to the
  // browser, which submits.
  await userEvent.keyboard('{Enter}');
  await expect.element(last).not.toHaveFocus();
  expect(onSubmit).toHaveBeenCalledTimes(submitsOnEnter ? 1 : 0);
});
