import { type CrashLevel, CrashReporter } from '~/core/monitoring/CrashReporter';

type TourData = Readonly<Record<string, string>>;

/** What crash reports learn of the guided tours. */
export const TourLog = {
  breadcrumb: (message: string, data: TourData, level: CrashLevel = 'info'): void =>
    CrashReporter.addBreadcrumb({ message, category: 'onboarding', data, level }),

  /** A report of its own. */
  warning: (message: string, data: TourData): void =>
    CrashReporter.captureMessage(message, { level: 'warning', tags: { channel: 'app', ...data } }),
};
