/*
 * Runs the picker of ready answers in a real app, in a dialog beside a text field. The helper
 * starts the app with a role, waits for the settings page and opens the dialog; the tests then
 * cover the three outcomes: a picked answer, a way to write the first one, and nothing at all.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import { startApp } from '~/testing/app';
import { Dialog } from '~/ui/Dialog';
import { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { ReplyTemplatePicker } from './ReplyTemplatePicker';

/**
 * The role matters only where there are no answers: it decides between an offer to add one and an
 * empty place.
 */
async function answer(kind: ReplyTemplateKind, as: 'owner' | 'manager' = 'owner') {
  const app = await startApp({ as, at: '/settings' });
  // The page has to stand before the dialog is put over it.
  await expect.element(app.screen.getByText('Çıkış Yap')).toBeVisible();
  // Ends in a blank on purpose, to show that it gives way to a line break when the answer is
  // added.
  const controller = new TextController('Merhaba ');
  // Not awaited, because the tests go on while the dialog is open. Field and picker share one
  // controller, as they must.
  void app.router.show(
    <Dialog title="Yanıt">
      <TextField controller={controller} label="Cevabınız" maxLines={4} />
      <ReplyTemplatePicker kind={kind} controller={controller} />
    </Dialog>,
  );
  return { ...app, controller };
}

test('a ready answer is added to what was typed, and somebody types on', async () => {
  const { screen, controller } = await answer('reviewReply');
  await screen.getByRole('button', { name: 'Hazır cevap', exact: true }).click();
  await screen.getByRole('button', { name: /^Teşekkür/ }).click();
  // Nobody clicks into the field after picking, so the focus has to come from the picker.
  await expect.element(screen.getByLabelText('Cevabınız')).toHaveFocus();
  await userEvent.keyboard(' Kolay gelsin.');
  // "Merhaba " loses its blank, the answer begins on the second line, and what is typed afterwards
  // stands at the very end.
  const text = 'Merhaba\nGüzel yorumunuz için teşekkür ederiz. Yine bekleriz. Kolay gelsin.';
  await expect.poll(() => controller.text).toBe(text);
});

test('without any, those who may write some are led there', async () => {
  const { screen } = await answer('quoteNote');
  await screen.getByRole('button', { name: 'Hazır cevap ekleyin' }).click();
  await expect.element(screen.getByRole('tab', { name: 'Hazır cevaplar' })).toHaveAttribute('aria-selected', 'true');
  // This note is shown for quote notes alone, so it proves that the kind came along with the
  // address and not just the tab.
  await expect.element(screen.getByText(/^Telefon, e-posta, adres ya da bağlantı yazmayın/)).toBeVisible();
});

test('the others see nothing', async () => {
  const { screen, world } = await answer('quoteNote', 'manager');
  // The button is also missing before the templates were asked for, so checking its absence
  // earlier would prove nothing.
  await expect.poll(() => world.requests.some(({ path }) => path.includes('reply-templates'))).toBe(true);
  await expect.element(screen.getByRole('textbox', { name: 'Cevabınız' })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: /Hazır cevap/ })).not.toBeInTheDocument();
});
