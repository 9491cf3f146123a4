import type { KnownVersions } from '~/core/data/KnownVersions';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import type { ReplyTemplate, ReplyTemplateExample, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import type { WorkPriceChange, WorkPriceList } from '~/domain/entities/WorkPriceList';
import type { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';

/**
 * What a workshop prepares for its daily work. A record that is there already is saved with `known`: only what
 * was changed in it is written.
 */
export interface WorkToolsRepository {
  orderTemplates(): Promise<OrderTemplate[]>;
  saveOrderTemplate(template: OrderTemplate, known?: KnownVersions<OrderTemplate>): Promise<OrderTemplate>;
  deleteOrderTemplate(id: number): Promise<void>;
  /** A new template of what was done in an order; nothing is stored. */
  draftFromOrder(orderId: string): Promise<OrderTemplate>;
  replyTemplates(kind: ReplyTemplateKind): Promise<ReplyTemplateSet>;
  saveReplyTemplate(template: ReplyTemplateExample, known?: KnownVersions<ReplyTemplate>): Promise<void>;
  deleteReplyTemplate(id: number): Promise<void>;
  priceList(): Promise<WorkPriceList>;
  /** Like `savePrices`, for one row. */
  savePrice(change: WorkPriceChange, known: KnownVersions<WorkPriceChange>): Promise<number>;
  /** Gives how many rows were saved. */
  savePrices(changes: readonly WorkPriceChange[]): Promise<number>;
}
