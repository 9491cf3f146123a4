import { filledText, integer, isObject, type JsonObject, listOf, onlyFlag, onlyObject } from '~/core/utils/json';

/** An industrial site that a workshop can say it lies in. */
export interface IndustrialSiteOption {
  readonly id: number;
  readonly name: string;
  readonly district?: string;
}

const STATUSES = ['pending', 'verified', 'rejected', 'removed'] as const;

/** What became of the workshop's word that it lies in a site. */
export interface IndustrialSiteMembership {
  readonly status: (typeof STATUSES)[number];
  readonly industrialSiteId?: number;
  readonly siteName?: string;
  /** Of the site's public page, as soon as it has one. */
  readonly siteSlug?: string;
  readonly memberCount?: number;
  /** The name of a site that was not listed. */
  readonly suggestedName?: string;
  readonly blockLabel?: string;
  readonly decisionReason?: string;
}

const LONGEST_NAME = 120;
const LONGEST_BLOCK = 40;

/** "data", "items", or "items" within "data". */
export function sentItems(body: unknown): unknown {
  return isObject(body) ? (body.data ?? body.items) : body;
}

export function industrialSiteOptionsFromJson(body: unknown): IndustrialSiteOption[] {
  const sent = sentItems(body);
  return listOf(isObject(sent) ? sent.items : sent, (element) => {
    const json = onlyObject(element);
    const id = integer(json?.id) ?? 0;
    const name = filledText(json?.name);
    return id < 1 || !name ? undefined : { id, name, district: filledText(json?.district) };
  });
}

function isPageLive(json: JsonObject, site: JsonObject | undefined, slug: string | undefined): boolean {
  const said = onlyFlag(json.page_live ?? site?.live ?? site?.is_live ?? json.site_live);
  if (said !== undefined) return said;
  return site && 'live_at' in site ? filledText(site.live_at) !== undefined : slug !== undefined;
}

export function industrialSiteMembershipFromJson(json: unknown): IndustrialSiteMembership | undefined {
  if (!isObject(json)) return undefined;
  const status = STATUSES.find((known) => known === json.status);
  if (!status) return undefined;
  const site = onlyObject(json.site) ?? onlyObject(json.industrial_site);
  const slug = filledText(site?.slug) ?? filledText(json.site_slug);
  return {
    status,
    industrialSiteId: integer(site?.id) ?? integer(json.industrial_site_id),
    siteName: filledText(site?.name) ?? filledText(json.site_name),
    siteSlug: isPageLive(json, site, slug) ? slug : undefined,
    memberCount: integer(site?.member_count) ?? integer(site?.visible_member_count) ?? integer(json.member_count),
    suggestedName: filledText(json.suggested_name),
    blockLabel: filledText(json.block_label),
    decisionReason: filledText(json.decision_reason) ?? filledText(json.reason),
  };
}

/** What is wrong with it, if anything. A site is chosen from the list or named, never both. */
export function validateIndustrialSiteRequest(
  blockLabel: string,
  industrialSiteId: number | undefined,
  suggestedName = '',
): string | undefined {
  const name = suggestedName.trim();
  if ((industrialSiteId === undefined) === (name === '')) return 'Listeden bir site seçin ya da sitenin adını yazın.';
  if (name.length > LONGEST_NAME) return `Sitenin adı en çok ${LONGEST_NAME} karakter olabilir.`;
  if (blockLabel.trim().length > LONGEST_BLOCK) return `Blok / kapı no en çok ${LONGEST_BLOCK} karakter olabilir.`;
  return undefined;
}

export function siteSelectLabel(city = ''): string {
  return city.trim() ? `Sanayi sitesi seçin (${city.trim()})` : 'Sanayi sitesi seçin';
}
