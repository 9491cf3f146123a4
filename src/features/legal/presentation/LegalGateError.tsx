/*
 * Stands in for the consent form when the gate's status is `error`, and offers two ways on:
 * running the check again or signing out. The retry goes through the gate's controller, whose
 * state decides in `LegalGateBody` what is drawn, so this view keeps no result of its own and
 * gives way as soon as the status changes.
 */
import cloudOff from 'icon:cloud_off';
import { useContainer } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { useSignOut } from '~/features/auth/useSignOut';
import { AppBar } from '~/ui/AppBar';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { Scaffold } from '~/ui/Scaffold';
import { legalGateProvider } from '../legalGateProvider';
import classes from './LegalGateError.module.css';

export function LegalGateError() {
  const container = useContainer();
  // `leaving` shows the sign-out button as busy while the member is being signed out.
  const { leaving, signOut } = useSignOut();
  return (
    <Scaffold appBar={<AppBar title="Sözleşme Onayı" onBack={false} />}>
      <div className={classes.view}>
        <Icon path={cloudOff} size={40} color={rvTokens.textSecondary} />
        <strong className={classes.title}>Sözleşme durumunuz kontrol edilemedi.</strong>
        <p className={classes.text}>Devam etmek için bağlantınızı kontrol edip tekrar deneyin.</p>
        <Button dataKey="legal-retry" onPressed={() => container.read(legalGateProvider.controller).check()}>
          Tekrar dene
        </Button>
        <Button variant="text" busy={leaving} onPressed={signOut} dataKey="legal-error-logout">
          Çıkış yap
        </Button>
      </div>
    </Scaffold>
  );
}
