import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import type { ReplyTemplateExample, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import type { WorkPriceChange, WorkPriceList } from '~/domain/entities/WorkPriceList';
import type { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';

/** What a workshop prepares for its daily work. With an id, what is saved replaces the record that has it. */
export interface WorkToolsRepository {
  orderTemplates(): Promise<OrderTemplate[]>;
  saveOrderTemplate(template: OrderTemplate, id?: number): Promise<void>;
  deleteOrderTemplate(id: number): Promise<void>;
  /** A new template of what was done in an order; nothing is stored. */
  draftFromOrder(orderId: string): Promise<OrderTemplate>;
  replyTemplates(kind: ReplyTemplateKind): Promise<ReplyTemplateSet>;
  saveReplyTemplate(template: ReplyTemplateExample, id?: number): Promise<void>;
  deleteReplyTemplate(id: number): Promise<void>;
  priceList(): Promise<WorkPriceList>;
  /** Gives how many rows were saved. */
  savePrices(changes: readonly WorkPriceChange[]): Promise<number>;
}
