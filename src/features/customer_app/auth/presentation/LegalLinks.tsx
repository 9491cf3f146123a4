import { futureProvider, useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import classes from '~/features/customer_app/account_forms/accountForm.module.css';
import { legalReaderPath } from '~/features/legal/legalDocuments';
import { Button } from '~/ui/Button';

const LINKS = [
  { key: 'terms', label: 'Kullanım Koşulları' },
  { key: 'customer_privacy_notice', label: 'Aydınlatma Metni' },
];

const registrationTextsProvider = futureProvider((ref) => ref.watch(customerAccountRepositoryProvider).legal(), {
  name: 'registrationTexts',
});

/** The texts that belong to a new account, by the titles that they have now. */
export function LegalLinks() {
  const router = useRouter();
  const { value: texts = [] } = useWatch(registrationTextsProvider);
  return (
    <div className={classes.links}>
      {LINKS.map(({ key, label }) => (
        <Button key={key} variant="text" onPressed={() => router.push(legalReaderPath(key))}>
          {texts.find((text) => text.key === key)?.title ?? label}
        </Button>
      ))}
    </div>
  );
}
