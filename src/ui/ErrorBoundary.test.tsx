import { type ReactNode, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { renderInApp } from '~/testing/renderInApp';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';

let broken = true;
const reported = vi.fn();

beforeEach(() => {
  broken = true;
  reported.mockReset();
  vi.stubGlobal('reportError', reported);
  // React also tells the developer.
  const consoleError = vi.spyOn(console, 'error').mockImplementation(() => {});
  return () => {
    consoleError.mockRestore();
    vi.unstubAllGlobals();
  };
});

function Fragile({ children }: { children: ReactNode }) {
  if (broken) throw new Error('broken');
  return children;
}

function Order() {
  const note = useTextController();
  const [draws, setDraws] = useState(0);
  return (
    <Scaffold title="İş emri" contentWidth={640}>
      <Form form={useForm()}>
        <TextField controller={note} label="Not" />
        <Fragile>Parçalar</Fragile>
      </Form>
      <SectionCard title="Ödeme" icon="">
        <Fragile>Kalan</Fragile>
        Vade
      </SectionCard>
      <Button onPressed={() => setDraws(draws + 1)}>Yenile</Button>
    </Scaffold>
  );
}

test('a failing part of a page takes neither the others nor what is typed, and can be tried again', async () => {
  const { screen } = await renderInApp(<Order />);
  const note = screen.getByLabelText('Not');
  await userEvent.type(note, 'Fren sesi');
  await expect.element(screen.getByText('Vade')).toBeVisible();
  const retry = screen.getByRole('button', { name: 'Tekrar dene' });
  await screen.getByRole('button', { name: 'Yenile' }).click();
  expect([retry.elements().length, reported.mock.calls.length]).toEqual([2, 2]);

  broken = false;
  await retry.first().click();
  await expect.element(screen.getByText('Parçalar')).toBeVisible();
  await screen.getByRole('button', { name: 'Yenile' }).click();
  await expect.element(screen.getByText('Kalan')).toBeVisible();
  await expect.element(note).toHaveValue('Fren sesi');
});

test.each(['frame', 'page'])('a %s that failed once comes back when its tab is opened again', async (place) => {
  const { screen, router } = await renderInApp('home', [
    {
      name: 'tabs',
      frame: ({ children }) => (place === 'frame' ? <Fragile>{children}</Fragile> : children),
      routes: [{ path: '/orders', build: () => (place === 'page' ? <Fragile>İş Emirleri</Fragile> : 'İş Emirleri') }],
    },
  ]);
  router.go('/orders');
  await expect.element(screen.getByText('Bir şeyler ters gitti')).toBeVisible();
  broken = false;
  router.go('/orders');
  await expect.element(screen.getByText('İş Emirleri')).toBeVisible();
});
