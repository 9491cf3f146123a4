/*
 * Shows the offered categories as a row of chips that can be scrolled sideways, with a chip at the
 * end that turns the full list on and off. Taps are only reported; the new value comes back
 * through the props, which may reorder the row and scroll it to its start.
 */
import { useLayoutEffect, useRef } from 'react';
import { useWatch } from '~/core/container';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Chip } from '~/ui/Chip';
import { offeredCategories } from '../offeredCategories';
import classes from './PhotoCaptureScreen.module.css';

/**
 * The strip stores neither the choice nor showAll, so the parent must pass the new values back or
 * a tap changes nothing.
 */
interface CategoryStripProps {
  value: PhotoCategory;
  onChanged: (category: PhotoCategory) => void;
  showAll: boolean;
  onShowAll: (showAll: boolean) => void;
}

/** What the next photos show. */
export function CategoryStrip({ value, onChanged, showAll, onShowAll }: CategoryStripProps) {
  const business = useWatch(currentBusinessProvider);
  const strip = useRef<HTMLDivElement>(null);
  // The chosen one has moved to the front.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves whenever another is chosen
  useLayoutEffect(() => {
    // A strip scrolled to the right would otherwise keep its position and hide the chosen chip.
    // The layout effect does this before the browser paints.
    if (strip.current) strip.current.scrollLeft = 0;
  }, [value]);
  return (
    <div ref={strip} className={classes.strip} data-key="photo-category-strip">
      {offeredCategories(value, showAll, business).map((category) => (
        <Chip
          key={category}
          label={PhotoCategory[category].label}
          selected={category === value}
          onTap={() => onChanged(category)}
        />
      ))}
      <Chip label="Tümünü göster" selected={showAll} onTap={() => onShowAll(!showAll)} dataKey="photo-show-all" />
    </div>
  );
}
