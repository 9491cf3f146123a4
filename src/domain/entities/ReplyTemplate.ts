import { findEnum } from '~/core/utils/enums';
import { integer, isTrue, type JsonObject, listOf, onlyObject, onlyText } from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { ReplyTemplateKind } from '../enums/ReplyTemplateKind';

/** A text that the backend proposes. */
export interface ReplyTemplateExample {
  readonly kind: ReplyTemplateKind;
  readonly title: string;
  readonly body: string;
}

/** A text that the workshop keeps for its answers to customers. */
export interface ReplyTemplate extends ReplyTemplateExample {
  readonly id: number;
}

export const ReplyTemplate = {
  fieldNames: { kind: undefined, title: 'Başlık', body: 'Metin' } satisfies Partial<FieldNames<ReplyTemplate>>,
};

function example(value: unknown): ReplyTemplateExample | undefined {
  const json = onlyObject(value) ?? {};
  const kind = findEnum(ReplyTemplateKind, json.kind);
  const title = onlyText(json.title);
  const body = onlyText(json.body);
  return kind && title && body ? { kind, title, body } : undefined;
}

function template(value: unknown): ReplyTemplate | undefined {
  const id = integer(onlyObject(value)?.id);
  const words = example(value);
  return words && id !== undefined ? { ...words, id } : undefined;
}

export interface ReplyTemplateSet {
  readonly templates: readonly ReplyTemplate[];
  readonly examples: readonly ReplyTemplateExample[];
  readonly maxPerKind: number;
  readonly canManage: boolean;
}

export const ReplyTemplateSet = {
  fromJson: (json: JsonObject): ReplyTemplateSet => ({
    templates: listOf(json.items, template),
    examples: listOf(json.examples, example),
    maxPerKind: integer(json.max_per_kind) ?? 10,
    canManage: isTrue(json.can_manage),
  }),

  ofKind: ({ templates }: ReplyTemplateSet, kind: ReplyTemplateKind): ReplyTemplate[] =>
    templates.filter((each) => each.kind === kind),

  isFull: (set: ReplyTemplateSet, kind: ReplyTemplateKind): boolean =>
    ReplyTemplateSet.ofKind(set, kind).length >= set.maxPerKind,

  /** Whether there is room for the example, and nothing that says the same. */
  canCopy: (set: ReplyTemplateSet, { kind, body }: ReplyTemplateExample): boolean =>
    !ReplyTemplateSet.isFull(set, kind) && !ReplyTemplateSet.ofKind(set, kind).some((each) => each.body === body),
};
