import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { platform } from '~/platform';

/** Lets the user pick whom to send it. False when WhatsApp could not be opened. Call it within the tap. */
export const shareReferralOnWhatsApp = (text: string): Promise<boolean> =>
  platform.urlLauncher.open(WhatsAppUtils.waUri(text)).catch(() => false);
