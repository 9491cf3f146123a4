import { isObject, onlyText } from '~/core/utils/json';

/** What was typed before the e-mail address had to be confirmed. Goes from page to page in memory only. */
export interface PendingCredentials {
  readonly email: string;
  readonly password: string;
}

export function pendingCredentials(extra: unknown): PendingCredentials | undefined {
  if (!isObject(extra)) return undefined;
  const [email, password] = [onlyText(extra.email), onlyText(extra.password)];
  return email !== undefined && password !== undefined ? { email, password } : undefined;
}
