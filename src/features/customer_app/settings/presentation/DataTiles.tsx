/*
 * Lets customers take a copy of their records and leads to the page for deleting the account. The
 * export runs in two stages: the dialog sends the password and stays open until the server has
 * given the records, then `handOver` turns that text into a file and shares or saves it.
 */
import remove from 'icon:delete';
import download from 'icon:download';
import { type AppContext, useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { presentError } from '~/features/customer_app/account_forms/fieldRules';
import { platform } from '~/platform';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { openShareSheet } from '~/ui/openShareSheet';
import { inAccount } from '../accountSettings';
import { ask } from './ask';
import classes from './CustomerSettingsScreen.module.css';
import { useAccountAction } from './useAccountAction';

/** Browsers share no JSON files, so there it goes to the downloads. */
async function handOver(context: AppContext, records: string): Promise<void> {
  const file = new File([records], 'ravelo-verilerim.json', { type: 'application/json' });
  // Any rejection of the share sheet leads to saving, whatever its cause. If saving fails as well,
  // the error goes on to `run` in `exportData`, which reports it.
  await openShareSheet(context, { file }).catch(() => platform.saveFile(file));
}

export function DataTiles() {
  const context = useAppContext();
  const { container, router } = context;
  const { run } = useAccountAction();

  const exportData = async () => {
    const records = await ask(context, {
      title: 'Verilerimin kopyası',
      message:
        'Güvenliğin için şifreni gir. Apple ya da Google ile kayıt olduysan önce Güvenlik bölümündeki "Şifremi bilmiyorum" ile bir şifre belirle.',
      answers: [{ label: 'Şifren', isPassword: true, autoComplete: 'current-password', validator: presentError() }],
      label: 'Hazırla',
      // The records themselves are the outcome of the dialog, so a refused password is shown
      // beside the field and can be corrected there.
      send: (password = '') => inAccount(container, (settings, token) => settings.export(token, password)),
    });
    // Undefined means that the dialog was closed without an outcome, so there is nothing to hand
    // over.
    if (records === undefined) return;
    await run(async () => {
      // Returning undefined keeps `run` from showing a success message; only a failure is told.
      await handOver(context, records);
      return undefined;
    });
  };

  return (
    <>
      <ListTile
        icon={download}
        title="Verilerimin kopyasını al"
        subtitle="Hesabınla ilgili kayıtların JSON dosyası olarak paylaşılır (KVKK)."
        onTap={() => void exportData()}
      />
      <ListTile
        icon={<Icon path={remove} color={rvTokens.dangerText} />}
        title={<span className={classes.danger}>Hesabı sil</span>}
        onTap={() => void router.push('/m/hesap/sil')}
      />
    </>
  );
}
