/*
 * Shows where a sign-in to the web panel comes from and takes the member's answer, either by a
 * matching number or by a plain approve button. The caller's callbacks and the request's numbers
 * together decide which. It keeps no state and sends nothing, so guarding against a second answer
 * is up to the caller.
 */
import check from 'icon:check';
import close from 'icon:close';
import computer from 'icon:computer';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { WebLoginRequestInfo } from '~/domain/entities/WebLoginRequestInfo';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './loginSecurity.module.css';

interface WebLoginConfirmViewProps {
  request: WebLoginRequestInfo;
  /**
   * Left out where approval goes by number alone; the approve button is then disabled if there are
   * no numbers.
   */
  onApprove?: () => void;
  onReject: () => void;
  /** Has the member find the number on the computer's screen, where the request has some to choose from. */
  onChoose?: (choice: number) => void;
}

/** Asks whether it is the member who wants to sign in to the web panel. */
export function WebLoginConfirmView({ request, onApprove, onReject, onChoose }: WebLoginConfirmViewProps) {
  // Numbers count only if the caller can take one. With `onChoose` and the choices 12, 47 and 83
  // there are three buttons and no approve button; without `onChoose`, or with an empty list,
  // there is the approve button alone.
  const choices = onChoose ? request.choices : [];
  const matchesNumbers = choices.length > 0;
  // Tapping a number is the approval itself. It is passed on unchecked, because this view can't
  // tell which one the computer shows. Rejecting is possible in both forms.
  return (
    <div className={classes.centre}>
      <Icon path={computer} size={48} color={rvTokens.accent} />
      <Text heading size={20} weight={800}>
        Bilgisayarda panele giriş yapılsın mı?
      </Text>
      <Text size={16} color={rvTokens.textMuted} dataKey="web-login-origin">
        {WebLoginRequestInfo.originText(request)}
      </Text>
      <Text size={14} color={rvTokens.textMuted}>
        {matchesNumbers
          ? "Bilgisayar ekranında gösterilen sayıyı seçin. Ekranda sayı yoksa ya da giriş yapan siz değilseniz Reddet'e basın."
          : "Yalnız kendi bilgisayarınızda açtığınız giriş sayfasını onaylayın. Kodu size başkası gösterdiyse Reddet'e basın."}
      </Text>
      {matchesNumbers ? (
        <div className={classes.choices}>
          {choices.map((choice) => (
            <Button
              key={choice}
              variant="outlined"
              onPressed={() => onChoose?.(choice)}
              dataKey={`web-login-choice-${choice}`}
            >
              {choice}
            </Button>
          ))}
        </div>
      ) : (
        <Button icon={check} enabled={onApprove !== undefined} onPressed={onApprove} dataKey="web-login-approve">
          Onayla
        </Button>
      )}
      <Button variant="outlined" icon={close} color={SignalColor.red} onPressed={onReject} dataKey="web-login-reject">
        Reddet
      </Button>
    </div>
  );
}
