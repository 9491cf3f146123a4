import { isTrue, type JsonObject, onlyFlag, onlyObject } from '~/core/utils/json';

/** Whether a sign-in to the web panel has to be approved on the phone. */
export interface LoginSecuritySettings {
  readonly loginApprovalEnabled: boolean;
  /** The workshop demands it of its staff. */
  readonly enforcedByBusiness: boolean;
  /** Where the question can reach the member. */
  readonly mobileChannel: boolean;
  readonly emailChannel: boolean;
  readonly isOwner: boolean;
  /** What the owner demands of the staff; none for everybody else. */
  readonly staffLoginApprovalRequired?: boolean;
}

export const LoginSecuritySettings = {
  fromJson(json: JsonObject): LoginSecuritySettings {
    const channels = onlyObject(json.channels) ?? {};
    return {
      loginApprovalEnabled: isTrue(json.login_approval_enabled),
      enforcedByBusiness: isTrue(json.enforced_by_business),
      mobileChannel: isTrue(channels.mobile),
      emailChannel: isTrue(channels.email),
      isOwner: isTrue(json.is_owner),
      staffLoginApprovalRequired: onlyFlag(json.staff_login_approval_required),
    };
  },
};
