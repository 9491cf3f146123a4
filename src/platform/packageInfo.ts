export interface PackageInfo {
  /** Such as "1.4.2". */
  readonly version: string;
  /** Such as "57"; it rises with every build. */
  readonly buildNumber: string;
  /** An Android build from the download page, where newer ones come as well. Browsers bring the app up to date. */
  readonly isDownloaded?: boolean;
}

export async function builtPackageInfo(): Promise<PackageInfo> {
  return { version: __APP_VERSION__, buildNumber: __APP_BUILD__ };
}
