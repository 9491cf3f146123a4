import { listOf, onlyInteger, onlyObject, onlyText } from '~/core/utils/json';

/** An industrial site that a workshop may lie in. */
export interface VitrinSite {
  readonly id: number;
  readonly name: string;
  readonly city: string;
}

/** What the form for a new workshop offers to choose from. */
export interface VitrinFormMeta {
  readonly sites: readonly VitrinSite[];
}

function siteOf(value: unknown): VitrinSite | undefined {
  const json = onlyObject(value);
  const [id, name, city] = [onlyInteger(json?.id), onlyText(json?.name), onlyText(json?.city)];
  return id !== undefined && name !== undefined && city !== undefined ? { id, name, city } : undefined;
}

export const VitrinFormMeta = {
  fromJson: (json: unknown): VitrinFormMeta => ({ sites: listOf(onlyObject(json)?.sites, siteOf) }),
};
