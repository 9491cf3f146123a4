/*
 * Shows a card with the given title and text over two buttons, one for opening an account and one
 * for signing in. Both push their route on top of the page where the guest was held up.
 */
import { useRouter } from '~/core/router';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Stack } from '~/ui/Stack';
import classes from './CustomerAccountScreen.module.css';

/** Stands where a guest needs an account to go on. */
export function CustomerSignInPanel({ title, text }: { title: string; text: string }) {
  const router = useRouter();
  return (
    <Card padding={16}>
      <h2 className={classes.panelTitle}>{title}</h2>
      <p className={classes.panelText}>{text}</p>
      <Stack>
        <Button wide onPressed={() => router.push('/m/kayit')}>
          Ücretsiz hesap aç
        </Button>
        <Button wide variant="outlined" onPressed={() => router.push('/m/giris')}>
          Giriş yap
        </Button>
      </Stack>
    </Card>
  );
}
