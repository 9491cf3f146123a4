import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import type { IndustrialSiteMembership, IndustrialSiteOption } from '~/domain/entities/IndustrialSite';
import type { MarketplaceAnalytics } from '~/domain/entities/MarketplaceAnalytics';
import type { HoursByDay, MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { PriceBenchmarkKey } from '~/domain/entities/PriceBenchmarkKey';
import type { ServicePrice } from '~/domain/entities/ServicePrice';
import type { ShowcaseEstablishmentInput } from '~/domain/entities/ShowcaseEstablishmentInput';
import type { ShowcasePhoto } from '~/domain/entities/ShowcasePhoto';
import type { ShowcasePreview } from '~/domain/entities/ShowcasePreview';
import type { TrustBadgesCard } from '~/domain/entities/TrustBadgesCard';

/** Only what is named changes. */
export interface ShowcaseChanges {
  readonly about?: string;
  readonly services?: readonly string[];
  readonly workingHours?: HoursByDay;
  readonly whatsappPhone?: string;
  readonly emergencyService?: boolean;
  readonly emergencyHours?: HoursByDay;
  readonly brandsServed?: readonly string[];
  readonly vehicleTypes?: readonly string[];
  readonly paymentMethods?: readonly string[];
  readonly servicePrices?: readonly ServicePrice[];
  readonly warrantyText?: string;
  readonly freeInspection?: boolean;
  readonly showDeliveryCount?: boolean;
  readonly phonePublic?: boolean;
  readonly establishment?: ShowcaseEstablishmentInput;
}

export interface ShowcasePublishState {
  readonly published: boolean;
  /** Whether the page is listed in the customers' directory. */
  readonly rehberOpen: boolean;
  readonly basicCardEditable: boolean;
}

export interface LocationCandidate {
  readonly label: string;
  readonly lat: number;
  readonly lng: number;
  readonly source: 'district' | 'address';
}

/** The keys that changed, as the server takes them. */
export type AppointmentAnswerPayload = Readonly<
  Partial<Record<'quoted_amount' | 'quoted_amount_max' | 'slot_at' | 'business_note', string | number | null>>
>;

/** The workshop's public page, and what customers ask for there. */
export interface MarketplaceRepository {
  /** None for a workshop without such a page. */
  getProfile(): Promise<MarketplaceProfile | undefined>;
  /** Throws a `ShowcaseValidationError` when the server refuses some of the fields. */
  updateProfile(changes: ShowcaseChanges): Promise<MarketplaceProfile>;
  setPublished(published: boolean): Promise<MarketplaceProfile>;
  getPublishState(): Promise<ShowcasePublishState>;

  saveDeviceLocation(lat: number, lng: number, options?: { source?: string }): Promise<MarketplaceProfile>;
  locateFromAddress(): Promise<LocationCandidate>;

  /** `known` are the photos that are there already. */
  uploadShowcasePhoto(photo: Blob, fileName: string, known?: readonly ShowcasePhoto[]): Promise<ShowcasePhoto>;
  deleteShowcasePhoto(id: string): Promise<void>;
  /** The first becomes the cover. */
  reorderShowcasePhotos(urls: readonly string[]): Promise<void>;

  confirmPrices(): Promise<void>;
  getPriceKeys(): Promise<PriceBenchmarkKey[]>;
  /** Asks the platform's staff to look again at a page that they have taken down. */
  requestReview(): Promise<void>;

  getIndustrialSiteOptions(): Promise<IndustrialSiteOption[]>;
  getIndustrialSite(): Promise<IndustrialSiteMembership | undefined>;
  requestIndustrialSite(
    blockLabel: string,
    industrialSiteId?: number,
    suggestedName?: string,
  ): Promise<IndustrialSiteMembership>;
  withdrawIndustrialSite(): Promise<void>;

  getTrustBadges(): Promise<TrustBadgesCard>;
  getAnalytics(): Promise<MarketplaceAnalytics>;
  getPreviewCard(): Promise<ShowcasePreview>;

  getAppointmentRequests(): Promise<AppointmentRequestItem[]>;
  updateAppointmentRequest(id: string, status: string, contacted: boolean): Promise<AppointmentRequestItem>;
  answerAppointmentRequest(id: string, answer: AppointmentAnswerPayload): Promise<AppointmentRequestItem>;
}
