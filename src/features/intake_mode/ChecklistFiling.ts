import { keyOf } from '~/core/container/keyOf';
import { MessageError } from '~/core/utils/errors';
import { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import type { FilledChecklist, IntakeChecklistRepository } from '~/domain/repositories/IntakeChecklistRepository';

/** Somebody else was faster. */
export const ANOTHER_FILED = 'Bu arada bir kabul formu dolduruldu. Kontrol edip kaydedin; sizinki ona eklenir.';

/**
 * Files one checklist with its order, however often it has to be sent. The order shows only the latest, and how a
 * vehicle came in is evidence: so whatever somebody else has filed meanwhile goes into it.
 */
export class ChecklistFiling {
  readonly #replaced: IntakeChecklist | undefined;
  readonly #isApart: boolean;
  /** Perhaps it has arrived. */
  #sent: { readonly whole: FilledChecklist; readonly colleagues?: IntakeChecklist } | undefined;

  /**
   * With the one in whose place another was begun. What `isApart` counts beside the same words of colleagues, such as
   * one photograph of the front: nothing of it can have been filed before.
   */
  constructor(replaced?: IntakeChecklist, isApart = false) {
    this.#replaced = replaced;
    this.#isApart = isApart;
  }

  /** What somebody else has filed meanwhile, going by the order's latest. */
  colleaguesIn(latest: IntakeChecklist | undefined): IntakeChecklist | undefined {
    const isOwn = latest && this.#sent && IntakeChecklist.isSame(latest, this.#sent.whole);
    const other = isOwn ? this.#sent?.colleagues : latest;
    return keyOf(other) === keyOf(this.#replaced) ? undefined : other;
  }

  /** With `isSeen`, the user is told first of what a colleague has filed. */
  async file(
    checklists: IntakeChecklistRepository,
    orderId: string,
    filled: FilledChecklist,
    isSeen = (_colleagues: IntakeChecklist) => true,
  ): Promise<IntakeChecklist> {
    const standing = await checklists.getChecklist(orderId);
    const colleagues = this.colleaguesIn(standing);
    // Once it was sent, it may be among what a colleague has filed since.
    const isApart = this.#isApart && (!this.#sent || keyOf(colleagues) === keyOf(this.#sent.colleagues));
    const whole = colleagues ? { ...filled, ...IntakeChecklist.together(colleagues, filled, isApart) } : filled;
    const isNew = standing && keyOf(standing) !== keyOf(this.#replaced);
    // An earlier attempt has arrived.
    if (isNew && IntakeChecklist.isSame(standing, whole)) return standing;
    if (colleagues && !isSeen(colleagues)) throw new MessageError(ANOTHER_FILED);
    this.#sent = { whole, colleagues };
    return checklists.submitChecklist(orderId, whole, standing);
  }
}
