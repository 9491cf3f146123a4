/*
 * Lists the categories that offeredCategories gives for the current one and the business, and
 * closes the sheet with the one that is tapped. A last row asks for all of them in place, without
 * closing the sheet; it is there while a business is known and not everything is shown yet.
 */
import check from 'icon:check';
import expand from 'icon:keyboard_arrow_down';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useLayer } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { offeredCategories } from '../offeredCategories';

/** The content of a sheet that ends with what a photo shows. */
export function CategoryPicker({ current, startsWithAll }: { current: PhotoCategory; startsWithAll: boolean }) {
  // The tapped category is what the layer ends with. The current one can be tapped too, so whoever
  // opened the sheet may get back the value it gave.
  const { close } = useLayer<PhotoCategory>();
  const business = useWatch(currentBusinessProvider);
  // The prop counts for the first render only.
  const [showAll, setShowAll] = useState(startsWithAll);
  return (
    <AppSheetBody title="Fotoğraf türünü seçin">
      {offeredCategories(current, showAll, business).map((category) => (
        <ListTile
          key={category}
          title={PhotoCategory[category].label}
          trailing={category === current && <Icon path={check} color={SignalColor.green} />}
          selected={category === current}
          onTap={() => close(category)}
          dataKey={`photo-category-option-${category}`}
        />
      ))}
      {business && !showAll && (
        <ListTile
          icon={expand}
          title="Tümünü göster"
          onTap={() => setShowAll(true)}
          dataKey="photo-category-sheet-all"
        />
      )}
    </AppSheetBody>
  );
}
