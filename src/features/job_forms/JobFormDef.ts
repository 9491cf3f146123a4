/*
 * Turns the API's JSON for a form into typed sections and fields, from the form inwards through
 * each `fromMap`. Interface and constant share a name, so one import gives both the type and its
 * functions.
 */
import { type JsonObject, onlyInteger, records, text } from '~/core/utils/json';
import { JobFormFieldDef } from './JobFormFieldDef';
import { VisibleWhen } from './VisibleWhen';

export interface JobFormSectionDef {
  readonly code: string;
  readonly title: string;
  readonly visibleWhen?: VisibleWhen;
  readonly fields: readonly JobFormFieldDef[];
}

/** What a trade writes down about one kind of job. */
export interface JobFormDef {
  readonly code: string;
  readonly version: number;
  readonly title: string;
  readonly sections: readonly JobFormSectionDef[];
}

export const JobFormSectionDef = {
  fromMap: (map: Readonly<JsonObject>): JobFormSectionDef => ({
    code: text(map.code),
    title: text(map.title),
    visibleWhen: VisibleWhen.from(map.visible_when),
    fields: records(map.fields, JobFormFieldDef.fromMap),
  }),
};

/**
 * A form without a whole-number version counts as version 1. `buildPayload` needs `fields` to
 * include hidden ones: otherwise it would take their codes for unknown and send their answers.
 */
export const JobFormDef = {
  fromMap: (map: Readonly<JsonObject>): JobFormDef => ({
    code: text(map.code),
    version: onlyInteger(map.version) ?? 1,
    title: text(map.title),
    sections: records(map.sections, JobFormSectionDef.fromMap),
  }),

  /** Also those that are hidden for now. */
  fields: ({ sections }: JobFormDef): JobFormFieldDef[] => sections.flatMap(({ fields }) => fields),
};
