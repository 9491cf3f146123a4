import directionsCar from 'icon:directions_car';
import storefront from 'icon:storefront';
import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { AccountForm } from '~/features/customer_app/account_forms/AccountForm';
import classes from '~/features/customer_app/account_forms/accountForm.module.css';
import { EmailField } from '~/features/customer_app/account_forms/EmailField';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { businessSignupIntentProvider } from '~/features/customer_app/business_application/openBusinessSignup';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { atLeast } from '~/ui/form/atLeast';
import { useTextController } from '~/ui/form/useTextController';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { TextField } from '~/ui/TextField';
import { LegalLinks } from './LegalLinks';
import { NewPasswordField } from './NewPasswordField';

const KINDS = [
  { value: false, label: 'Müşteri olarak', icon: directionsCar },
  { value: true, label: 'İşletme olarak', icon: storefront },
];

/** Opens an account, which the owner of a workshop needs as well before applying for one. */
export function CustomerRegisterScreen() {
  const { container } = useAppContext();
  const { replace } = useLayer();
  const intent = container.read(businessSignupIntentProvider.controller);
  const [asBusiness, setAsBusiness] = useState(intent.state);
  const name = useTextController();
  const email = useTextController();
  const password = useTextController();
  const [acceptsTerms, setAcceptsTerms] = useState(false);
  const [wantsNews, setWantsNews] = useState(false);
  const { busy, error, setError, send } = useAccountRequest();

  const choose = (business: boolean) => {
    setAsBusiness(business);
    intent.state = business;
  };
  const submit = () => {
    if (!acceptsTerms) {
      setError("Devam etmek için Kullanım Koşulları'nı kabul etmelisin.");
      return;
    }
    intent.state = asBusiness;
    const pending = { email: email.text.trim(), password: password.text };
    const accounts = container.read(customerAccountRepositoryProvider);
    void send(
      () => accounts.register(name.text.trim(), pending.email, pending.password, wantsNews),
      () => replace('/m/dogrula', { extra: pending }),
    );
  };

  return (
    <AccountForm title="Kayıt ol" onSubmit={submit}>
      <SegmentedButton
        label="Hesap türü"
        segments={KINDS}
        value={asBusiness}
        onChanged={choose}
        dataKey="register-kind"
      />
      <p className={classes.muted}>
        {asBusiness
          ? 'Önce hesabın açılır, sonra dükkân ve fatura bilgilerini girersin. Ekibimiz ortalama 1 saat içinde onaylar; bu sırada rehberi gezebilirsin.'
          : 'Ustaları bul, randevu al, aracının geçmişini tut.'}
      </p>
      <TextField
        controller={name}
        label="Ad soyad"
        name="name"
        autoComplete="name"
        autoCapitalize="words"
        maxLength={100}
        validator={atLeast(2, 'Adını yaz.')}
      />
      <EmailField controller={email} />
      <NewPasswordField controller={password} label="Şifre" />
      <CheckboxTile
        title="Kullanım Koşulları'nı okudum ve kabul ediyorum."
        value={acceptsTerms}
        onChanged={setAcceptsTerms}
        flush
      />
      <LegalLinks />
      <CheckboxTile
        title={<span className={classes.lead}>Kampanya ve duyurular için e-posta almak istiyorum (isteğe bağlı).</span>}
        value={wantsNews}
        onChanged={setWantsNews}
        flush
        dataKey="register-news"
      />
      <ErrorLine text={error} />
      <Button type="submit" busy={busy}>
        Kayıt ol
      </Button>
      <Button variant="text" onPressed={() => replace('/m/giris')}>
        Hesabın var mı? Giriş yap
      </Button>
    </AccountForm>
  );
}
