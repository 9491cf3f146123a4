import type { ReactNode } from 'react';
import { Scaffold } from '~/ui/Scaffold';
import { AsphaltBackground } from './AsphaltBackground';
import classes from './BrandPage.module.css';

export const TAGLINE = 'Oto servisiniz cebinizde';

interface BrandPageProps {
  /** Scrolls with the content, which it would hide from taps otherwise. */
  appBar?: ReactNode;
  children: ReactNode;
}

/** The dark page at the door of the app. Its content stands in the middle and scrolls when it has to. */
export function BrandPage({ appBar, children }: BrandPageProps) {
  return (
    <AsphaltBackground>
      <Scaffold background="none">
        <div className={classes.page}>
          {appBar}
          <div className={classes.content}>{children}</div>
        </div>
      </Scaffold>
    </AsphaltBackground>
  );
}
