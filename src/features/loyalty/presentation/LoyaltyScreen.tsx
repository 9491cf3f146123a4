/*
 * Shows the loyalty programme page, or a short notice when the business has no use of it. Two
 * checks on the current business come first; past them `LoadedPage` loads the overview and hands
 * it to the content. `Program` then picks between the running programme, the form for a new one
 * and a plain text. Retrying invalidates the provider, so the overview is fetched afresh.
 */
import { useContainer, useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { LoyaltyOverview } from '~/domain/entities/LoyaltyOverview';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { loyaltyOverviewProvider } from '../loyaltyOverviewProvider';
import classes from './Loyalty.module.css';
import { ProgramCard } from './ProgramCard';
import { ProgramForm } from './ProgramForm';

const TITLE = 'Sadakat programı';

/** The workshop's discount for vehicles that keep coming back. */
export function LoyaltyScreen() {
  const container = useContainer();
  const business = useWatch(currentBusinessProvider);
  // Both checks return before `LoadedPage` is rendered, so a closed programme does not make this
  // page load an overview. They are separate because the texts differ: not usable at the moment,
  // or not open for this account.
  if (!business?.loyalty) return <Closed text="Sadakat programı şu an kullanılamıyor." />;
  if (!business.loyaltyAvailable) return <Closed text="Sadakat programı hesabınızda açık değil." />;
  return (
    <LoadedPage
      title={TITLE}
      source={loyaltyOverviewProvider}
      onRetry={() => container.invalidate(loyaltyOverviewProvider)}
    >
      {(overview) => (
        <>
          <p>
            Sadık müşterinize teşekkür edin: belirlediğiniz sayıda servisten sonra indirim. İlerleme müşterinin
            hesabında görünür; indirimi iş emrinde siz uygularsınız.
          </p>
          <Example />
          <Program overview={overview} />
        </>
      )}
    </LoadedPage>
  );
}

/**
 * Uses the same title as the loaded page, so the heading stays the same whichever way the checks
 * go.
 */
function Closed({ text }: { text: string }) {
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <Text color={rvTokens.textSecondary}>{text}</Text>
    </Scaffold>
  );
}

/**
 * Fixed text that does not depend on the workshop's own rule. Its numbers must agree with one
 * another: a reward on the 5th visit means 4 completed before it.
 */
function Example() {
  return (
    <div className={classes.example} data-key="loyalty-example">
      <p>Örnek kural: Her 5. servisinizde %10 indirim.</p>
      <p>Müşteri ilerlemesini Ravelo hesabında görür.</p>
      <p>Araç 4 servisi tamamlayınca 5. iş emrinde indirimi siz uygularsınız; sayım sonra baştan başlar.</p>
    </div>
  );
}

function Program({ overview }: { overview: LoyaltyOverview }) {
  // Read once for both branches: the card gets it as a prop to show or withhold its controls, and
  // the form needs it to appear at all.
  const canManage = useRight(RolePermissions.canManageLoyalty);
  const { program, countingStarted } = overview;
  // A programme is shown to whoever may open the page, with or without the right to manage it.
  if (program) return <ProgramCard overview={overview} program={program} canManage={canManage} />;
  // There can be no programme now and yet counting may have started, so `countingStarted`, not the
  // missing programme, tells whether this is the first.
  if (canManage) return <ProgramForm firstProgram={!countingStarted} />;
  return <Text color={rvTokens.textSecondary}>Sadakat programı yok.</Text>;
}
