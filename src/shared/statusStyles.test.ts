import { expect, test } from 'vitest';
import { StatusStyle } from '~/core/theme/StatusStyle';
import { approvalStatusStyle, serviceOrderStatusStyle, taskStatusStyle } from './statusStyles';

test('a status brings its label, a plain state does not', () => {
  expect(serviceOrderStatusStyle('delivered')).toMatchObject({ tone: 'neutral', label: 'Teslim Edildi' });
  expect(approvalStatusStyle('phone_approved')).toMatchObject({ tone: 'info', color: '#16A34A', label: undefined });
});

test('a state that the app does not know is drawn as unknown', () => {
  const unknown = taskStatusStyle('Started');
  expect(unknown).not.toEqual(taskStatusStyle('started'));
  expect(unknown).toEqual(approvalStatusStyle('constructor'));
  expect(StatusStyle.colors(unknown).lightForeground).toBe('#334155');
});
