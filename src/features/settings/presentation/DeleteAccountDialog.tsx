/*
 * Explains the consequences of deleting an account and asks for the password. The dialog deletes
 * nothing itself: confirming closes its layer with the typed password as the result, and whoever
 * opened it carries on from there. The retention periods in the text are plain wording that no
 * code here computes or enforces, so they have to be kept in step with what is really done with
 * the data.
 */
import { useState } from 'react';
import { useController } from '~/core/container';
import { useLayer } from '~/core/router';
import { ObscureButton } from '~/shared/widgets/ObscureButton';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { TextField } from '~/ui/TextField';
import classes from './settings.module.css';

/** Says what goes and what stays, and ends with the password of whoever wants it so. */
export function DeleteAccountDialog() {
  // The type argument is the layer's result, a string holding the password.
  const { close } = useLayer<string>();
  // The password lives in this controller and is handed on untrimmed, since spaces can be part of
  // it.
  const password = useTextController();
  // Subscribes the dialog to the text. Reading password.text alone would not render it again on
  // typing, and the confirm button would stay as it was at the start: disabled, because the text
  // is empty.
  const typed = useController(password);
  // Hidden at first; the button in the field switches it, and the typed text is kept.
  const [obscure, setObscure] = useState(true);
  return (
    <ConfirmDialog
      title="Hesabınızı silmek istiyor musunuz?"
      confirmLabel="Hesabımı Sil"
      isDestructive
      canConfirm={typed !== ''}
      onConfirmed={() => close(password.text)}
      confirmKey="delete-account-confirm"
    >
      <Stack gap={14}>
        <p>
          Silinenler: adınız, e-postanız, telefonunuz, şifreniz, cihaz bildirim kaydınız, vardiya konum kayıtlarınız,
          canlı destek yazışmalarınız ve tüm oturumlarınız. Bu işlem geri alınamaz.
        </p>
        <p>
          İşletme sahibiyseniz: işletmede başka aktif personel varken hesap silinemez; önce Ayarlar &gt; Kullanıcılar ve
          Roller ekranından personel üyeliklerini kapatın. Ardından işletmeniz kapanır; müşteri, araç, iş emri, fotoğraf
          ve ses kayıtları 90 gün saklanır (bu sürede destek ekibimizden dışa aktarma isteyebilirsiniz), sonra silinir
          ya da anonimleştirilir.
        </p>
        <p>
          Kalanlar ve süreleri: personel olarak girdiğiniz iş emri, araç ve fotoğraf kayıtları işletmenin ticari
          kaydıdır; işletmenin hesabı sürdükçe işletmede kalır, adınız yerine "Silinmiş Kullanıcı" görünür. Vardiya saat
          kayıtları (konumsuz) 2 yıl; Ravelo fatura ve ödeme kayıtları ile hesap silme işleminin kaydı yasal saklama
          gereği 10 yıl (TTK/VUK) tutulur.
        </p>
        <div className={classes.password}>
          <TextField
            controller={password}
            label="Şifreniz"
            helper="Onay için giriş şifrenizi yazın."
            obscure={obscure}
            name="password"
            autoComplete="current-password"
            autoCapitalize="none"
            trailing={<ObscureButton obscure={obscure} onChanged={setObscure} />}
            dataKey="delete-account-password"
          />
        </div>
      </Stack>
    </ConfirmDialog>
  );
}
