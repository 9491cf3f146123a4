/*
 * Puts together the page on card credits. CardProgramGate stands outermost, so while the program
 * is off LoadedPage isn't mounted and doesn't ask cardCreditsProvider for anything. Once loaded, a
 * single credits object feeds the balance, the order form, the shipments and the ledger, which
 * therefore agree with each other.
 */
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { cardCreditsProvider } from '../cardProviders';
import { BalanceCard } from './BalanceCard';
import { BatchesCard } from './BatchesCard';
import { CardProgramGate } from './CardProgramGate';
import classes from './cards.module.css';
import { LedgerCard } from './LedgerCard';
import { SettingsCard } from './SettingsCard';
import { ShipmentRequestCard } from './ShipmentRequestCard';

/** How many cards the workshop has and may order. */
export function CardCreditsScreen() {
  // Without this right the order form and the explanation of the card page are left out, and the
  // shipments lose their confirm button; balance and ledger stay readable.
  const mayManage = useRight(RolePermissions.canManageCards);
  return (
    <CardProgramGate>
      <LoadedPage title="Bakım Kartları" source={cardCreditsProvider}>
        {(credits) => (
          <>
            <BalanceCard credits={credits} />
            {mayManage && <ShipmentRequestCard credits={credits} />}
            <BatchesCard batches={credits.batches} mayManage={mayManage} />
            <LedgerCard entries={credits.entries} />
            {mayManage && <SettingsCard />}
            <p className={classes.footnote} data-key="card-credits-footnote">
              Kartlar önceden basılır, kargoyla işletmenize teslim edilir ve teslimde araca bağlanır. Hesabınıza
              tanımlanan kart hakkı 6 ay geçerlidir.
            </p>
          </>
        )}
      </LoadedPage>
    </CardProgramGate>
  );
}
