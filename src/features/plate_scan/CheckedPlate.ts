import type { PlateCandidate } from '~/core/plate/PlateCandidate';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';
import { PlateCandidates } from './PlateCandidates';
import type { PlateSuggestion } from './PlateSuggestion';

const SURE = 0.8;
const MOST_UNCERTAIN = 3;
const MOST_SUGGESTIONS = 2;

/** The plate that a scan found, as the user checks and corrects it. Positions count letters and digits only. */
export interface CheckedPlate {
  /** As it was read. */
  readonly result: PlateScanResult;
  readonly display: string;
  readonly foreign: boolean;
  readonly country?: string;
  readonly confidence: number;
  readonly suspicious: ReadonlySet<number>;
  /** The doubtful character that is being corrected. */
  readonly selected?: number;
  /** Whether the user has chosen another plate in place of the one that was read. */
  readonly picked: boolean;
}

export const CheckedPlate = {
  of: (result: PlateScanResult): CheckedPlate => {
    const { display, foreign, country, confidence, suspicious } = result;
    return { result, display, foreign, country, confidence, suspicious, picked: false };
  },

  isChoosing: ({ result, picked }: CheckedPlate): boolean => result.candidates.length > 1 && !picked,

  needsReview: (plate: CheckedPlate): boolean =>
    plate.suspicious.size > 0 || plate.confidence < SURE || CheckedPlate.isChoosing(plate),

  note(plate: CheckedPlate): string {
    if (CheckedPlate.isChoosing(plate)) {
      return 'Doğru plakaya dokunun; hiçbiri değilse yakından tekrar çekin ya da elle yazın.';
    }
    if (plate.result.incomplete) {
      return 'Plaka eksik okunmuş olabilir (bir karakter kesilmiş ya da okunamamış). Yakından tekrar çekin.';
    }
    if (CheckedPlate.needsReview(plate)) {
      return 'Bazı karakterlerden emin değilim. Turuncu karakterlere dokunup düzeltin ya da yakından tekrar çekin.';
    }
    return 'Karakterler kareler boyunca tutarlı okundu.';
  },

  /** Selects a character, or lets go of it when it is selected. */
  select: (plate: CheckedPlate, position: number): CheckedPlate => ({
    ...plate,
    selected: plate.selected === position ? undefined : position,
  }),

  selectedCharacter: ({ display, selected = -1 }: CheckedPlate): string =>
    PlateFormatter.normalize(display).charAt(selected),

  /** What the selected character may be instead: first what had been recognised before it was corrected. */
  alternatives(plate: CheckedPlate): string[] {
    const current = CheckedPlate.selectedCharacter(plate);
    const recognised = plate.result.fixes.get(plate.selected ?? -1) ?? '';
    const others = [...recognised, ...PlateTextExtractor.alternativesFor(current)];
    return [...new Set(others)].filter((other) => other !== current);
  },

  /** Settles the selected character as it is, or as another one. */
  settle(plate: CheckedPlate, character: string = CheckedPlate.selectedCharacter(plate)): CheckedPlate {
    let position = 0;
    const changed = plate.display.replace(/\S/g, (old) => (position++ === plate.selected ? character : old));
    return {
      ...plate,
      display: plate.foreign ? changed : PlateFormatter.display(changed),
      suspicious: new Set([...plate.suspicious].filter((other) => other !== plate.selected)),
      selected: undefined,
    };
  },

  /** Those to choose from, registered ones first. */
  candidates({ result }: CheckedPlate, registered: ReadonlySet<string>): readonly PlateCandidate[] {
    const ordered = PlateCandidates.order(result.candidates, ({ plate }) => plate, registered);
    return result.candidateReason === 'multiplePlates' ? ordered : ordered.slice(0, MOST_UNCERTAIN);
  },

  /** Registered plates that are offered beside those to choose from. */
  suggestions({ result, display }: CheckedPlate, all: readonly PlateSuggestion[]): PlateSuggestion[] {
    const shown = new Set([PlateFormatter.normalize(display), ...result.candidates.map(({ plate }) => plate)]);
    return all.filter(({ plate }) => !shown.has(plate)).slice(0, MOST_SUGGESTIONS);
  },

  pick(plate: CheckedPlate, chosen: PlateCandidate | PlateSuggestion): CheckedPlate {
    const { display, country } = chosen;
    const foreign =
      'foreign' in chosen ? chosen.foreign : !!country || !PlateTextExtractor.isTurkishPlate(chosen.plate);
    return { result: plate.result, display, foreign, country, confidence: 1, suspicious: new Set(), picked: true };
  },

  /** The result that the user vouches for; none when this can't be a plate. */
  accepted({ result, display, foreign, country, confidence, suspicious }: CheckedPlate): PlateScanResult | undefined {
    if (!PlateFormatter.isPlausible(display)) return undefined;
    return {
      ...result,
      display,
      foreign,
      country: foreign ? country : undefined,
      confidence,
      suspicious,
      candidates: [],
      candidateReason: 'uncertain',
    };
  },
};
