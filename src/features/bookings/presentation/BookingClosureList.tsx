import { useContainer, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { useHastyTaps } from '~/core/router/useHastyTaps';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import { BookingClosure } from '~/domain/entities/BookingClosure';
import { closureRangeLabel } from '~/features/closures/closureTexts';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Button } from '~/ui/Button';
import { CentredProgress } from '~/ui/CentredProgress';
import { ListTile } from '~/ui/ListTile';
import { useChange } from '~/ui/saving/useChange';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { bookingClosuresProvider } from '../bookingProviders';

/** The closed days to come, those of the whole workshop among them. */
export function BookingClosureList() {
  const container = useContainer();
  const { value: closures, loading, error } = useWatch(bookingClosuresProvider);
  const coming = closures?.filter((closure) => !BookingClosure.isPast(closure)) ?? [];
  // Once a day is open again, the next closed one takes its place.
  const stopHasty = useHastyTaps(coming.map(({ id }) => id));
  if (!closures) {
    if (loading) return <CentredProgress />;
    return <ErrorRetry compact error={error} onRetry={() => container.invalidate(bookingClosuresProvider)} />;
  }
  if (coming.length === 0) return <Text color={rvTokens.textSecondary}>Kapalı gün kaydı yok.</Text>;
  return (
    <div onClickCapture={stopHasty}>
      {coming.map((closure) => (
        <ClosureTile key={`${closure.scope}-${closure.id}`} closure={closure} />
      ))}
    </div>
  );
}

function ClosureTile({ closure }: { closure: BookingClosure }) {
  const context = useAppContext();
  const { change } = useChange();
  const { id, scope, startsOn, endsOn, rangeLabel, reason } = closure;
  const isOwn = scope === 'booking';
  const remove = () =>
    void change(() => context.container.read(bookingRepositoryProvider).removeClosure(id), {
      onSaved: (message) => showSaveSuccess(context, message),
    });
  return (
    <ListTile
      flush
      title={rangeLabel ?? closureRangeLabel(startsOn, endsOn)}
      subtitle={
        isOwn ? joined([reason, 'Yalnız randevu takvimi kapalı']) : 'Dükkân kapalı · Kapalı günler ekranından yönetilir'
      }
      trailing={
        isOwn && (
          <Button variant="text" onPressed={remove} dataKey={`booking-closure-${id}-remove`}>
            Kaldır
          </Button>
        )
      }
      dataKey={`booking-closure-${id}`}
    />
  );
}
