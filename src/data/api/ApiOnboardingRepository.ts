/*
 * Keeps a user's onboarding tour records on the server. Each call passes its failures through
 * `rethrow`, so that HTTP errors reach callers as an `OnboardingSyncException` that says whether a
 * later try makes sense.
 */
import { HttpError } from '~/core/network/HttpError';
import { path } from '~/core/utils/path';
import { OnboardingSnapshot } from '~/domain/entities/OnboardingSnapshot';
import { OnboardingSyncException } from '~/domain/entities/OnboardingSyncException';
import { OnboardingTourRecord } from '~/domain/entities/OnboardingTourRecord';
import type { OnboardingRepository } from '~/domain/repositories/OnboardingRepository';
import { removes, sets } from './acts';
import { DioClient } from './DioClient';

const TOURS = '/auth/me/onboarding-tours';
/** Refusals that say nothing about the change itself. */
const PASSING = [401, 408, 429];

export class ApiOnboardingRepository implements OnboardingRepository {
  async fetch(): Promise<OnboardingSnapshot> {
    const { data } = await DioClient.instance.dio.get(TOURS).catch(rethrow);
    return OnboardingSnapshot.fromJson(data);
  }

  async save({ tourKey, status, step, appVersion }: Omit<OnboardingTourRecord, 'at'>): Promise<void> {
    // The step is brought into range before sending; a missing app version is left out of the
    // JSON.
    const record = { status, step: OnboardingTourRecord.clampStep(step), app_version: appVersion };
    await DioClient.instance.dio.put(TOURS + path`/${tourKey}`, record, sets).catch(rethrow);
  }

  async resetAll(): Promise<void> {
    await DioClient.instance.dio.delete(TOURS, undefined, removes).catch(rethrow);
  }

  static mapError(error: HttpError): OnboardingSyncException {
    const { status } = error;
    // No status means no answer was had, and 500 and above lies with the server, so both may pass.
    // A 422 or 404 would meet the same refusal again.
    const retryable = status === undefined || status >= 500 || PASSING.includes(status);
    return new OnboardingSyncException(status, retryable, { cause: error });
  }
}

function rethrow(error: unknown): never {
  // Errors that are not from HTTP go on unchanged. Since this never returns, the `catch` adds
  // nothing to the type of the reply.
  throw error instanceof HttpError ? ApiOnboardingRepository.mapError(error) : error;
}
