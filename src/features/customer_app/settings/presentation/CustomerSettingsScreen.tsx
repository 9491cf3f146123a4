/*
 * Shows the settings of the signed-in customer, or a prompt to sign in while the session has no
 * account. `CustomerSettingsScreen` makes that choice and hands the account to `Settings`, which
 * passes it on to the profile and security tiles. The e-mail and linked-account sections read
 * providers of their own, and `Together` holds a shared placeholder for them.
 */
import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { SignInFirst } from '~/features/customer_app/session/SignInFirst';
import { settleRefresh } from '~/features/customer_app/session/settleRefresh';
import { NewTermsCard } from '~/features/customer_app/shell/presentation/NewTermsCard';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Together } from '~/shared/widgets/Together';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { emailPrefsProvider, identitiesProvider } from '../accountSettings';
import { AppearanceChoice } from './AppearanceChoice';
import classes from './CustomerSettingsScreen.module.css';
import { DataTiles } from './DataTiles';
import { EmailPrefsSection } from './EmailPrefsSection';
import { IdentitySection } from './IdentitySection';
import { ProfileTiles } from './ProfileTiles';
import { SecurityTiles } from './SecurityTiles';

const TITLE = 'Hesap ayarları';

/** A vehicle owner's account: who they are, how they sign in, what they are sent. */
export function CustomerSettingsScreen() {
  // Only the account is picked out of the session. When the session ends while the page is open,
  // this becomes undefined and the whole page gives way to the prompt.
  const account = useWatch(customerSessionProvider, (session) => session.account);
  if (!account) return <SignInFirst title={TITLE} heading="Giriş yapman gerekiyor" subtitle="" />;
  return <Settings account={account} />;
}

function Settings({ account }: { account: CustomerAccount }) {
  const { container } = useAppContext();
  // The three requests run side by side, and the indicator gets one promise for them all.
  // Refreshing the session is what renews the name, phone, e-mail and count of other sessions,
  // since those come with `account` and not from the two providers.
  const refresh = () =>
    Promise.all([
      settleRefresh(container.refresh(emailPrefsProvider)),
      settleRefresh(container.refresh(identitiesProvider)),
      container.read(customerSessionProvider.controller).refresh(),
    ]);
  // Appearance and data use neither provider, but they stand inside `Together` below the sections
  // that do, so they wait with them instead of being pushed down when those load.
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <NewTermsCard />
      <PlateRefreshIndicator onRefresh={refresh}>
        <Section title="Profil">
          <ProfileTiles account={account} />
        </Section>
      </PlateRefreshIndicator>
      <Section title="Güvenlik">
        <SecurityTiles otherSessions={account.otherSessions} />
      </Section>
      <Together sources={[emailPrefsProvider, identitiesProvider]} placeholder={<CentredProgress />}>
        <Section title="E-posta tercihleri">
          <EmailPrefsSection />
        </Section>
        <Section title="Bağlı işletme hesabı">
          <IdentitySection />
        </Section>
        <Section title="Görünüm">
          <AppearanceChoice />
        </Section>
        <Section title="Verilerim">
          <DataTiles />
        </Section>
      </Together>
    </Scaffold>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <h2 className={classes.heading}>{title}</h2>
      <Card>{children}</Card>
    </>
  );
}
