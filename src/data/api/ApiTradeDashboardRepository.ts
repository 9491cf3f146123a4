import { dataOf, listOf, onlyObject } from '~/core/utils/json';
import { TradeDashboardWidget } from '~/domain/entities/TradeDashboardWidget';
import type { TradeDashboardRepository } from '~/domain/repositories/TradeDashboardRepository';
import { ops } from './requests';

export class ApiTradeDashboardRepository implements TradeDashboardRepository {
  async getTradeWidgets() {
    const board = onlyObject(dataOf(await ops.get('/reports/trade-widgets')));
    return listOf(board?.widgets, TradeDashboardWidget.tryParse);
  }
}
