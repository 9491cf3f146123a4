import { CrashReporter } from '~/core/monitoring/CrashReporter';

/** Says what happened, never what was on the photo. */
export const leaveTrace = (message: string, data: Readonly<Record<string, string>> = {}): void =>
  CrashReporter.addBreadcrumb({ message, category: 'vehicle_recognition', data });
