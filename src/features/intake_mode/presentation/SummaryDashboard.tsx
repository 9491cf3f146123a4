import speed from 'icon:speed';
import { useEffect, useState } from 'react';
import { useController } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { parseInteger } from '~/core/utils/json';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Chip } from '~/ui/Chip';
import { TextController } from '~/ui/form/TextController';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import type { IntakeSessionController } from '../IntakeSessionController';
import { intakeWarningLightLabel } from '../intakeWarningLights';
import classes from './SummaryDashboard.module.css';

const LONGEST = 7;

export function SummaryDashboard({ session }: { session: IntakeSessionController }) {
  const { km, kmSource, warningLights } = useController(session);
  const [text] = useState(() => new TextController(km?.toString()));
  const isTyped = kmSource === 'user';
  useEffect(() => {
    // It may be read while the page is open, or go with its photo.
    if (!isTyped) text.text = km?.toString() ?? '';
  }, [isTyped, km, text]);
  return (
    <SectionCard title="Kilometre ve göstergeler" icon={speed}>
      <TextField
        controller={text}
        label="Kilometre"
        trailing={<span className={classes.unit}>km</span>}
        helper={kmSource === 'device' ? 'Göstergeden okundu — kontrol edin' : undefined}
        inputMode="numeric"
        format={(typed) => digitsOf(typed).slice(0, LONGEST)}
        onChanged={(typed) => session.setKm(parseInteger(typed))}
        dataKey="summary-km"
      />
      {warningLights.length > 0 && (
        <div className={classes.lights}>
          <Text weight={800} dataKey="summary-lights">
            {session.warningLightsLine}
          </Text>
          <div className={classes.chips}>
            {warningLights.map((key) => (
              <Chip
                key={key}
                label={intakeWarningLightLabel(key)}
                onDeleted={() => session.removeWarningLight(key)}
                dataKey={`light-${key}`}
              />
            ))}
          </div>
        </div>
      )}
    </SectionCard>
  );
}
