import { type ReactNode, useState } from 'react';
import { useWatch } from '~/core/container';
import { legalGateProvider } from '../legalGateProvider';
import classes from './LegalAcceptanceGate.module.css';
import { LegalGateBody } from './LegalGateBody';

/**
 * Stands before the workshop's tabs. Once they have opened they live on behind the gate when it closes again, with all
 * that was typed there.
 */
export function LegalAcceptanceGate({ children }: { children: ReactNode }) {
  const gate = useWatch(legalGateProvider);
  const isClear = gate.status === 'clear';
  const [opened, setOpened] = useState(isClear);
  if (isClear && !opened) setOpened(true);
  return (
    <>
      {opened && (
        <div className={classes.workshop} hidden={!isClear}>
          {children}
        </div>
      )}
      {!isClear && <LegalGateBody gate={gate} />}
    </>
  );
}
