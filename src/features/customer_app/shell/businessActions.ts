import type { BusinessApplicationStatus } from '~/domain/enums/BusinessApplicationStatus';

export type BusinessAction =
  | 'openSoftware'
  | 'setUpShowcase'
  | 'editShowcase'
  | 'addShop'
  | 'apply'
  | 'seeApplication'
  | 'toBusinessMode'
  | 'signInAsStaff';

interface Standing {
  /** A workshop's session is open on this phone. */
  readonly inBusiness: boolean;
  /** A vehicle owner is signed in. */
  readonly isCustomer: boolean;
  /** Of the vehicle owner's application; none while it is not known or none are taken. */
  readonly application?: BusinessApplicationStatus;
}

function nextStep({ inBusiness, isCustomer, application }: Standing): BusinessAction | undefined {
  if (application === 'approved' || inBusiness) return 'editShowcase';
  if (!isCustomer) return 'addShop';
  if (!application) return undefined;
  return application === 'none' || application === 'rejected' ? 'apply' : 'seeApplication';
}

/** The ways to the workshops' side that are open to somebody, in order. */
export function businessActions(standing: Standing): BusinessAction[] {
  const { inBusiness, application } = standing;
  const step = nextStep(standing);
  return [
    ...(application === 'approved' && !inBusiness ? (['openSoftware', 'setUpShowcase'] as const) : []),
    ...(step ? [step] : []),
    inBusiness ? 'toBusinessMode' : 'signInAsStaff',
  ];
}
