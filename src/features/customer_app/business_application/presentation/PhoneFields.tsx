/*
 * Takes the applicant's phone number and has it proved by a code sent to it. sendCode() leads to
 * codeSent, which brings up the code field, and checkCode() leads to isPhoneProved, which replaces
 * the send button with a tick and hides the code field again. The draft holds all of this state;
 * nothing is kept here.
 */
import checkCircle from 'icon:check_circle-fill';
import { useController } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { digitsOf } from '~/core/utils/digitsOf';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import type { ApplicationDraft } from '../ApplicationDraft';
import classes from './application.module.css';
import { DraftField } from './DraftField';

/** The applicant's phone, and the code that shows that it is theirs. */
export function PhoneFields({ draft }: { draft: ApplicationDraft }) {
  // While the draft is busy the phone field is locked along with both buttons, so the number can't
  // be edited under a running request.
  const { busy, codeSent } = useController(draft);
  // Called for its subscription alone: an edit of the number renders this again, so that
  // isPhoneProved is read anew for the text as it now stands.
  useController(draft.texts.phone);
  const { isPhoneProved } = draft;
  return (
    <>
      <div className={classes.proofRow}>
        <DraftField
          draft={draft}
          name="phone"
          label="Cep telefonu"
          hint="0532 123 45 67"
          inputMode="tel"
          autoComplete="tel"
          enabled={!busy}
          trailing={
            isPhoneProved && (
              <span className={classes.proved} role="img" aria-label="Doğrulandı">
                <Icon path={checkCircle} color={SignalColor.green} />
              </span>
            )
          }
          dataKey="app-phone"
        />
        {!isPhoneProved && (
          <Button variant="text" enabled={!busy} onPressed={() => void draft.sendCode()} dataKey="app-send-code">
            {codeSent ? 'Yeniden gönder' : 'Kod gönder'}
          </Button>
        )}
      </div>
      {codeSent && !isPhoneProved && (
        <div className={classes.proofRow}>
          <DraftField
            draft={draft}
            name="code"
            label="Telefona gelen kod"
            inputMode="numeric"
            autoComplete="one-time-code"
            format={digitsOf}
            maxLength={6}
            dataKey="app-code"
          />
          <Button variant="tonal" enabled={!busy} onPressed={() => void draft.checkCode()} dataKey="app-check-code">
            Doğrula
          </Button>
        </div>
      )}
    </>
  );
}
