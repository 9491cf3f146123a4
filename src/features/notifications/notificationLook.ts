import campaign from 'icon:campaign';
import checklist from 'icon:checklist';
import editNote from 'icon:edit_note';
import calendar from 'icon:event_available';
import handshake from 'icon:handshake';
import truck from 'icon:local_shipping';
import city from 'icon:location_city';
import manufacturing from 'icon:manufacturing';
import notifications from 'icon:notifications';
import payments from 'icon:payments';
import photoCamera from 'icon:photo_camera';
import requestQuote from 'icon:request_quote';
import sell from 'icon:sell';
import star from 'icon:star';
import storefront from 'icon:storefront';
import summarize from 'icon:summarize';
import verified from 'icon:verified';
import verifiedUser from 'icon:verified_user';
import { rvTokens, type ThemeColor } from '~/core/theme/RaveloTokens';

/** By how the event's name begins; the first that fits counts. */
type Rule = readonly [start: string, look: string];

const ICONS: readonly Rule[] = [
  ['appointment', calendar],
  ['customer_approval_received', checklist],
  ['deliveries_due_today', truck],
  ['order_waiting_parts_long', manufacturing],
  ['payment_outstanding', payments],
  ['review_received', star],
  ['boost_', campaign],
  ['campaign_hidden', editNote],
  ['showcase_moderated', storefront],
  ['ad_publication_update', photoCamera],
  ['daily_summary', summarize],
  ['trust_badge', verified],
  ['industrial_site_', city],
  ['prices_stale', sell],
  ['genel_servis_verification_decided', verifiedUser],
  ['job_', handshake],
  ['quote_', requestQuote],
];

const TONES: readonly (readonly [start: string, tone: ThemeColor])[] = [
  ['quote_', rvTokens.accentStrong],
  ['appointment', rvTokens.accentStrong],
  ['booking', rvTokens.accentStrong],
  ['job_', rvTokens.accentStrong],
  ['customer_approval_received', rvTokens.infoText],
  ['payment_outstanding', rvTokens.dangerText],
  ['deliveries_due_today', rvTokens.warningText],
  ['order_waiting_parts_long', rvTokens.warningText],
  ['prices_stale', rvTokens.warningText],
  ['review_received', rvTokens.infoText],
  ['trust_badge_earned', rvTokens.infoText],
  ['boost_', rvTokens.infoText],
  ['ad_', rvTokens.infoText],
];

const lookOf = <T>(rules: readonly (readonly [start: string, look: T])[], event: string): T | undefined =>
  rules.find(([start]) => event.startsWith(start))?.[1];

export const notificationIcon = (event: string): string => lookOf(ICONS, event) ?? notifications;

export const notificationToneColor = (event: string): ThemeColor => lookOf(TONES, event) ?? rvTokens.textSecondary;
