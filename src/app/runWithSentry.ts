/*
 * Runs the app directly in a development build, and under the crash reporter in a production one.
 * There the release name is worked out first, then the reporter's options get the scrubbing
 * functions as hooks, and the reporter is given the app's own start to run. The breadcrumb
 * scrubber serves twice, as a hook of its own and for the breadcrumbs inside an event.
 */
import { type Breadcrumb, type CrashEvent, type CrashOptions, CrashReporter } from '~/core/monitoring/CrashReporter';
import { scrubSensitiveMap, scrubSensitiveText } from '~/core/monitoring/scrubSensitive';
import type { PackageInfo } from '~/platform/packageInfo';

type ReadPackageInfo = () => PackageInfo | Promise<PackageInfo>;

export function scrubSentryBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb {
  const { message, data } = breadcrumb;
  return { ...breadcrumb, message: scrubSensitiveText(message), data: scrubSensitiveMap(data) };
}

export function scrubSentryEvent(event: CrashEvent): CrashEvent {
  // The spread has to come first, so that the scrubbed fields replace the raw ones; a field not
  // named here goes through as it is. Exceptions are rebuilt from three fields, so a further one
  // would be dropped. Of a tag only the value is scrubbed, its name stays.
  return {
    ...event,
    message: scrubSensitiveText(event.message),
    exceptions: event.exceptions.map(({ type, value, stack }) => ({
      type,
      value: scrubSensitiveText(value),
      stack: scrubSensitiveText(stack), // begins with the value once more
    })),
    breadcrumbs: event.breadcrumbs.map(scrubSentryBreadcrumb),
    extra: scrubSensitiveMap(event.extra),
    tags: Object.fromEntries(Object.entries(event.tags).map(([name, value]) => [name, scrubSensitiveText(value)])),
  };
}

/** "ravelo@2.4.0+118"; none when the package does not tell. */
export async function sentryRelease(packageInfo: ReadPackageInfo): Promise<string | undefined> {
  try {
    const { version, buildNumber } = await packageInfo();
    return `ravelo@${version}+${buildNumber}`;
  } catch {
    // A failed read costs the report its release name and nothing more. runWithSentry awaits this
    // before it starts the app, so an error let through here would keep the app from starting.
    return undefined;
  }
}

/**
 * Changes the object it is given and returns nothing. It does not wait for anything either, which
 * is why the release is passed in ready-made.
 */
export function configureSentryOptions(options: CrashOptions, release?: string): void {
  options.dsn = import.meta.env.VITE_CRASH_DSN;
  options.environment = 'production';
  options.release = release;
  options.beforeSend = scrubSentryEvent;
  options.beforeBreadcrumb = scrubSentryBreadcrumb;
}

/** Runs the app; in the production build, with crash reports. */
export async function runWithSentry(run: () => unknown, packageInfo: ReadPackageInfo): Promise<void> {
  if (!import.meta.env.PROD) {
    await run();
    return;
  }
  const release = await sentryRelease(packageInfo);
  await CrashReporter.start((options) => configureSentryOptions(options, release), run);
}
