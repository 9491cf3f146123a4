import { useAppContext } from '~/core/router';
import { acceptTerms } from '~/features/customer_app/session/acceptTerms';
import { useHasNewTerms } from '~/features/customer_app/session/useHasNewTerms';
import { legalReaderPath } from '~/features/legal/legalDocuments';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { useSave } from '~/ui/saving/useSave';
import classes from './CustomerAccountScreen.module.css';

/**
 * Nothing else of the account works until the new terms are accepted; nothing while there are none. It stands wherever
 * somebody may be held up by them: who had to leave for them would lose all that is typed.
 */
export function NewTermsCard() {
  const { container, router } = useAppContext();
  const hasNewTerms = useHasNewTerms();
  const { saving, save } = useSave();
  const accept = () =>
    void save(() => acceptTerms(container), {
      changesData: false,
      failed: () => 'Onay kaydedilemedi. Tekrar dene.',
    });
  if (!hasNewTerms) return null;
  return (
    <Card padding={16}>
      <p>Kullanım Koşulları güncellendi. Hesabını kullanmaya devam etmek için yeni sürümü onaylaman gerekiyor.</p>
      <div className={classes.choices}>
        <Button variant="text" onPressed={() => router.push(legalReaderPath('terms'))}>
          Metni oku
        </Button>
        <Button busy={saving} onPressed={accept}>
          Okudum, onaylıyorum
        </Button>
      </div>
    </Card>
  );
}
