import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { legalReaderPath } from '~/features/legal/legalDocuments';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import classes from './CustomerAccountScreen.module.css';

/** Nothing else of the account works until the new terms are accepted. */
export function NewTermsCard() {
  const { container, router } = useAppContext();
  const { saving, save } = useSave();
  const accept = () =>
    void save(() => container.read(customerSessionProvider.controller).acceptTerms(), {
      changesData: false,
      failed: () => 'Onay kaydedilemedi. Tekrar dene.',
    });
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
