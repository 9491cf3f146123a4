const INBOX = '/m/bildirimler';
const REVIEW_INVITE = /^\/yorum\/(?:l\/)?[A-Za-z0-9_-]{6,128}$/;

/** Whether a page of the web site is one on which a vehicle owner writes a review. */
export const isReviewInvitePath = (path: string): boolean => REVIEW_INVITE.test(path);

/** The first that fits counts. What the pattern names goes into the route. */
const ROUTES: readonly [pattern: RegExp, route: string][] = [
  [/^\/hesabim\/randevular/, '/m/randevular'],
  [/^\/hesabim\/yorumlar/, '/m/yorumlarim'],
  [/^\/yorum\//, '/m/yorumlarim'],
  [/^\/hesabim\/araclar(\/\d{1,18})(?:[/?#]|$)/, '/m/garaj'],
  [/^\/hesabim\/(?:araclar|garaj|gecmis)/, '/m/garaj'],
  [/^\/vitrin-olustur(?:\?|$)/, '/m/isletme-hesabi'],
  [/^\/basvuru\//, '/m/isletme-hesabi'],
  [/^\/hesabim\/favoriler/, '/m/favoriler'],
  [/^\/hesabim\/teklifler(?:\?|$)/, '/m/teklifler'],
  [/^\/hesabim\/teklifler(\/\d{1,18})(?:[/?#]|$)/, '/m/teklifler'],
  [/^\/isletme(\/[a-z0-9-]{1,160})(?:[/?#]|$)/, '/m/isletme'],
];

/** The page of the app that shows what a path of the web site does to vehicle owners; their inbox for any other. */
export function customerRouteForPath(path = ''): string {
  const [page = ''] = path.split(/[?#]/, 1);
  if (isReviewInvitePath(page)) return `/m/yorum-davet?yol=${encodeURIComponent(page)}`;
  for (const [pattern, route] of ROUTES) {
    const found = pattern.exec(path);
    if (found) return route + (found[1] ?? '');
  }
  return INBOX;
}
