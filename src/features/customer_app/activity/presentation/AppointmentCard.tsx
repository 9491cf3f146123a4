import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { Appointment } from '~/domain/entities/Appointment';
import type { ActivityRepository } from '~/domain/repositories/ActivityRepository';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { profilePath } from '../../directory/directoryLinks';
import { bookingPath } from '../../profile/profileLinks';
import { appointmentLine, quotedPrice } from '../appointmentTexts';
import { useActivity } from '../useActivity';
import classes from './activity.module.css';

type Step = 'cancelBooking' | 'withdraw';

const QUESTIONS: Record<Step, string> = {
  cancelBooking: 'Randevun iptal edilsin mi? İşletmeye haber verilir.',
  withdraw: 'Talebin geri çekilsin mi?',
};

/** One appointment, and what can still be done about it. */
export function AppointmentCard({ appointment }: { appointment: Appointment }) {
  const { id, businessName, businessSlug, plateDisplay, businessNote, reference, cancelledAt } = appointment;
  const context = useAppContext();
  const { acting, act } = useActivity();
  const price = quotedPrice(appointment);

  const ask = async (step: Step) => {
    const isSure = await confirmDestructive(context, { title: QUESTIONS[step], message: '', label: 'Evet' });
    if (isSure && context.mounted) {
      await act((activity: ActivityRepository, token) => activity[step](token, id));
    }
  };
  return (
    <Card padding={16} dataKey={`appointment-${id}`}>
      <Stack gap={4}>
        <Text size={16} weight={700}>
          {businessName ?? 'İşletme'}
        </Text>
        <Text color={cancelledAt ? rvTokens.textMuted : rvTokens.textSecondary}>{appointmentLine(appointment)}</Text>
        {plateDisplay && <p>Plaka: {plateDisplay}</p>}
        {price && <p>İşletmenin fiyatı: {price} (KDV dahil)</p>}
        {businessNote && <p>İşletmenin notu: {businessNote}</p>}
        {reference && <Note faint>Referans: {reference}</Note>}
        <div className={classes.actions}>
          {appointment.canReschedule && businessSlug && (
            <Button
              variant="text"
              enabled={!acting}
              onPressed={() => void context.router.push(bookingPath(businessSlug, id))}
            >
              Saati değiştir
            </Button>
          )}
          {appointment.canCancel && (
            <Button variant="text" enabled={!acting} onPressed={() => void ask('cancelBooking')}>
              İptal et
            </Button>
          )}
          {appointment.canWithdraw && (
            <Button variant="text" enabled={!acting} onPressed={() => void ask('withdraw')}>
              Talebi geri çek
            </Button>
          )}
          {businessSlug && (
            <Button variant="text" onPressed={() => void context.router.push(profilePath(businessSlug))}>
              Dükkân
            </Button>
          )}
        </div>
      </Stack>
    </Card>
  );
}
