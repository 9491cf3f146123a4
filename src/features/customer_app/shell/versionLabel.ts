/** A build number that came with the version, as in "2.4.1+57", stands in brackets. */
export function versionLabel(version: string): string {
  const [name, build, ...more] = version.split('+');
  return build !== undefined && more.length === 0 ? `Sürüm ${name} (${build})` : `Sürüm ${version}`;
}
