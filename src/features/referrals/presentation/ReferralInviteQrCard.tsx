/*
 * Draws the invitation link as a QR code and, on a phone that can do it, offers the same link to a
 * phone held close. Both ways share one link, so they cannot lead to different places.
 */
import mobileVibrate from 'icon:mobile_vibrate';
import qrCode from 'icon:qr_code_2';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { QrCode } from '~/shared/widgets/QrCode';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { ReferralQrTexts, referralSmartLink } from '../referralSmartLink';
import { useProximityShare } from '../useProximityShare';

/** For a colleague who stands beside the user: his camera finds the app, and the code with it. */
export function ReferralInviteQrCard({ code }: { code: string }) {
  // An empty string comes back for a code that does not fit the format, such as the empty code of
  // a workshop without one.
  const link = referralSmartLink(code);
  // This hook has to run before the early return, because React needs the same hooks on each
  // render. An empty link leaves it unarmed.
  const isArmed = useProximityShare(link);
  if (!link) return null;
  return (
    <SectionCard title="Karekodla davet" icon={qrCode} dataKey="referral-qr-card">
      <Stack>
        <QrCode text={link} label={`${code} davet karekodu`} />
        <Text align="center" color={rvTokens.textMuted}>
          {ReferralQrTexts.caption(code)}
        </Text>
        {isArmed && (
          <Row wrap={false} align="center" dataKey="referral-proximity-hint">
            <Icon path={mobileVibrate} size={20} />
            <span>iPhone'unuzu onun iPhone'una yaklaştırarak da gönderebilirsiniz. Olmazsa karekodu okutun.</span>
          </Row>
        )}
      </Stack>
    </SectionCard>
  );
}
