import { useRouter } from '~/core/router';
import { Button } from '~/ui/Button';
import classes from './accountForm.module.css';

/** For those who are asked for a password and never had one. */
export function CustomerPasswordHint() {
  const router = useRouter();
  return (
    <div className={classes.muted}>
      <p>
        Apple ya da Google ile kayıt olduysan ya da şifreni bilmiyorsan önce e-postana gelen kodla bir şifre belirle.
      </p>
      <Button variant="text" onPressed={() => router.push('/m/sifre-sifirla')}>
        Şifre belirle
      </Button>
    </div>
  );
}
