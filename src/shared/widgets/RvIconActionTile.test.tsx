import notifications from 'icon:notifications';
import { expect, onTestFinished, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { RvActionGrid } from './RvActionGrid';
import { RvIconActionTile } from './RvIconActionTile';

test('a long word stays whole where the text size is large', async () => {
  document.documentElement.style.fontSize = '125%';
  onTestFinished(() => {
    document.documentElement.style.fontSize = '';
  });
  const { screen } = await renderInApp(
    <RvActionGrid>
      <RvIconActionTile icon={notifications} label="Hatırlatmalar" onTap={() => {}} />
    </RvActionGrid>,
  );
  const label = screen.getByText('Hatırlatmalar').element();
  const word = document.createRange();
  word.selectNodeContents(label);
  expect(word.getClientRects()).toHaveLength(1);
  const tile = screen.getByRole('button', { name: 'Hatırlatmalar' }).element();
  expect(word.getBoundingClientRect().width).toBeLessThan(tile.clientWidth);
});
