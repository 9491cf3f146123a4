/*
 * Pins down when the legal gate asks for pending documents and which answers it heeds. Some tests
 * watch the requests of a started session through `network.intercept`; the others take a gate from
 * `openGate`, whose repository leaves each question open until the test settles it by number. They
 * then compare `seen`, the ordered list of states the gate went through, so a state too many fails
 * as surely as a missing one.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Container, override } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { legalRepositoryProvider } from '~/data/providers/legalRepositoryProvider';
import { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';
import type { LegalRepository } from '~/domain/repositories/LegalRepository';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { legalGateProvider } from './legalGateProvider';

const documents = (keys: string[]) => keys.map((key) => PendingLegalDocument.fromJson({ key }));

/** The gate of a signed-in member. What it asks is answered by the test, in any order. */
async function openGate() {
  const { client } = startSession({ as: 'owner' });
  const asked: { resolve: (rest: PendingLegalDocument[]) => void; reject: (error: Error) => void }[] = [];
  const ask = () => new Promise<PendingLegalDocument[]>((resolve, reject) => asked.push({ resolve, reject }));
  // Checks and acceptances share one queue, so a question's number is its place among both.
  const repository: LegalRepository = { fetchPending: ask, accept: ask };
  const container = new Container({ overrides: [override(legalRepositoryProvider, () => repository)] });
  onTestFinished(() => container.dispose());

  const seen: string[] = [];
  container.listen(legalGateProvider, ({ status, pending }) => {
    seen.push([status, ...pending.map(({ key }) => key)].join(' '));
  });
  // Once the user is there, question 0 is the session's own check, and what a test starts counts
  // from 1.
  await expect.poll(() => container.read(authControllerProvider).user).toBeDefined();
  expect(asked).toHaveLength(1);
  return {
    seen,
    asked,
    client,
    auth: container.read(authControllerProvider.controller),
    gate: container.read(legalGateProvider.controller),
    write: () => {
      container.read(dataVersionProvider.controller).state++;
    },
    // A number not yet asked is passed over silently; the mistake shows only in `seen`.
    answer: (question: number, ...keys: string[]) => {
      asked[question]?.resolve(documents(keys));
      return settled();
    },
    fail: (question: number) => {
      asked[question]?.reject(new Error('no connection'));
      return settled();
    },
  };
}

test('what a member has to accept is asked beside who it is', async () => {
  const { container, network } = startSession({ as: 'owner' });
  const asked: string[] = [];
  network.intercept = ({ url }) => {
    asked.push(new URL(url).pathname);
    // Neither request is ever answered, so both paths appear only if neither waits for the other.
    return new Promise(() => {});
  };
  container.read(legalGateProvider);
  await expect.poll(() => asked).toEqual(['/api/legal/pending', '/api/auth/me']);
});

test('who has nothing to accept never meets the gate, though that is known a moment after who it is', async () => {
  const { container, network } = startSession({ as: 'owner' });
  network.intercept = async ({ url }) => {
    if (url.endsWith('/legal/pending')) await new Promise((resolve) => setTimeout(resolve, 30));
    return undefined;
  };
  // A look that found 'checking' would stay in the list, and the poll could never match.
  const met: string[] = [];
  // The router asks the guards a moment after each change.
  const look = () => setTimeout(() => met.push(container.read(legalGateProvider).status));
  container.read(legalGateProvider);
  container.listen(authControllerProvider, ({ user }) => user && look());
  await expect.poll(() => met).toEqual(['clear']);
});

test('a member is checked when the session begins, not when the workshop is read anew', async () => {
  const { seen, asked, auth, answer } = await openGate();
  await answer(0);
  // A new object with the same content, so a gate that went by the business's identity would ask
  // again.
  auth.setBusiness({ ...auth.state.business! });
  await auth.refreshBusiness();
  expect(seen).toEqual(['checking', 'clear']);
  expect(asked).toHaveLength(1);
});

// Question 1 fails and the gate stays clear; question 2 brings 'terms' and closes it with no
// 'checking' between. The last write meets a closed gate, so that check does show.
test('after a write a clear gate asks unseen and closes only for a document', async () => {
  const { seen, answer, fail, write } = await openGate();
  await answer(0);
  write();
  await fail(1);
  write();
  await answer(2, 'terms');
  write();
  expect(seen).toEqual(['checking', 'clear', 'pending terms', 'checking']);
});

test('requests that the server refused start one check between them', async () => {
  const { seen, asked, client, answer, fail } = await openGate();
  await fail(0);
  // Three refusals while question 1 is open add no question 2.
  for (let i = 0; i < 3; i++) client.onLegalRequired?.();
  await answer(1, 'terms', 'dpa');
  expect(seen).toEqual(['checking', 'error', 'checking', 'pending terms dpa']);
  expect(asked).toHaveLength(2);
});

test('only the latest of two checks counts', async () => {
  const { seen, answer, write } = await openGate();
  write();
  await answer(1, 'terms');
  // This late, empty answer would open the gate if it counted.
  await answer(0);
  expect(seen).toEqual(['checking', 'pending terms']);
});

test('acceptance leaves what remains, and a check that began before its answer counts no more', async () => {
  const { seen, answer, gate, write } = await openGate();
  await answer(0, 'terms', 'dpa');
  void gate.accept(['terms']);
  // Acceptance is question 1 and this check question 2. Its answer still names 'terms', and
  // heeding it would bring back a document already accepted.
  write();
  await answer(1, 'dpa');
  await answer(2, 'terms', 'dpa');
  expect(seen).toEqual(['checking', 'pending terms dpa', 'checking', 'pending dpa']);
});

test('a failed acceptance reaches the caller and changes nothing', async () => {
  const { seen, answer, fail, gate } = await openGate();
  await answer(0, 'terms');
  // The expectation is attached before the failure, so the rejection never goes unhandled.
  const accepted = expect(gate.accept(['terms'])).rejects.toThrow('no connection');
  await fail(1);
  await accepted;
  expect(seen).toEqual(['checking', 'pending terms']);
});

// Both empty answers would clear the gate: question 0 comes when nobody is signed in, question 1
// when the next member's own check is still open.
test('answers to a member who has left open nothing for the next one', async () => {
  const { seen, answer, auth, gate } = await openGate();
  const { user, business } = auth.state;
  void gate.accept(['terms']);
  auth.state = { initializing: false };
  await answer(0);
  auth.state = { initializing: false, business, user: { ...user!, id: 'somebody else' } };
  await answer(1);
  expect(seen).toEqual(['checking', 'idle', 'checking']);
});
