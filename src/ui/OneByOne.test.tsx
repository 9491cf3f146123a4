/*
 * Mounts parts in a browser and checks when `OneByOne` lets each of them in. Every `Part` pushes
 * its name to the shared `drawn` list from an effect, so the list shows the order in which parts
 * were committed. It is emptied before each test.
 */
import { useEffect } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { StackItemContext } from '~/core/router/AppContext';
import type { Page } from '~/core/router/AppRouter';
import { Entries } from '~/core/router/Entries';
import { AtOnce, OneByOne } from './OneByOne';

const drawn: string[] = [];

beforeEach(() => {
  drawn.length = 0;
});

function Part({ name }: { name: string }) {
  useEffect(() => void drawn.push(name), [name]);
  return name;
}

test('what stands below a part that is drawn bit by bit waits for the last bit, which would move it', async () => {
  // `AtOnce` is true by default, so it has to be turned off here for parts to come frame by frame.
  await render(
    <AtOnce value={false}>
      <OneByOne>
        <form>
          <OneByOne>
            <Part name="Ad" />
            <Part name="Telefon" />
            <Part name="Not" />
          </OneByOne>
        </form>
        <Part name="Kapalı günler" />
      </OneByOne>
    </AtOnce>,
  );
  await expect.poll(() => drawn).toEqual(['Ad', 'Telefon', 'Not', 'Kapalı günler']);
});

test('a form that is drawn anew with something changed in it has all of its fields at once', async () => {
  const entries = new Entries();
  // What is read now differs from the remembered `before`, which stands for a changed field.
  entries.join({ memory: { before: '""' }, read: () => 'Kiraz', put: () => {} });
  await render(
    <StackItemContext value={{ entries } as Page}>
      <AtOnce value={false}>
        <OneByOne>
          <Part name="Ad" />
          <Part name="Telefon" />
          <Part name="Not" />
        </OneByOne>
      </AtOnce>
    </StackItemContext>,
  );
  // Read once, without polling: parts left for later frames would be missing.
  expect(drawn).toEqual(['Ad', 'Telefon', 'Not']);
});
