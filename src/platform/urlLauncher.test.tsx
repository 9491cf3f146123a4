import { expect, onTestFinished, test } from 'vitest';
import { browserUrlLauncher } from './urlLauncher';

test('a link counts as opened once something else has come to the front', async () => {
  const { onnavigate } = navigation;
  onTestFinished(() => {
    navigation.onnavigate = onnavigate;
  });
  const left: string[] = [];
  navigation.onnavigate = (event) => {
    event.preventDefault();
    left.push(event.destination.url);
  };

  const open = () => browserUrlLauncher.open('geo:41,29', 'external');
  const taken = open();
  window.dispatchEvent(new Event('blur'));
  expect(await taken).toBe(true);
  expect(await open()).toBe(false);
  expect(left).toEqual(['geo:41,29', 'geo:41,29']);
});
