import storefront from 'icon:storefront';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './CustomerAccountScreen.module.css';

/** The way over to the workshops' half of the app. */
export function BusinessModeCard() {
  const context = useAppContext();
  const { container, router } = context;
  const isOpen = useWatch(authControllerProvider, AuthState.isSignedIn);

  const switchToBusiness = async () => {
    await container.read(appModeProvider.controller).set('business');
    if (context.mounted) router.go('/dashboard');
  };

  return (
    <Card
      padding={16}
      color={tintedCard(SignalColor.orange, 0.1)}
      borderColor={`color-mix(in srgb, ${SignalColor.orange} 35%, transparent)`}
      dataKey="account-business-card"
    >
      <h2 className={classes.businessTitle}>
        <Icon path={storefront} />
        <span>Dükkânın mı var?</span>
      </h2>
      <p className={classes.businessText}>
        {isOpen
          ? 'İş emirleri, müşteriler ve vitrinin işletme modunda.'
          : 'İşini Ravelo ile yönet: iş emri, müşteri takibi ve rehberdeki vitrinin.'}
      </p>
      {isOpen ? (
        <Button wide onPressed={() => void switchToBusiness()}>
          İşletme moduna geç
        </Button>
      ) : (
        <Button wide variant="outlined" onPressed={() => router.go('/login')}>
          İşletme girişi
        </Button>
      )}
    </Card>
  );
}
