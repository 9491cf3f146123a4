import classes from './accountForm.module.css';

/** What went wrong with the last request of a form. */
export function ErrorLine({ text }: { text: string | undefined }) {
  return (
    text && (
      <p className={classes.error} role="alert">
        {text}
      </p>
    )
  );
}
