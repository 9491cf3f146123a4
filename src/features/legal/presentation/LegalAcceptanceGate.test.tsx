/*
 * Drives the gate by setting its state directly and watches an input behind it. The input must not
 * exist before the gate has first been clear, and after that it may be hidden but not removed.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ContainerContext } from '~/core/container';
import { startSession } from '~/testing/session';
import { LegalGateState } from '../LegalGateState';
import { legalGateProvider } from '../legalGateProvider';
import { LegalAcceptanceGate } from './LegalAcceptanceGate';

test('the workshop opens only when nothing waits, and keeps what was typed when the gate closes for a while', async () => {
  const { container } = startSession();
  const gate = container.read(legalGateProvider.controller);
  const screen = await render(
    <ContainerContext value={container}>
      <LegalAcceptanceGate>
        <input aria-label="Plaka" />
      </LegalAcceptanceGate>
    </ContainerContext>,
  );
  const field = screen.getByLabelText('Plaka');
  await expect.element(field).not.toBeInTheDocument();
  gate.state = LegalGateState.clear;
  await field.fill('34 ABC 12');
  // The workshop stays mounted from here on, so the field is still in the document and only
  // invisible.
  gate.state = LegalGateState.checking;
  await expect.element(field).not.toBeVisible();
  gate.state = LegalGateState.clear;
  await expect.element(field).toBeVisible();
  // The input keeps its value in the DOM alone, so a remount in between would have emptied it.
  await expect.element(field).toHaveValue('34 ABC 12');
});
