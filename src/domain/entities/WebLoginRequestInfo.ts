import { type JsonObject, listOf, onlyFilledText, onlyInteger } from '~/core/utils/json';

/** Somebody wants to sign in to the web panel, and this phone is asked whether that is the member. */
export interface WebLoginRequestInfo {
  readonly id: string;
  readonly deviceLabel?: string;
  readonly city?: string;
  /** One of them stands on the computer's screen. */
  readonly choices: readonly number[];
}

export const WebLoginRequestInfo = {
  fromJson: (json: JsonObject): WebLoginRequestInfo => ({
    id: onlyFilledText(json.id) ?? '',
    deviceLabel: onlyFilledText(json.device_label),
    city: onlyFilledText(json.city),
    choices: listOf(json.choices, onlyInteger),
  }),

  originText: ({ city, deviceLabel }: WebLoginRequestInfo): string =>
    `${city ? `Yaklaşık ${city}` : 'Konum bilinmiyor'} · ${deviceLabel ?? 'Bilinmeyen tarayıcı'}`,
};
