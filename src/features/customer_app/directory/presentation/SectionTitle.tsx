/*
 * Heads a section with a title and, if given, a subtitle. The button to the full list appears just
 * when a handler is passed, so callers hide it by leaving that out.
 */
import { Button } from '~/ui/Button';
import classes from './SectionTitle.module.css';

interface SectionTitleProps {
  title: string;
  subtitle?: string;
  /** Leads to all of them. */
  onAll?: () => void;
}

export function SectionTitle({ title, subtitle, onAll }: SectionTitleProps) {
  return (
    <div className={classes.heading}>
      <div className={classes.row}>
        <h2 className={classes.title}>{title}</h2>
        {onAll && (
          <Button variant="text" onPressed={onAll}>
            Tümü
          </Button>
        )}
      </div>
      {subtitle && <p className={classes.subtitle}>{subtitle}</p>}
    </div>
  );
}
