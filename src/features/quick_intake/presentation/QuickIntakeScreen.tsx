import { useEffect, useEffectEvent, useState } from 'react';
import { useAppContext } from '~/core/router';
import { type IntakeRoute, QuickIntake } from '../QuickIntake';
import { QuickIntakePage } from './QuickIntakePage';

/** Takes a vehicle in: from its plate to a service order on one page. What it was opened with counts only then. */
export function QuickIntakeScreen(route: IntakeRoute) {
  const context = useAppContext();
  const [intake, setIntake] = useState<QuickIntake>();
  const begin = useEffectEvent(() => new QuickIntake(context, route));
  useEffect(() => {
    const begun = begin();
    setIntake(begun);
    return () => begun.dispose();
  }, []);
  return intake && <QuickIntakePage intake={intake} />;
}
