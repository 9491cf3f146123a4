import { AppClock } from '../utils/AppClock';
import { errorType } from '../utils/errors';

/** Plain data only, no records and no class instances: what the scrubber cannot look into never gets into a report. */
export type ReportValue = string | number | boolean | null | undefined | readonly ReportValue[] | ReportData;
export type ReportData = { readonly [key: string]: ReportValue };

export type CrashLevel = 'info' | 'warning' | 'error';

/** A step that led up to a report. */
export interface Breadcrumb {
  readonly time: string;
  readonly message: string;
  readonly category: string;
  readonly level: CrashLevel;
  readonly data: ReportData;
}

interface CrashException {
  readonly type: string;
  readonly value: string;
  readonly stack: string;
}

export interface CrashEvent {
  readonly time: string;
  readonly level: CrashLevel;
  readonly message: string;
  /** The error and what caused it, outermost first; empty for a plain message. */
  readonly exceptions: readonly CrashException[];
  readonly tags: Readonly<Record<string, string>>;
  readonly extra: ReportData;
  readonly breadcrumbs: readonly Breadcrumb[];
  readonly environment?: string;
  readonly release?: string;
}

export interface CrashOptions {
  /** Where the events are posted. Without it they stay on the device. */
  dsn?: string;
  environment?: string;
  release?: string;
  beforeSend: (event: CrashEvent) => CrashEvent;
  beforeBreadcrumb: (breadcrumb: Breadcrumb) => Breadcrumb;
}

type Details = Partial<Pick<CrashEvent, 'level' | 'tags' | 'extra'>>;

const options: CrashOptions = { beforeSend: (event) => event, beforeBreadcrumb: (breadcrumb) => breadcrumb };
let breadcrumbs: readonly Breadcrumb[] = [];
let events: readonly CrashEvent[] = [];

function exceptionsOf(error: unknown, most = 5): CrashException[] {
  if (!(error instanceof Error)) {
    const value = typeof error === 'object' ? Object.prototype.toString.call(error) : String(error);
    return [{ type: errorType(error), value, stack: '' }];
  }
  const { name, message, stack = '', cause } = error;
  const causes = cause === undefined || most === 1 ? [] : exceptionsOf(cause, most - 1);
  return [{ type: name, value: message, stack }, ...causes];
}

function capture({ level = 'error', message = '', exceptions = [], tags = {}, extra = {} }: Partial<CrashEvent>): void {
  const { dsn, environment, release, beforeSend } = options;
  const time = AppClock.now().toString();
  const event = beforeSend({ time, level, message, exceptions, tags, extra, breadcrumbs, environment, release });
  events = [...events, event].slice(-20);
  if (!dsn) return;
  try {
    // As a text, which unlike JSON needs no permission asked of the other host first, so it leaves even a closing page.
    navigator.sendBeacon(dsn, JSON.stringify(event));
  } catch {
    // A wrong address must not break what was being reported on.
  }
}

/** Keeps the trail of what happened and reports errors with it. Gathers nothing that it is not given. */
export const CrashReporter = {
  /** The latest events as they were sent, or would have been. */
  get events(): readonly CrashEvent[] {
    return events;
  },

  get breadcrumbs(): readonly Breadcrumb[] {
    return breadcrumbs;
  },

  /** Runs the app and from then on reports each error that nobody caught. */
  async start(configure: (options: CrashOptions) => void, run: () => unknown): Promise<void> {
    configure(options);
    window.addEventListener('error', ({ error, message }) => CrashReporter.captureException(error ?? message));
    window.addEventListener('unhandledrejection', ({ reason }) => CrashReporter.captureException(reason));
    await run();
  },

  captureException(error: unknown, details?: Details): void {
    capture({ ...details, exceptions: exceptionsOf(error) });
  },

  captureMessage(message: string, details?: Details): void {
    capture({ level: 'info', ...details, message });
  },

  addBreadcrumb({
    message,
    category,
    level = 'info',
    data = {},
  }: Pick<Breadcrumb, 'message' | 'category'> & Partial<Pick<Breadcrumb, 'level' | 'data'>>): void {
    const breadcrumb = options.beforeBreadcrumb({ time: AppClock.now().toString(), message, category, level, data });
    breadcrumbs = [...breadcrumbs, breadcrumb].slice(-50);
  },
};
