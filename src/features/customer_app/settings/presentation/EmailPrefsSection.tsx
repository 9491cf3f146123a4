/*
 * Shows one switch for each e-mail preference that the server lists. A switch follows the
 * customer's choice at once, sends it, loads the preferences again and then goes back to showing
 * what the server holds. Each `EmailSwitch` has its own choice and busy state, so saving one does
 * not disable the others.
 */
import { useState } from 'react';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import type { EmailPref } from '~/domain/entities/EmailPrefs';
import { AccountPart } from '~/features/customer_app/session/AccountPart';
import { settleRefresh } from '~/features/customer_app/session/settleRefresh';
import { CentredProgress } from '~/ui/CentredProgress';
import { SwitchTile } from '~/ui/SwitchTile';
import { emailPrefsProvider, inAccount } from '../accountSettings';
import classes from './CustomerSettingsScreen.module.css';
import { useAccountAction } from './useAccountAction';

/** Which e-mails a vehicle owner wants. */
export function EmailPrefsSection() {
  // JSX drops the line break before the braces, so the security note brings its own leading space.
  return (
    <AccountPart source={emailPrefsProvider} failure="Tercihler yüklenemedi" placeholder={<CentredProgress />}>
      {({ prefs, securityNote }) => (
        <>
          {prefs.map((pref) => (
            <EmailSwitch key={pref.key} pref={pref} />
          ))}
          <p className={classes.note}>
            Bu tercihler yalnız e-postaları etkiler; uygulama bildirimlerini telefonunun ayarlarından kapatabilirsin.
            {securityNote && ` ${securityNote}`}
          </p>
        </>
      )}
    </AccountPart>
  );
}

function EmailSwitch({ pref: { key, label, items, enabled } }: { pref: EmailPref }) {
  const context = useAppContext();
  const { container } = context;
  /** What was chosen, until the server says how it stands. */
  const [wanted, setWanted] = useState<boolean>();
  const { busy, run } = useAccountAction();
  const choose = async (next: boolean) => {
    setWanted(next);
    await run(async () => {
      // Only the preference that was touched is sent: turning off `campaigns` sends `{ campaigns:
      // false }`. If this fails, the two steps below are skipped.
      await inAccount(container, (settings, token) => settings.setEmailPrefs(token, { [key]: next }));
      // The garage says beside its reminders whether e-mails go out.
      bumpDataVersion(context);
      // Awaited so that `enabled` is up to date before `wanted` is cleared; otherwise the switch
      // would jump back to the old value for a moment.
      await settleRefresh(container.refresh(emailPrefsProvider));
      return undefined;
    });
    // Reached after a failure too, which makes the switch fall back to `enabled`.
    setWanted(undefined);
  };
  // The value uses `??` and not `||`, because a chosen false has to win over an `enabled` that is
  // still true.
  return (
    <SwitchTile
      title={label}
      subtitle={items.length > 0 && <span className={classes.items}>{items.join('\n')}</span>}
      value={wanted ?? enabled}
      enabled={!busy}
      onChanged={(next) => void choose(next)}
    />
  );
}
