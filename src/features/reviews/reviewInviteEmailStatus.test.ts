import { expect, test } from 'vitest';
import { ReviewInvite } from '~/domain/entities/ReviewInvite';
import { reviewInviteEmailStatus } from './reviewInviteEmailStatus';

test.each([
  ['sent', '2025-12-31T22:30:00Z', 'E-postayla gönderildi (01.01.2026).'],
  ['sent', null, 'E-postayla gönderildi.'],
  ['queued', null, undefined],
])('an invite that is %s since %s', (email_state, emailed_at, line) => {
  expect(reviewInviteEmailStatus(ReviewInvite.fromJson({ email_state, emailed_at }))).toBe(line);
});
