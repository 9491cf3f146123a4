import { AppSettings } from '~/core/constants/AppSettings';
import { isTrue, type JsonObject, onlyText, onlyWholeNumber, trimmed } from '~/core/utils/json';

/** A build of the app that can be downloaded. */
export interface AndroidUpdateInfo {
  readonly versionName: string;
  /** Rises with every build. */
  readonly versionCode: number;
  readonly mandatory: boolean;
  readonly notes?: string;
  readonly pageUrl: string;
}

const WEB_ADDRESS = /^https?:\/\/[^\s/\\?#@:]\S*$/i;

function pageUrl(value: unknown): string {
  const url = onlyText(value);
  return url && WEB_ADDRESS.test(url) ? url : `${AppSettings.webSite}/uygulama`;
}

export const AndroidUpdateInfo = {
  /** None when the server has no update, or doesn't say which. */
  fromJson(json: JsonObject | undefined): AndroidUpdateInfo | undefined {
    const versionName = onlyText(json?.version_name);
    const versionCode = onlyWholeNumber(json?.version_code);
    if (!isTrue(json?.available) || !versionName || !versionCode || versionCode < 0) return undefined;
    return {
      versionName,
      versionCode,
      mandatory: isTrue(json?.mandatory),
      notes: trimmed(json?.notes),
      pageUrl: pageUrl(json?.page_url),
    };
  },
};
