import type { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { JobFormFieldDef } from '../../JobFormFieldDef';

/** What a form needs of the page around it. */
export interface FieldHelp {
  /** Those of the order, to choose from. */
  readonly photos: readonly VehiclePhoto[];
  readonly onSearchCatalog: (kind: string, query: string) => Promise<readonly CatalogSuggestion[]>;
  /** Records an engine, for a field that takes it by `onUploaded`. None while another recording is on its way. */
  readonly onRecordAudio?: (onUploaded: (answer: readonly number[]) => void) => Promise<void>;
}

export interface FieldInputProps extends FieldHelp {
  readonly field: JobFormFieldDef;
  readonly answer: unknown;
  readonly onChanged: (answer: unknown) => void;
}
