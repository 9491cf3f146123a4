/*
 * Renders the given label in the styling that marks a card as sponsored.
 */
import classes from './ShowcaseCard.module.css';

export const SponsoredChip = ({ label }: { label: string }) => <span className={classes.sponsored}>{label}</span>;
