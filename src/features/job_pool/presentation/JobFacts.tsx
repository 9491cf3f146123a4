/*
 * Edits the facts of a job straight on the shared LeadPosting, so there is nothing to submit here
 * and the values outlast this step of the wizard. Title and description write through their text
 * controllers, while the select fields go through choose, and useController draws them again with
 * what the posting then holds. When locked, both ways are shut.
 */
import { useController } from '~/core/container';
import { jobPoolUrgencies } from '~/domain/entities/JobPoolLead';
import { businessCategories } from '~/domain/enums/businessCategories';
import { AppSelectField } from '~/ui/AppSelectField';
import { itemsOf } from '~/ui/itemsOf';
import { TextField } from '~/ui/TextField';
import type { LeadPosting, PostingChoices } from '../LeadPosting';
import { budgetBands, kmBands, vehicleStatuses } from '../leadOptions';

/**
 * The key is widened to a plain string so that the field's value is not tied to the listed keys.
 */
const TRADES = businessCategories.map(({ key, label }) => ({ value: key as string, label }));

/** With a first entry that leaves it open. */
const optionalItemsOf = (labels: Parameters<typeof itemsOf>[0]) => [
  { value: undefined, label: 'Belirtilmedi' },
  ...itemsOf(labels),
];

interface JobFactsProps {
  posting: LeadPosting;
  /** The server has them, and takes no others. */
  locked: boolean;
}

export function JobFacts({ posting, locked }: JobFactsProps) {
  const { tradeKey, urgency, vehicleStatus, kmBand, budgetBand } = useController(posting);
  // Passes on just the field that was chosen, so the others are not named in the call.
  const change = (choices: Partial<PostingChoices>) => posting.choose(choices);
  // Select fields are locked by leaving out their handler, text fields by readOnly. Trade and
  // urgency also ignore an undefined choice, since they must have a value; for vehicle status,
  // mileage and budget undefined is a real choice, the "Belirtilmedi" entry, and has to get
  // through.
  const unlessLocked = (onChanged: (key: string | undefined) => void) => (locked ? undefined : onChanged);
  return (
    <>
      <AppSelectField
        label="Meslek"
        value={tradeKey}
        items={TRADES}
        onChanged={unlessLocked((chosen) => chosen && change({ tradeKey: chosen }))}
        dataKey="pool-post-trade"
      />
      <TextField
        controller={posting.title}
        label="Başlık *"
        maxLength={120}
        counter
        autoCapitalize="sentences"
        readOnly={locked}
        dataKey="pool-post-title"
      />
      <TextField
        controller={posting.description}
        label="Açıklama"
        maxLines={3}
        autoCapitalize="sentences"
        readOnly={locked}
        dataKey="pool-post-description"
      />
      <AppSelectField
        label="Aciliyet"
        value={urgency}
        items={itemsOf(jobPoolUrgencies)}
        onChanged={unlessLocked((chosen) => chosen && change({ urgency: chosen }))}
      />
      <AppSelectField<string | undefined>
        label="Araç durumu"
        value={vehicleStatus}
        items={optionalItemsOf(vehicleStatuses)}
        onChanged={unlessLocked((chosen) => change({ vehicleStatus: chosen }))}
      />
      <AppSelectField<string | undefined>
        label="Km bandı"
        value={kmBand}
        items={optionalItemsOf(kmBands)}
        onChanged={unlessLocked((chosen) => change({ kmBand: chosen }))}
      />
      <AppSelectField<string | undefined>
        label="Bütçe bandı"
        value={budgetBand}
        items={optionalItemsOf(budgetBands)}
        onChanged={unlessLocked((chosen) => change({ budgetBand: chosen }))}
      />
    </>
  );
}
