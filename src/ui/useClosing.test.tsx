/*
 * Puts every control that can be closed into one form and closes them all through a shared state,
 * as a running save would. A control that was open before must keep the focus yet react to neither
 * keys nor clicks, and work again afterwards. One that was closed from the start must not take the
 * focus at all.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { StateController, useController } from '~/core/container';
import { renderInApp } from '~/testing/renderInApp';
import { Button } from './Button';
import { Chip } from './Chip';
import { Form, useForm } from './form/Form';
import { useTextController } from './form/useTextController';
import { IconButton } from './IconButton';
import { Menu } from './Menu';
import { Switch } from './Switch';
import { TextField } from './TextField';

/**
 * Shared by all the controls and by the form, so a single check covers whichever of them might
 * respond.
 */
const act = vi.fn();

function Controls({ opening }: { opening: StateController<boolean> }) {
  const enabled = useController(opening);
  const note = useTextController('');
  return (
    <Form form={useForm()} onSubmit={act} submitsOnEnter>
      <Button type="submit" enabled={enabled}>
        Gönder
      </Button>
      <Button busy={!enabled} onPressed={act}>
        Kaydet
      </Button>
      <IconButton icon="" tooltip="Sil" enabled={enabled} onPressed={act} />
      <Chip label="Boya" enabled={enabled} onTap={act} />
      <Switch label="Açık" value={false} enabled={enabled} onChanged={act} />
      <Menu tooltip="Diğer" enabled={enabled} entries={[{ label: 'Taşı', onSelected: act }]} />
      <TextField controller={note} label="Not" enabled={enabled} />
    </Form>
  );
}

test.each([
  ['button', 'Gönder'],
  ['button', 'Kaydet'],
  ['button', 'Sil'],
  ['button', 'Boya'],
  ['button', 'Diğer'],
  ['switch', 'Açık'],
  ['textbox', 'Not'],
])('a %s named %s keeps the focus while something is sent, and does nothing', async (role, name) => {
  // The spy outlives each case, so earlier calls must not count here.
  act.mockClear();
  const opening = new StateController(true);
  const { screen } = await renderInApp(<Controls opening={opening} />);
  const control = screen.getByRole(role, { name });
  const element = control.element() as HTMLElement;
  // Focused while still open: closing it afterwards is what could take the focus away.
  element.focus();
  opening.state = false;
  await expect.element(control).toBeDisabled();
  // Enter could press a button or submit the form from the text field; the space and the letter
  // could press a button or change the text.
  await userEvent.keyboard('{Enter} a');
  element.click();
  expect(document.activeElement).toBe(element);
  expect(act).not.toHaveBeenCalled();
  await expect.element(screen.getByLabelText('Not')).toHaveValue('');
  // The menu button calls nothing when it opens, so the spy alone would not notice it.
  await expect.element(screen.getByRole('menu')).not.toBeInTheDocument();
  opening.state = true;
  await expect.element(control).toBeEnabled();
});

test('what is closed from the beginning takes no focus', async () => {
  const { screen } = await renderInApp(<Controls opening={new StateController(false)} />);
  // Never having been open, the button is really `disabled`, and browsers ignore `focus()` on
  // that.
  (screen.getByRole('button', { name: 'Gönder' }).element() as HTMLElement).focus();
  await expect.element(screen.getByRole('button', { name: 'Gönder' })).not.toHaveFocus();
});
