/*
 * Checks how long content is held back for what loads beside it, using promises that the test
 * settles itself or that never settle. The waits are real time, so the timeouts must be longer
 * than the patience they test.
 */
import { expect, test } from 'vitest';
import { futureProvider } from '~/core/container';
import { renderInApp } from '~/testing/renderInApp';
import { Loaded } from './Loaded';
import { Together } from './Together';

test('what stands beside the content comes with it, also when it fails, but is not waited for without end', async () => {
  const content = Promise.withResolvers<string>();
  const quick = Promise.withResolvers<string>();
  const source = futureProvider(() => content.promise);
  // The first answers when told to, the second never does.
  const besides = [futureProvider(() => quick.promise), futureProvider(() => new Promise(() => {}))];
  const list = (name: string, beside: typeof besides) => (
    <Loaded source={source} besides={beside} placeholder={<p>{name} yükleniyor</p>}>
      {(text) => <p>{`${name}: ${text}`}</p>}
    </Loaded>
  );
  const { screen } = await renderInApp(
    <>
      {list('Yorumlar', besides.slice(0, 1))}
      {list('Personel', besides.slice(1))}
    </>,
  );
  content.resolve('geldi');
  // The content is there, but its neighbour is still on its way, so the placeholder has to stay.
  await expect.element(screen.getByText('Yorumlar yükleniyor')).toBeVisible();
  // A failure counts as an answer: it ends the waiting for this list.
  quick.reject(new Error('Nobody there'));
  await expect.element(screen.getByText('Yorumlar: geldi')).toBeVisible();
  await expect.element(screen.getByText('Personel yükleniyor')).toBeVisible();
  // Nothing will ever come for this one; only running out of patience can show it.
  await expect.element(screen.getByText('Personel: geldi'), { timeout: 3_000 }).toBeVisible();
});

test('a server that says nothing at all keeps nobody from what stands beside its answers', async () => {
  const { screen } = await renderInApp(
    <Together sources={[futureProvider(() => new Promise(() => {}))]}>
      <p>Bize ulaşın</p>
    </Together>,
  );
  // With no answer at all `useHaveCome` waits 3,000 ms, more than after a first answer; five
  // seconds leave room for that.
  await expect.element(screen.getByText('Bize ulaşın'), { timeout: 5_000 }).toBeVisible();
});
