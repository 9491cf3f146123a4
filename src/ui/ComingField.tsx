import type { ComponentProps } from 'react';
import { PickerField } from './PickerField';
import { ProgressBar } from './ProgressBar';

/** Stands in the place of a field whose choices are on their way, and is as high. */
export const ComingField = (field: Pick<ComponentProps<typeof PickerField>, 'label' | 'icon'>) => (
  <PickerField
    {...field}
    hint={
      <div style={{ marginInlineEnd: 16 }}>
        <ProgressBar />
      </div>
    }
    enabled={false}
  />
);
