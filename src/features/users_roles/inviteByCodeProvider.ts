import { FormatError } from '~/core/utils/errors';
import { onlyFilledText } from '~/core/utils/json';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { memberWish } from '~/features/providers/memberWish';

/** Makes a code with which somebody joins in the role of this key. */
export const inviteByCodeProvider = memberWish(
  'inviteByCode',
  businessRepositoryProvider,
  async (workshop, roleKey: string, idempotencyKey) => {
    const code = onlyFilledText((await workshop.createStaffInvite(roleKey, { idempotencyKey })).code);
    if (!code) throw new FormatError('a code was expected');
    return code;
  },
);
