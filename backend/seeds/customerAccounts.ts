import { inDays } from '../figures.ts';
import type { Row } from '../world.ts';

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
  application?: { status: string; business?: { slug: string; name: string } };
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
    ] as CustomerAccountRow[],
    /** Whose token is which, by account id. */
    customerTokens: new Map<string, number>(),
    /** Codes that were mailed, by what they are for and the address. */
    mailedCodes: new Map<string, string>(),
  };
}
