/*
 * Draws a light bulb and an example text in a box; text and data key come from the caller, so both
 * template tabs can use it.
 */
import lightbulb from 'icon:lightbulb';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Icon } from '~/ui/Icon';
import classes from './WorkTools.module.css';

/** Shows what a template is good for. */
export function TemplateExampleBox({ text, dataKey }: { text: string; dataKey: string }) {
  return (
    <div className={classes.example} data-key={dataKey}>
      <Icon path={lightbulb} size={20} color={rvTokens.textSecondary} />
      <span>{text}</span>
    </div>
  );
}
