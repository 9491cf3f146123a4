/*
 * Turns the state of a workshop's industrial site membership into the one text shown for it. It
 * first settles on a name and a reason, then picks the words by status. Without a membership, and
 * after a removal that gives no reason, the introduction is shown.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { cleanReason } from '~/core/utils/cleanReason';
import { path } from '~/core/utils/path';
import type { IndustrialSiteMembership } from '~/domain/entities/IndustrialSite';

const INTRO =
  'Dükkânınız bir sanayi sitesinde mi? Seçin; Ravelo ekibi doğruladıktan sonra profilinizde ve sitenin sayfasında görünür.';
const TRY_AGAIN = 'Bilgileri düzeltip yeniden gönderebilirsiniz.';

/** What became of the workshop's word that it lies in an industrial site. */
export function industrialSiteText(membership: IndustrialSiteMembership | undefined): string {
  if (!membership) return INTRO;
  const { status, siteName, suggestedName, siteSlug, memberCount, decisionReason } = membership;
  const name = siteName ?? suggestedName ?? 'Sanayi sitesi';
  const reason = cleanReason(decisionReason);
  switch (status) {
    case 'pending':
      return `Doğrulama bekliyor · ${name}. Sonuçlanınca bildirim gelir.`;
    case 'rejected':
      // An empty reason adds nothing, but undefined would be printed as a word, so this counts on
      // a missing reason being an empty string.
      return `Doğrulanamadı${reason && `: ${reason}`}. ${TRY_AGAIN}`;
    case 'removed':
      return reason ? `Sanayi sitesi üyeliğiniz kaldırıldı: ${reason}. ${TRY_AGAIN}` : INTRO;
    case 'verified': {
      if (siteSlug) {
        const host = AppSettings.webSite.replace(/^https?:\/\//, '');
        return `${name} · Doğrulandı. Sitenin sayfası: ${host}${path`/sanayi-sitesi/${siteSlug}`}`;
      }
      // Compared with undefined so that a count of 0 is still told, as "; şu an 0".
      const soFar = memberCount === undefined ? '' : `; şu an ${memberCount}`;
      return `${name} · Doğrulandı. Sitenin sayfası, sitede en az 3 doğrulanmış dükkân olunca açılır${soFar}.`;
    }
  }
}
