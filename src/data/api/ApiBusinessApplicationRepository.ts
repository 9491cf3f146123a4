import { CustomerApiException } from '~/core/network/CustomerApiException';
import { onlyObject, onlyText } from '~/core/utils/json';
import { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import type { BusinessApplicationRepository } from '~/domain/repositories/BusinessApplicationRepository';
import { bearer, customerApi } from './customerRequests';

export class ApiBusinessApplicationRepository implements BusinessApplicationRepository {
  async status(token: string) {
    try {
      const reply = await customerApi.get('/business-application', undefined, bearer(token));
      return BusinessApplicationState.fromJson(onlyObject(reply)?.data);
    } catch (error) {
      if (error instanceof CustomerApiException && error.statusCode === 404) return undefined;
      throw error;
    }
  }

  async panelTicket(token: string) {
    const reply = await customerApi.post('/business-application/panel-ticket', undefined, bearer(token));
    const ticket = onlyText(onlyObject(onlyObject(reply)?.data)?.panel_ticket);
    if (!ticket) throw new CustomerApiException('Yazılıma geçilemedi. Lütfen tekrar dene.');
    return ticket;
  }
}
