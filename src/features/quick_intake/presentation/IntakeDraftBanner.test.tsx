/*
 * Checks that the delete button of the banner asks first, and that only the confirming answer
 * deletes the draft.
 */
import { expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { IntakeDraftBanner } from './IntakeDraftBanner';

test.each([
  ['Vazgeç', 0],
  ['Sil', 1],
])('the answer "%s" to the question deletes the draft %i times', async (answer, times) => {
  const onDelete = vi.fn();
  const { screen } = await renderInApp(
    <IntakeDraftBanner message="Taslak açıldı." warning={false} serverRecordsKept onDelete={onDelete} />,
  );
  await screen.getByRole('button', { name: 'Taslağı sil' }).click();
  const question = screen.getByRole('dialog', { name: 'Taslak silinsin mi? Bu bilgiler geri gelmez.' });
  // Comes from serverRecordsKept; without photosLost the sentence about photos is left out.
  await expect.element(question).toHaveTextContent('Sunucuda açılmış müşteri ya da araç kaydı silinmez.');
  expect(onDelete).not.toHaveBeenCalled();
  await question.getByRole('button', { name: answer }).click();
  // The dialog closes only after the answer, so waiting for that keeps the count below from being
  // read too early.
  await expect.element(question).not.toBeInTheDocument();
  expect(onDelete).toHaveBeenCalledTimes(times);
});
