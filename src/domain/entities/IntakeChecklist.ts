import { keyOf } from '~/core/container/keyOf';
import { filledText, type JsonObject, moment, sentFlag, sentObjects } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { DamageMark } from './DamageMark';
import { IntakeAnswer } from './IntakeAnswer';

/** The state in which a vehicle came in. */
export interface IntakeChecklist {
  readonly templateName?: string;
  readonly answers: readonly IntakeAnswer[];
  readonly damageMarks: readonly DamageMark[];
  readonly customerSigned: boolean;
  readonly completedAt?: Moment;
}

type Filled = Pick<IntakeChecklist, 'answers' | 'damageMarks' | 'customerSigned'>;

/** Without the places of the marks, which the server may round. */
const wordsOf = ({ answers, damageMarks, customerSigned }: Filled) =>
  keyOf({ answers, customerSigned, marks: damageMarks.map(({ x, y, ...mark }) => mark) });

const isSameMark = ({ x, y, ...mark }: DamageMark, { x: otherX, y: otherY, ...other }: DamageMark) =>
  Math.hypot(x - otherX, y - otherY) < 0.01 && keyOf(mark) === keyOf(other);

export const IntakeChecklist = {
  fromJson: (json: JsonObject): IntakeChecklist => ({
    templateName: filledText(json.template_name),
    answers: sentObjects(json.answers).map(IntakeAnswer.fromJson),
    damageMarks: sentObjects(json.damage_sketch).map(DamageMark.fromJson),
    customerSigned: sentFlag(json.customer_signed) ?? false,
    completedAt: moment(json.completed_at),
  }),

  /**
   * All that both of them say. What they say alike is said once, and marks on the same place are one, as the server may
   * round it; with `isApart` both count, such as two photographs of the same side. A signature stands for what was known
   * when it was given.
   */
  together(earlier: Filled, later: Filled, isApart = false): Filled {
    const isNews = (answer: IntakeAnswer) => !earlier.answers.some((other) => keyOf(other) === keyOf(answer));
    const isNewMark = (mark: DamageMark) => !earlier.damageMarks.some((other) => isSameMark(other, mark));
    const answers = isApart ? later.answers : later.answers.filter(isNews);
    const damageMarks = isApart ? later.damageMarks : later.damageMarks.filter(isNewMark);
    const hasNews = answers.length > 0 || damageMarks.length > 0;
    return {
      answers: [...earlier.answers, ...answers],
      damageMarks: [...earlier.damageMarks, ...damageMarks],
      customerSigned: later.customerSigned || (earlier.customerSigned && !hasNews),
    };
  },

  /** Whether two of them were filled in alike. */
  isSame: (one: Filled, other: Filled): boolean => wordsOf(one) === wordsOf(other),
};
