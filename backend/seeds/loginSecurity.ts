import { ago, inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type SessionRow = Row & {
  readonly user_id: number;
  /** None for a device that is not part of this world. */
  readonly token: string | null;
};

export type WebLoginRow = Row & {
  readonly user_id: number;
  readonly key: string;
  /** None for a scanned code. */
  readonly choices: readonly number[];
  /** The choice that the computer shows. */
  readonly number?: number;
  readonly expires_at: string;
  status: 'pending' | 'approved' | 'rejected';
};

const OWNER = 1;

/** Where the demo staff is signed in besides the phone, and who wants to. */
export const loginSecurity = () => ({
  sessions: [
    { kind: 'web', device_label: 'Chrome, Windows', city: 'İstanbul', last_used_at: ago(0.1) },
    { kind: 'mobile', device_label: 'Samsung Galaxy Tab A9', city: 'İstanbul', last_used_at: ago(1.2) },
    { kind: 'web', device_label: 'Safari, macOS', city: 'Kocaeli', last_used_at: ago(9) },
  ].map((session, i): SessionRow => ({ ...session, id: i + 1, user_id: OWNER, token: null })),
  webLogins: [
    {
      id: 1,
      user_id: OWNER,
      key: 'wl-1',
      device_label: 'Edge, Windows',
      city: 'İstanbul',
      choices: [27, 64, 81],
      number: 64,
      expires_at: inDays(1),
      status: 'pending',
    },
  ] as WebLoginRow[],
});
