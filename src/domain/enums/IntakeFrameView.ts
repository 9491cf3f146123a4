import { snakeCase } from '~/core/utils/enums';

const VIEWS = [
  'front',
  'frontLeft',
  'frontRight',
  'rear',
  'rearLeft',
  'rearRight',
  'left',
  'right',
  'dashboard',
  'interior',
  'closeup',
  'other',
] as const;

/** Which side of the vehicle a frame of the guided intake camera shows. */
export type IntakeFrameView = (typeof VIEWS)[number];

export const IntakeFrameView = {
  values: VIEWS,
  key: (view: IntakeFrameView): string => snakeCase(view),
  from: (key: unknown): IntakeFrameView => VIEWS.find((view) => snakeCase(view) === key) ?? 'other',
};
