import { expect, onTestFinished, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { TextController } from '~/ui/form/TextController';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';
import { KeyboardDismissOnTap } from './KeyboardDismissOnTap';
import '~/core/theme/global.css';

test('where the keyboard lies over the page, what is typed and the button to save it stay in sight', async () => {
  onTestFinished(() => void vi.restoreAllMocks());
  const keyboard = (covered: number, offsetTop: number) => {
    const height = document.documentElement.clientHeight - covered;
    vi.spyOn(visualViewport!, 'height', 'get').mockReturnValue(height);
    vi.spyOn(visualViewport!, 'offsetTop', 'get').mockReturnValue(offsetTop);
    visualViewport!.dispatchEvent(new Event('resize'));
    return { top: offsetTop, bottom: offsetTop + height };
  };
  const { screen } = await renderInApp(
    <KeyboardDismissOnTap>
      <Scaffold title="Not" bottomBar={<button type="button">Kaydet</button>}>
        <div style={{ height: 500 }} />
        <TextField controller={new TextController()} label="Açıklama" />
        <div style={{ height: 500 }} />
      </Scaffold>
    </KeyboardDismissOnTap>,
  );
  const boxOf = (part: { element(): Element }) => part.element().getBoundingClientRect();
  const [title, field, save] = [
    screen.getByRole('heading', { name: 'Not' }),
    screen.getByRole('textbox', { name: 'Açıklama' }),
    screen.getByRole('button', { name: 'Kaydet' }),
  ];
  const whole = boxOf(save).bottom;

  await field.click();
  for (const pushed of [0, 100]) {
    const seen = keyboard(336, pushed);
    expect(boxOf(title).top).toBeGreaterThanOrEqual(seen.top);
    expect(boxOf(field).bottom).toBeLessThanOrEqual(boxOf(save).top);
    expect(boxOf(save).bottom).toBe(seen.bottom);
  }
  // On its side, the phone would have room for nothing but the bars.
  keyboard(document.documentElement.clientHeight - 160, 0);
  expect(boxOf(save).bottom).toBe(whole);

  keyboard(336, 0);
  KeyboardDismissOnTap.dismiss();
  keyboard(0, 0);
  expect(boxOf(save).bottom).toBe(whole);
});
