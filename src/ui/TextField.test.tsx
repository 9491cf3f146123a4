/*
 * Types, taps and composes text in real browser fields, then reads the outcome from the input,
 * from the TextController behind it, or from both. The controller has to end up with the formatted
 * text, whichever way the text came in. Some cases set a Form around the field, since it has a say
 * in where Enter leads.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { renderInApp } from '~/testing/renderInApp';
import { Form } from './form/Form';
import { FormController } from './form/FormController';
import { numbers } from './form/numbers';
import { TextController } from './form/TextController';
import { TextField } from './TextField';

test("the done key ends the typing and goes to the field's own action before the form's", async () => {
  const [onSubmitted, onSubmit] = [vi.fn(), vi.fn()];
  const screen = await render(
    <Form form={new FormController()} onSubmit={onSubmit}>
      <TextField controller={new TextController()} label="Ara" onSubmitted={onSubmitted} />
    </Form>,
  );
  const field = screen.getByLabelText('Ara');
  // With an onSubmitted of its own, the field handles Enter itself even inside a form:
  // preventDefault keeps the form from submitting, and the field blurs before its action gets the
  // text.
  await userEvent.type(field, 'fren{Enter}');
  expect(onSubmitted.mock.calls).toEqual([['fren']]);
  expect(onSubmit).not.toHaveBeenCalled();
  await expect.element(field).not.toHaveFocus();
});

test('the browser remembers only what a field says to be of the user himself', async () => {
  const field = (label: string, own?: 'tel') => (
    <TextField controller={new TextController()} label={label} autoComplete={own} />
  );
  const screen = await render(
    <>
      {field('Müşterinin telefonu')}
      {field('Telefonum', 'tel')}
    </>,
  );
  const remembered = screen
    .getByRole('textbox')
    .elements()
    .map((input) => (input as HTMLInputElement).autocomplete);
  expect(remembered).toEqual(['off', 'tel']);
});

test('what the format drops leaves the caret where it was', async () => {
  const controller = new TextController('1234');
  const digits = (text: string) => text.replace(/\D/g, '');
  const screen = await render(<TextField controller={controller} label="Km" format={digits} />);
  const field = screen.getByLabelText('Km');
  (field.element() as HTMLInputElement).focus();
  // The caret stands after the 1 when "a" makes the text 1a234. The format gives back 1234, and
  // the caret goes to the length of the formatted "1a", which is 1, so the 9 lands there. Without
  // that, setting the value would send the caret to the end and give 12349.
  await userEvent.keyboard('{Home}{ArrowRight}a9');
  expect(controller.text).toBe('19234');
});

test('a number that nobody has typed makes way for what is, until a second tap sets the cursor', async () => {
  const pieces = new TextController('1');
  const screen = await render(
    <Form form={new FormController()} onSubmit={() => {}}>
      <TextField controller={new TextController()} label="Parça" />
      <TextField controller={pieces} label="Adet" number={numbers.whole} />
    </Form>,
  );
  const field = screen.getByLabelText('Adet');
  // Returns what the keys made of the number, then sets it back to 1 and leaves the field, so that
  // the next case starts from a number nobody has typed.
  const type = async (keys: string) => {
    await userEvent.keyboard(keys);
    const { text } = pieces;
    pieces.text = '1';
    (document.activeElement as HTMLElement).blur();
    return text;
  };
  await field.click();
  expect(await type('2')).toBe('2');
  await field.click();
  await field.click();
  // After the second tap the 1 stays, so the 2 is appended to it.
  expect(await type('{End}2')).toBe('12');
  // As a dialog does that opens.
  pieces.focus();
  await field.click();
  expect(await type('2')).toBe('2');
  await screen.getByLabelText('Parça').click();
  expect(await type('{Enter}2')).toBe('2');
  // As a usual price that follows from a choice.
  pieces.text = '900';
  await field.click();
  expect(await type('15')).toBe('15');
  // The field itself calls enter() for what is typed, unlike a plain change of text. The 15
  // therefore counts as typed, and a single tap lets the 0 follow it.
  pieces.enter('15');
  await field.click();
  expect(await type('{End}0')).toBe('150');
});

test('a telephone number loses what nobody dials', async () => {
  const controller = new TextController();
  const screen = await render(<TextField controller={controller} label="Telefon" inputMode="tel" />);
  // The default format for "tel" drops the invisible direction mark in front and the zero in
  // brackets.
  await screen.getByLabelText('Telefon').fill('\u202a+90 (0) 532 123 45 67');
  expect(controller.text).toBe('+90 532 123 45 67');
});

test('a keyboard that puts words together gets each letter into the field once', async () => {
  const controller = new TextController();
  const capitals = (text: string) => text.toUpperCase().replace(/[^A-Z0-9]/g, '');
  const screen = await render(<TextField controller={controller} label="Şasi no" format={capitals} />);
  const field = screen.getByLabelText('Şasi no');
  (field.element() as HTMLInputElement).focus();
  // Each step sends the whole word so far, not just the new letter. Until the word ends, the dash
  // and the small letters stay in the field.
  for (const text of ['w', 'wv', 'wv-', 'wv-w']) {
    await cdp().send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  }
  // This ends the composition; endWord() then turns wv-w into WVW and passes it on to the
  // controller.
  await cdp().send('Input.insertText', { text: 'wv-w' });
  await expect.element(field).toHaveValue('WVW');
  expect(controller.text).toBe('WVW');
});

test('a hint that is too long for one line is read whole, until somebody types', async () => {
  const text = 'Plaka, müşteri adı/telefonu ya da iş emri no';
  const { screen } = await renderInApp(
    <div style={{ width: 260 }}>
      <TextField controller={new TextController()} hint={text} />
    </div>,
  );
  const hint = screen.getByText(text);
  const { scrollHeight, clientHeight } = hint.element();
  // No taller than its own box: the hint wraps within the 260 px and nothing of it is cut off.
  expect(scrollHeight).toBeLessThanOrEqual(clientHeight);
  await screen.getByRole('textbox', { name: text }).fill('34');
  await expect.element(hint).not.toBeVisible();
});

test('where the browser leaves text areas as they are, they still grow to their last line', async () => {
  onTestFinished(() => void vi.restoreAllMocks());
  // Every CSS.supports query now answers no, and the style below stops the browser from sizing the
  // area itself, so any growth has to come from script.
  vi.spyOn(CSS, 'supports').mockReturnValue(false);
  const controller = new TextController();
  const screen = await render(
    <>
      <style>{'textarea { field-sizing: fixed !important }'}</style>
      <TextField controller={controller} label="Not" maxLines={5} />
    </>,
  );
  const area = screen.getByLabelText('Not').element();
  const empty = area.clientHeight;
  // Set from code, so there is no input event: the height has to follow the controller's text.
  controller.text = '1\n2\n3\n4\n5';
  await expect.poll(() => area.clientHeight).toBeGreaterThan(2 * empty);
  expect(area.scrollHeight).toBe(area.clientHeight);
  controller.text = '';
  await expect.poll(() => area.clientHeight).toBe(empty);
});
