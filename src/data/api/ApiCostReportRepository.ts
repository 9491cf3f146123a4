/*
 * Fetches the cost report of a customer's vehicle and asks for a link to its printable form, both
 * under the customer's own token.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CostReport, printPathFrom } from '~/domain/entities/CostReport';
import type { CostReportRepository } from '~/domain/repositories/CostReportRepository';
import { asks } from './acts';
import { bearer, customerApi, expected } from './customerRequests';

export class ApiCostReportRepository implements CostReportRepository {
  async report(token: string, vehicleId: number) {
    const reply = await customerApi.get(path`/garage/${vehicleId}/costs`, undefined, bearer(token));
    // A reply that is no object passes undefined on, which leaves it to CostReport to judge.
    return CostReport.fromJson(onlyObject(reply)?.data);
  }

  async printLink(token: string, vehicleId: number) {
    const reply = await customerApi.post(path`/garage/${vehicleId}/print-link`, undefined, bearer(token, asks));
    // The reply names a path, so the API's base is put in front to make a link that opens outside
    // the app.
    return AppSettings.apiBase + expected(printPathFrom(reply));
  }
}
