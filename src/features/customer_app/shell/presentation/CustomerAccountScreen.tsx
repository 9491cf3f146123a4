/*
 * Builds the account page that guests, vehicle owners and staff share. The session part stands on
 * top, inside the indicator whose pull starts the refresh; below it come the card for business
 * mode, the web panel card for staff who may use it, and the links to support and to the
 * contracts. Together gets the vault and the quotes as its sources, with a progress ring as the
 * placeholder. A refresh begins with the session and only then turns to what hangs on it.
 */
import chevronRight from 'icon:chevron_right';
import description from 'icon:description';
import help from 'icon:help';
import { AppSettings } from '~/core/constants/AppSettings';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { businessApplicationProvider } from '~/features/customer_app/business_application/businessApplicationProvider';
import { quotesProvider } from '~/features/customer_app/quotes/quoteProviders';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { settleRefresh } from '~/features/customer_app/session/settleRefresh';
import { vaultProvider } from '~/features/customer_app/vault/vaultProvider';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Together } from '~/shared/widgets/Together';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Scaffold } from '~/ui/Scaffold';
import { AppVersionLine } from './AppVersionLine';
import { BusinessModeCard } from './BusinessModeCard';
import classes from './CustomerAccountScreen.module.css';
import { SessionPart } from './SessionPart';
import { WebPanelCard } from './WebPanelCard';

/** What guests, vehicle owners and staff reach from the vehicle owners' side. */
export function CustomerAccountScreen() {
  const context = useAppContext();
  const { container, router } = context;
  // This looks at the staff sign-in, which is separate from the customer session. A missing user
  // gives undefined here, and that fails the comparison with true, so the card stays away.
  const hasWebPanel = useWatch(
    authControllerProvider,
    (state) => AuthState.isSignedIn(state) && state.user?.access.canUseWebPanel === true,
  );
  // The order matters: the session is awaited first, so that the vault, the quotes and the
  // application are asked for again only after it. If refreshing the session throws, the other
  // three are left as they were.
  const refresh = async () => {
    await container.read(customerSessionProvider.controller).refresh();
    container.invalidate(vaultProvider);
    container.invalidate(quotesProvider);
    // The pull lasts until this has settled. The vault and the quotes are merely invalidated
    // above, and nobody waits for them here.
    await settleRefresh(container.refresh(businessApplicationProvider));
  };
  const { supportEmail } = AppSettings;
  // The address goes in twice: with mailto: as what is to be opened, and bare as the text to fall
  // back on.
  const writeToSupport = () =>
    void openExternalOrCopy(context, `mailto:${supportEmail}`, supportEmail, 'E-posta uygulaması açılamadı; adres');
  return (
    <Scaffold title="Hesap" contentWidth={640}>
      <Together sources={[vaultProvider, quotesProvider]} placeholder={<CentredProgress />}>
        <PlateRefreshIndicator onRefresh={refresh}>
          <SessionPart />
        </PlateRefreshIndicator>
        <BusinessModeCard />
        {hasWebPanel && <WebPanelCard />}
        <h2 className={classes.heading}>Diğer</h2>
        <Card>
          <ListTile
            icon={help}
            title="Yardım ve iletişim"
            subtitle={supportEmail}
            trailing={<Icon path={chevronRight} />}
            onTap={writeToSupport}
            dataKey="account-help"
          />
          <Divider height={1} />
          <ListTile
            icon={description}
            title="Sözleşmeler"
            trailing={<Icon path={chevronRight} />}
            onTap={() => void router.push('/legal-docs')}
          />
        </Card>
        <AppVersionLine />
      </Together>
    </Scaffold>
  );
}
