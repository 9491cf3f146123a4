import { isTrue, listOf, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';

/** What a vehicle owner has written about a workshop, or is invited to write. */
export interface MyReview {
  readonly id: number;
  /** "published", "invited", "hidden"; anything else is an invitation that has run out. */
  readonly state: string;
  readonly rating?: number;
  readonly comment?: string;
  readonly customerName?: string;
  readonly businessName?: string;
  readonly replyText?: string;
  readonly editable: boolean;
  readonly withdrawable: boolean;
  readonly hiddenReason?: string;
  readonly pros: readonly string[];
  readonly cons: readonly string[];
  readonly tags: readonly string[];
  /** Stars for single things, by their key. */
  readonly criteria: Readonly<Record<string, number>>;
}

export const MyReview = {
  fromJson(value: unknown): MyReview | undefined {
    const json = onlyObject(value);
    const id = onlyInteger(json?.id);
    if (!json || id === undefined) return undefined;
    const criteria = listOf(json.criteria, (element) => {
      const criterion = onlyObject(element);
      const [key, stars] = [trimmed(criterion?.key), onlyInteger(criterion?.value)];
      return key && stars !== undefined ? ([key, stars] as const) : undefined;
    });
    return {
      id,
      state: trimmed(json.state) ?? 'published',
      rating: onlyInteger(json.rating),
      comment: trimmed(json.comment),
      customerName: trimmed(json.customer_name),
      businessName: trimmed(onlyObject(json.business)?.name),
      replyText: trimmed(json.reply_text),
      editable: isTrue(json.editable),
      withdrawable: isTrue(json.withdrawable),
      hiddenReason: trimmed(json.hidden_reason),
      pros: listOf(json.pros, trimmed),
      cons: listOf(json.cons, trimmed),
      tags: listOf(json.tags, trimmed),
      criteria: Object.fromEntries(criteria),
    };
  },

  /** The whole review, for an edit that changes two things of it. What is edited wins over a criterion of that name. */
  toJson: ({ criteria, customerName = '', pros, cons, tags }: MyReview, rating: number, comment?: string) => ({
    ...criteria,
    rating,
    comment: comment ?? null,
    customer_name: customerName,
    pros,
    cons,
    tags,
  }),
};
