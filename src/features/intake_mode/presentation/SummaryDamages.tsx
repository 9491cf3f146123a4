import carCrash from 'icon:car_crash';
import twoWheeler from 'icon:two_wheeler';
import type { ReactNode } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { intakeZoneByKey } from '../IntakeDamageZone';
import type { IntakeSessionController } from '../IntakeSessionController';
import type { IntakeShot } from '../IntakeShot';
import { DamageSketch, SketchMark } from './DamageSketch';
import { IntakeKrokiMark } from './IntakeKrokiMark';
import { IntakeThumbnail } from './IntakeThumbnail';
import { openShot } from './openShot';
import classes from './SummaryDamages.module.css';

/** Where the vehicle is damaged, on its sketch and by its photos. */
export function SummaryDamages({ session }: { session: IntakeSessionController }) {
  useController(session);
  const context = useAppContext();
  const { zonesEnabled, confirmedDamages: confirmed, pendingDamages: pending } = session;
  const open = ({ id }: IntakeShot) => openShot(context, session, id);
  return (
    <SectionCard title="Hasar krokisi" icon={zonesEnabled ? carCrash : twoWheeler}>
      {zonesEnabled ? (
        <DamageSketch>
          {confirmed.map(({ id, zoneKey }) => {
            const { x, y } = intakeZoneByKey(zoneKey)!;
            return (
              <SketchMark key={id} x={x} y={y} dataKey={`kroki-mark-${zoneKey}`}>
                <IntakeKrokiMark />
              </SketchMark>
            );
          })}
        </DamageSketch>
      ) : (
        <Hint>
          Motosiklette hasar fotoğrafı bölgesiz kaydedilir; krokiye kabul formundan elle işaretleyebilirsiniz.
        </Hint>
      )}
      {zonesEnabled && confirmed.length + pending.length === 0 && (
        <Hint>Hasar eklenmedi. Hasar varsa çekime dönüp "Hasar ekle"ye basın.</Hint>
      )}
      {confirmed.map((shot) => (
        <Damage key={shot.id} shot={shot} title={intakeZoneByKey(shot.zoneKey)!.label}>
          <Button variant="text" onPressed={() => open(shot)}>
            Değiştir
          </Button>
        </Damage>
      ))}
      {pending.map((shot) => (
        <Damage
          key={shot.id}
          shot={shot}
          title={session.suggestionText(shot) ?? 'Bölge seçilmedi'}
          subtitle="Onaylanmadan krokiye işlenmez"
          dataKey={`summary-pending-${shot.id}`}
        >
          <Button variant="outlined" onPressed={() => open(shot)} dataKey={`summary-pick-${shot.id}`}>
            Seç
          </Button>
        </Damage>
      ))}
    </SectionCard>
  );
}

const Hint = ({ children }: { children: string }) => <Text color={rvTokens.textSecondary}>{children}</Text>;

interface DamageProps {
  shot: IntakeShot;
  title: string;
  subtitle?: string;
  /** What can be done about it. */
  children: ReactNode;
  dataKey?: string;
}

function Damage({ shot, title, subtitle, children, dataKey }: DamageProps) {
  return (
    <div className={classes.row} data-key={dataKey}>
      <IntakeThumbnail path={shot.path} size={48} />
      <div className={classes.text}>
        <Text weight={700}>{title}</Text>
        {subtitle && <Note>{subtitle}</Note>}
      </div>
      {children}
    </div>
  );
}
