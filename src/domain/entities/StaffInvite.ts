import { isTrue, onlyFilledText, onlyObject, parseInteger, text } from '~/core/utils/json';

/** An invitation to the workshop's staff that went out by e-mail. */
export interface StaffInvite {
  readonly id: number;
  readonly fullName: string;
  readonly email?: string;
  readonly roleLabel: string;
  /** The app knows "accepted" and "mail_failed"; the rest it only shows by `statusLabel`. */
  readonly status: string;
  readonly statusLabel: string;
  readonly canResend: boolean;
  readonly canCancel: boolean;
}

export const StaffInvite = {
  /** None for what is no such invitation, such as a code that somebody types in. */
  fromJson(value: unknown): StaffInvite | undefined {
    const json = onlyObject(value);
    const id = parseInteger(text(json?.id));
    if (json?.kind !== 'email' || id === undefined) return undefined;
    return {
      id,
      fullName: onlyFilledText(json.full_name) ?? 'Personel',
      email: onlyFilledText(json.email),
      roleLabel: onlyFilledText(json.role_label) ?? onlyFilledText(json.role) ?? '',
      status: onlyFilledText(json.status) ?? 'sending',
      statusLabel: onlyFilledText(json.status_label) ?? 'E-posta gönderiliyor',
      canResend: isTrue(json.can_resend),
      canCancel: isTrue(json.can_cancel),
    };
  },
};
