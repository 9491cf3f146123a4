/*
 * Nests one gradual list in another and records the order in which their parts appear.
 */
import { useEffect } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { OneByOne } from './OneByOne';

const drawn: string[] = [];

/**
 * The effect logs a part once it is mounted, not when it is merely rendered.
 */
function Part({ name }: { name: string }) {
  useEffect(() => void drawn.push(name), [name]);
  return name;
}

test('what stands below a part that is drawn bit by bit waits for the last bit, which would move it', async () => {
  await render(
    <OneByOne>
      <form>
        <OneByOne>
          <Part name="Ad" />
          <Part name="Telefon" />
          <Part name="Not" />
        </OneByOne>
      </form>
      <Part name="Kapalı günler" />
    </OneByOne>,
  );
  // Without the wait, the last name would come before 'Not'.
  await expect.poll(() => drawn).toEqual(['Ad', 'Telefon', 'Not', 'Kapalı günler']);
});
