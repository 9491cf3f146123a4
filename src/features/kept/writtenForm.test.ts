/*
 * Checks that restoring a written form fills the empty field and keeps newer typing.
 */
import { expect, test } from 'vitest';
import { TextController } from '~/ui/form/TextController';
import { readForm, writtenForm } from './writtenForm';

test('a form that comes back leaves alone what somebody has typed since', () => {
  const fields = () => ({ problem: new TextController(), note: new TextController() });
  const former = fields();
  former.problem.enter('Fren sesi');
  former.note.enter('Sabah aransın');
  const now = fields();
  // Both notes were touched, so the untouched list cannot protect this one; `before` must.
  now.note.enter('Akşam aransın');
  readForm(writtenForm({}, {}, former), {}, now);
  expect([now.problem.text, now.note.text]).toEqual(['Fren sesi', 'Akşam aransın']);
});
