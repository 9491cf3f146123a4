import type { DirectoryBusiness, DirectoryListResult, DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import type { DirectoryCampaign } from '~/domain/entities/DirectoryCampaign';
import type { DirectoryIndustrialSite } from '~/domain/entities/DirectoryIndustrialSite';
import type { DirectoryRecentReview, DirectoryReviewPage } from '~/domain/entities/DirectoryReview';

/** What a visitor does on a workshop's page, by its name on the wire. */
export const DirectoryEvent = {
  viewed: 'business_viewed',
  contact: 'contact_clicked',
  directions: 'directions_clicked',
} as const;
export type DirectoryEvent = keyof typeof DirectoryEvent;

/** The public directory of workshops. It never learns who asks. */
export interface DirectoryRepository {
  /** `begin` gets the first workshops of a long list while the others are still being read. */
  list(query: DirectoryQuery, begin?: (first: DirectoryListResult) => void): Promise<DirectoryListResult>;
  search(text: string, city?: string): Promise<DirectoryBusiness[]>;
  /** None for a workshop that is not listed. */
  detail(slug: string): Promise<DirectoryBusinessDetail | undefined>;
  reviews(slug: string, page: number): Promise<DirectoryReviewPage>;
  /** Nobody waits for it, and nobody hears of its failure. */
  recordEvent(slug: string, event: DirectoryEvent, channel?: string): Promise<void>;
  recentReviews(): Promise<DirectoryRecentReview[]>;
  newest(): Promise<DirectoryBusiness[]>;
  featured(city?: string): Promise<DirectoryBusiness[]>;
  campaigns(city?: string): Promise<DirectoryCampaign[]>;
  industrialSites(city?: string): Promise<DirectoryIndustrialSite[]>;
  industrialSite(slug: string): Promise<DirectoryIndustrialSite | undefined>;
  /** The province of a place. */
  cityAt(lat: number, lng: number): Promise<string | undefined>;
}
