import { afterEach, expect, test } from 'vitest';
import { AppMotion } from '~/core/theme/AppMotion';
import { idle } from '~/core/utils/idle';
import { renderInApp } from '~/testing/renderInApp';
import { touch } from '~/testing/touch';
import { Scaffold } from '~/ui/Scaffold';
import { PlateRefreshIndicator } from './PlateRefreshIndicator';

afterEach(() => {
  AppMotion.isTestMode = true;
});

const drag = (...ys: number[]) => touch(...ys.map((y) => ({ x: 100, y })));

test.each([
  ['with the plate', false],
  ['with a plain ring where motion is not wanted', true],
])('a list is pulled from its top to load anew, %s', async (_, reduced) => {
  AppMotion.isTestMode = reduced;
  const loads: ((reason: Error) => void)[] = [];
  const { screen } = await renderInApp(
    <Scaffold title="Araçlar">
      <PlateRefreshIndicator onRefresh={() => new Promise((_, reject) => loads.push(reject))}>
        <div style={{ height: 2000 }}>34 ABC 123</div>
      </PlateRefreshIndicator>
    </Scaffold>,
  );
  await idle();
  const shown = (name: string) => screen.getByRole(reduced ? 'progressbar' : 'img', { name });

  let letGo = await drag(200, 230, 250);
  await expect.element(shown('Yenilemek için bırakın')).toBeVisible();
  await letGo();
  await expect.element(shown('Yenilemek için bırakın')).not.toBeInTheDocument();
  expect(loads).toHaveLength(0);

  letGo = await drag(200, 300, 400);
  await letGo();
  await expect.element(shown('Yenileniyor')).toBeVisible();
  await (await drag(200, 300, 400))();
  expect(loads).toHaveLength(1);
  loads[0]?.(new Error('offline'));
  await expect.element(shown('Yenileniyor')).not.toBeInTheDocument();

  await (await drag(400, 300, 200))();
  await expect.poll(() => screen.getByText('34 ABC 123').element().getBoundingClientRect().top).toBeLessThan(0);
  await (await drag(200, 300, 400))();
  expect(loads).toHaveLength(1);
});
