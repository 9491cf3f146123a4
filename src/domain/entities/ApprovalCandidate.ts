/*
 * Reads a list of labelled suggestions from unknown JSON, where an entry without a text label is
 * left out and does not spoil the others.
 */
import { listOf, onlyObject, onlyText } from '~/core/utils/json';

/** Something that the customer should be asked about. */
export interface ApprovalCandidate {
  readonly label: string;
}

export const ApprovalCandidate = {
  tryParse(value: unknown): ApprovalCandidate | undefined {
    const label = onlyText(onlyObject(value)?.label);
    return label === undefined ? undefined : { label };
  },

  listFrom: (value: unknown): ApprovalCandidate[] => listOf(value, ApprovalCandidate.tryParse),
};
