export interface PackageInfo {
  /** Such as "1.4.2". */
  readonly version: string;
  /** Such as "57"; it rises with every build. */
  readonly buildNumber: string;
}

export async function builtPackageInfo(): Promise<PackageInfo> {
  return { version: __APP_VERSION__, buildNumber: __APP_BUILD__ };
}
