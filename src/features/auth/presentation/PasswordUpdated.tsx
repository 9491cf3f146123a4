/*
 * Tells the user that the new password is set and that sessions on all devices were closed, and
 * offers the way to sign in again.
 */
import checkCircle from 'icon:check_circle-fill';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './accountForm.module.css';

export function PasswordUpdated() {
  const router = useRouter();
  // `go` leaves the sign-in page alone on the stack, so going back from there does not return to
  // the reset form.
  return (
    <div className={classes.success} data-key="reset-success">
      <Icon path={checkCircle} size={56} color={SignalColor.green} />
      <Text heading size={20} weight={800}>
        Şifreniz güncellendi
      </Text>
      <p>Güvenlik için tüm cihazlardaki oturumlarınız kapatıldı. Yeni şifrenizle giriş yapabilirsiniz.</p>
      <Button wide onPressed={() => router.go('/login')} dataKey="reset-back-to-login">
        Giriş ekranına dön
      </Button>
    </div>
  );
}
