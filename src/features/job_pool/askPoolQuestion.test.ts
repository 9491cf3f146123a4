/*
 * Checks that asking again after a lost reply finds the question already on the lead instead of
 * adding it a second time.
 */
import { expect, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { startSession } from '~/testing/session';
import { askPoolQuestionProvider } from './askPoolQuestionProvider';

test('a question whose reply was lost is asked once', async () => {
  const { container, network, world } = startSession({ as: 'owner' });
  // The session has to know its member before a wish can be made in that member's name.
  await expect.poll(() => container.read(authControllerProvider).user).toBeDefined();
  const lead = world.poolLeads.find(({ status, poster_id }) => status === 'open' && poster_id !== 1)!;
  const questionText = 'Parça sizden mi?';
  const ask = () => container.read(askPoolQuestionProvider)({ leadId: String(lead.id), questionText });
  // The request still arrives but its reply is not heard, so the first try fails although the
  // question is stored.
  network.deaf = true;
  await expect(ask()).rejects.toThrow();
  network.deaf = false;
  await ask();
  expect(world.poolQuestions.filter(({ question_text }) => question_text === questionText)).toHaveLength(1);
});
