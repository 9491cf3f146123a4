import type { Ref } from '~/core/container';
import { attempt } from '~/core/utils/attempt';
import type { Work, WorkStore } from '~/data/WorkInFlight';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { type KeptPiece, keptWorkProvider } from './KeptWork';

interface Format<W extends Work> {
  /** None when there is nothing in it that the next start could send. */
  readonly toKept: (work: W) => KeptPiece | undefined;
  readonly fromKept: (piece: KeptPiece) => W;
}

/** Keeps the member's work of this kind on the phone until the server has it. */
export function keptStore<W extends Work>(ref: Ref, kind: string, { toKept, fromKept }: Format<W>): WorkStore<W> {
  const member = ref.read(memberProvider);
  if (!member) return { load: async () => [], save: async () => {}, delete: async () => {} };
  const kept = ref.read(keptWorkProvider).of(kind, member);
  return {
    load: async () => {
      const left = await attempt(() => kept.load(), '[KeptWork] okunamadı: ');
      return (left ?? []).map(fromKept);
    },
    save: (work) => {
      const piece = toKept(work);
      return piece ? kept.save(piece) : kept.delete(work.uuid);
    },
    delete: ({ uuid }) => kept.delete(uuid),
  };
}
