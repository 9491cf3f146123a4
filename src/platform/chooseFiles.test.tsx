import { expect, test, vi } from 'vitest';
import { chooseFiles, openChoosers } from './chooseFiles';

test('a gallery counts as open until it has answered', async () => {
  const click = vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementation(() => {});
  const chosen = chooseFiles({ type: 'image/*' });
  expect(openChoosers.state).toBe(1);
  document.querySelector('input')?.dispatchEvent(new Event('cancel'));
  expect(await chosen).toEqual([]);
  expect(openChoosers.state).toBe(0);
  click.mockRestore();
});
