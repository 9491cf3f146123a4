import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

/** What the applicant is told, and for the review what was sent. */
export interface ApplicationRow {
  readonly status: 'pending' | 'info_requested' | 'approved' | 'rejected';
  readonly message?: string | null;
  readonly eta_text?: string;
  readonly business?: { readonly slug: string; readonly name: string };
  readonly sent?: SentApplication;
  /** What was answered when more was asked. */
  readonly replies?: readonly string[];
}

export interface SentApplication {
  readonly full_name: string;
  readonly phone: string;
  readonly name: string;
  readonly category: string;
  readonly lat: number;
  readonly lng: number;
  readonly city: string;
  readonly district: string;
  readonly address: string;
  readonly tax_no?: string | null;
}

export type CustomerAccountRow = Row & {
  name: string;
  email: string;
  phone: string | null;
  password: string;
  email_verified: boolean;
  marketing_consent: boolean;
  /** Legal texts that wait to be accepted. */
  pending: string[];
  /** Kinds of e-mail that are not wanted. */
  mailsOff?: string[];
  /** The same person's account at a workshop. */
  linkedUser?: number | undefined;
  /** For a workshop's account. */
  application?: ApplicationRow;
  /** Who they are at the workshop that came of it. */
  owns?: number;
};

/** Vehicle owners who have an account of their own, whatever workshop knows them. */
export function customerAccounts() {
  return {
    customerAccounts: [
      {
        id: 1,
        name: 'Zeynep Arslan',
        email: 'zeynep@example.com',
        phone: '05325550155',
        password: 'ravelo123',
        email_verified: true,
        marketing_consent: false,
        pending: [],
        created_at: inDays(-90),
      },
      {
        id: 2,
        name: 'Kemal Aydın',
        email: 'kemal@aydinoto.example',
        phone: '05325550101',
        password: 'ravelo123',
        email_verified: true,
        marketing_consent: true,
        pending: [],
        linkedUser: 1,
        application: { status: 'approved', business: { slug: 'aydin-oto-servis', name: 'Aydın Oto Servis' } },
        owns: 1,
        created_at: inDays(-400),
      },
      {
        id: 3,
        name: 'Hakan Doğan',
        email: 'hakan@example.com',
        phone: '05325550166',
        password: 'ravelo123',
        email_verified: true,
        marketing_consent: false,
        pending: [],
        application: {
          status: 'info_requested',
          message: 'Vergi levhandaki ünvan okunmuyor. Levhanın tamamını gösteren yeni bir fotoğraf ekler misin?',
          sent: {
            full_name: 'Hakan Doğan',
            phone: '05325550166',
            name: 'Doğan Oto Elektrik',
            category: 'oto_elektrik',
            lat: 40.1885,
            lng: 29.061,
            city: 'Bursa',
            district: 'Osmangazi',
            address: 'Küçük Sanayi Sitesi 12. Sokak No: 8',
            tax_no: '3120456789',
          },
        },
        created_at: inDays(-12),
      },
    ] as CustomerAccountRow[],
    /** Whose token is which, by account id. */
    customerTokens: new Map<string, number>(),
    /** Codes that were mailed, by what they are for and the address. */
    mailedCodes: new Map<string, string>(),
    /** Codes that were sent to phones, by the number of the attempt. */
    sentCodes: new Map<string, { phone: string; code: string }>(),
    /** Phones that were proved by such a code, by the proof. */
    provedPhones: new Map<string, string>(),
    /** Proved phone numbers as applications name them, by the token that goes along. */
    phoneTokens: new Map<string, string>(),
  };
}
