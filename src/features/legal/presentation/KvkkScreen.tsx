import { Scaffold } from '~/ui/Scaffold';
import { KVKK_UPDATED, kvkkNotice, kvkkOpening } from '../kvkkNotice';
import classes from './KvkkScreen.module.css';

/** What happens with personal data. Open to everybody, signed in or not, with or without a connection. */
export function KvkkScreen() {
  return (
    <Scaffold title="KVKK Aydınlatma Metni">
      <article className={classes.notice}>
        <h2 className={classes.title}>Gizlilik Politikası ve KVKK Aydınlatma Metni</h2>
        <p className={classes.updated}>Son güncelleme: {KVKK_UPDATED}</p>
        <p>{kvkkOpening}</p>
        {kvkkNotice.map(({ heading, paragraphs }) => (
          <section key={heading}>
            <h3>{heading}</h3>
            {paragraphs.map((paragraph) => (
              <p key={paragraph}>{paragraph}</p>
            ))}
          </section>
        ))}
      </article>
    </Scaffold>
  );
}
