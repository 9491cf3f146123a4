/*
 * Shows the vehicle owner's name and email, followed by tiles for the pages of the account, its
 * settings, the sign-out and the deletion. The page tiles come from one list, and the quotes and
 * the vault drop out of it depending on what their providers hold. Apart from the sign-out, the
 * tiles that can be tapped only push a route.
 */
import accountCircle from 'icon:account_circle';
import chevronRight from 'icon:chevron_right';
import remove from 'icon:delete';
import event from 'icon:event';
import favorite from 'icon:favorite';
import folder from 'icon:folder';
import notifications from 'icon:notifications';
import rateReview from 'icon:rate_review';
import requestQuote from 'icon:request_quote';
import settings from 'icon:settings';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import { VaultState } from '~/domain/entities/VaultState';
import { QUOTES_PATH } from '~/features/customer_app/quotes/quotePaths';
import { quotesProvider } from '~/features/customer_app/quotes/quoteProviders';
import { vaultProvider } from '~/features/customer_app/vault/vaultProvider';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import classes from './CustomerAccountScreen.module.css';
import { SignOutTile } from './SignOutTile';

const VAULT_PATH = '/m/kasa';

/**
 * The order here is the order on the card. Each route also serves as the key of its tile and as
 * the name by which a page is left out, so it must be unique, and the quotes and the vault must
 * use the same constants as the filter below.
 */
const PAGES = [
  { title: 'Bildirimler', icon: notifications, opens: '/m/bildirimler' },
  { title: 'Tekliflerim', icon: requestQuote, opens: QUOTES_PATH },
  { title: 'Randevularım', icon: event, opens: '/m/randevular' },
  { title: 'Favorilerim', icon: favorite, opens: '/m/favoriler' },
  { title: 'Yorumlarım', icon: rateReview, opens: '/m/yorumlarim' },
  { title: 'Belge kasası', icon: folder, opens: VAULT_PATH },
];

/** A vehicle owner, and the pages that are theirs. */
export function SignedInCard({ account }: { account: CustomerAccount }) {
  const router = useRouter();
  // Of what could not be read, their pages tell more.
  const hasVault = useWatch(vaultProvider, ({ value, error }) => (value ? VaultState.visible(value) : Boolean(error)));
  // Any list counts as a value, even an empty one, so the tile is missing only while there is
  // neither a value nor an error. The vault is stricter: a value that was read can still say that
  // it is not visible.
  const hasQuotes = useWatch(quotesProvider, ({ value, error }) => Boolean(value ?? error));
  // Holds the path of a page to leave out, or false for one that stays; false equals no route, so
  // the filter passes over it. With a vault but no quotes this is [QUOTES_PATH, false], and five
  // of the six pages remain.
  const missing = [!hasQuotes && QUOTES_PATH, !hasVault && VAULT_PATH];
  // Shared by the list and by the settings tile, which is not in PAGES because it stands below the
  // second divider and is never filtered out.
  const tile = ({ title, icon, opens }: (typeof PAGES)[number]) => (
    <ListTile
      key={opens}
      icon={icon}
      title={title}
      trailing={<Icon path={chevronRight} />}
      onTap={() => void router.push(opens)}
    />
  );
  return (
    <Card>
      <ListTile
        icon={<Icon path={accountCircle} size={40} />}
        title={<span className={classes.name}>{account.name}</span>}
        subtitle={account.email}
      />
      <Divider height={1} />
      {PAGES.filter(({ opens }) => !missing.includes(opens)).map(tile)}
      <Divider height={1} />
      {tile({ title: 'Hesap ayarları', icon: settings, opens: '/m/hesap/ayarlar' })}
      <SignOutTile />
      <ListTile
        icon={<Icon path={remove} color={rvTokens.dangerText} />}
        title={<span className={classes.danger}>Hesabı sil</span>}
        onTap={() => void router.push('/m/hesap/sil')}
      />
    </Card>
  );
}
