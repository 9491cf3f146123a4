import { useEffect, useState } from 'react';
import { useAppContext } from '~/core/router';
import { useLatest } from '~/core/utils/useLatest';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { type IntakeRoute, QuickIntake } from '../QuickIntake';
import { QuickIntakePage } from './QuickIntakePage';

interface QuickIntakeScreenProps extends Omit<IntakeRoute, 'appointment'> {
  /** The request that the page was opened from, if it was one. */
  handed: unknown;
}

/** Takes a vehicle in: from its plate to a service order on one page. What it was opened with counts only then. */
export function QuickIntakeScreen({ handed, ...route }: QuickIntakeScreenProps) {
  const context = useAppContext();
  const [intake, setIntake] = useState<QuickIntake>();
  const appointment = AppointmentRequestItem.is(handed) ? handed : undefined;
  const begin = useLatest(() => new QuickIntake(context, { ...route, appointment }));
  useEffect(() => {
    const begun = begin();
    setIntake(begun);
    return () => begun.dispose();
  }, []);
  return intake && <QuickIntakePage intake={intake} />;
}
