import type { BoardPayload } from '~/domain/entities/BoardPayload';
import type { BoardMode } from '~/domain/enums/BoardMode';

export interface WorkshopBoardRepository {
  /**
   * The board as it stands: the very same object as before while nothing has changed. A `BoardUnavailableException`
   * when the workshop has none for this member.
   */
  fetch(mode: BoardMode, businessId: string): Promise<BoardPayload>;
}
