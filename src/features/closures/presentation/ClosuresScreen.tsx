import { useWatch } from '~/core/container';
import { useHastyTaps } from '~/core/router/useHastyTaps';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { ClosureItem } from '~/domain/entities/ClosureItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { cardProgramEnabledProvider } from '~/features/providers/cards';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { Text } from '~/ui/Text';
import { closuresListProvider } from '../closuresListProvider';
import { closureRangeLabel, closuresIntroText } from '../closureTexts';
import classes from './ClosuresScreen.module.css';
import { ClosureTile } from './ClosureTile';
import { NewClosureForm } from './NewClosureForm';

const TITLE = 'Kapalı günler';

/** The days on which the whole workshop is closed. */
export function ClosuresScreen() {
  const mayManage = useRight(RolePermissions.canManageClosures);
  const hasCards = useWatch(cardProgramEnabledProvider);
  if (!mayManage) {
    return (
      <LockedPage
        title={TITLE}
        heading="Kapalı günleri düzenlemek için «Takvim ve müsaitlik» yetkisi gerekir. Yetki için işletme sahibinize başvurun."
      />
    );
  }
  return (
    <LoadedPage title={TITLE} source={closuresListProvider} placeholder={<SkeletonList count={5} itemHeight={88} />}>
      {(closures) => (
        <>
          <p>{closuresIntroText(hasCards)}</p>
          <NewClosureForm />
          <Coming closures={closures.filter((closure) => !ClosureItem.isPast(closure))} />
          <Past closures={closures.filter(ClosureItem.isPast)} />
        </>
      )}
    </LoadedPage>
  );
}

function Coming({ closures }: { closures: readonly ClosureItem[] }) {
  // Once one is deleted, the next moves up.
  const stopHasty = useHastyTaps(closures.map(({ id }) => id));
  return (
    <section onClickCapture={stopHasty}>
      <h2 className={classes.heading}>Kayıtlı kapalı günler</h2>
      {closures.length === 0 && <Text color={rvTokens.textMuted}>Kapalı gün kaydı yok.</Text>}
      {closures.map((closure) => (
        <ClosureTile key={closure.id} closure={closure} />
      ))}
    </section>
  );
}

function Past({ closures }: { closures: readonly ClosureItem[] }) {
  if (closures.length === 0) return null;
  return (
    <section className={classes.past}>
      <h2 className={classes.heading}>Geçmiş</h2>
      {closures.map(({ id, startsOn, endsOn, label }) => (
        <p key={id}>
          {closureRangeLabel(startsOn, endsOn)} · {label}
        </p>
      ))}
    </section>
  );
}
