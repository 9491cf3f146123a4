/*
 * Lays out a guide that has already been put into words: numbered steps, then bonuses, then rules.
 * It decides nothing about points itself, since referralGuide has turned the platform's numbers
 * into these lines. The bonus block goes, heading and all, when there are no bonus lines.
 */
import { Text } from '~/ui/Text';
import type { ReferralGuideData } from '../referralGuide';
import classes from './ReferralEarnGuide.module.css';

/**
 * Titles and lines serve as React keys, so each must be unique within its list. The data-key of a
 * step counts from 1, as the reader sees it, while that of a bonus counts from 0.
 */
export function ReferralEarnGuide({ guide: { steps, bonusLines, ruleLines } }: { guide: ReferralGuideData }) {
  return (
    <div className={classes.guide} data-key="referral-guide">
      <ol className={classes.steps}>
        {steps.map(({ title, body }, i) => (
          <li key={title} data-key={`referral-guide-step-${i + 1}`}>
            <span className={classes.number}>{i + 1}</span>
            <div>
              <Text weight={700}>{title}</Text>
              <p className={classes.small}>{body}</p>
            </div>
          </li>
        ))}
      </ol>
      {bonusLines.length > 0 && (
        <div>
          <Text weight={700}>Bonuslar</Text>
          <ul>
            {bonusLines.map((line, i) => (
              <li key={line} className={classes.bonus} data-key={`referral-guide-bonus-${i}`}>
                {line}
              </li>
            ))}
          </ul>
        </div>
      )}
      <div className={classes.small} data-key="referral-guide-rules">
        {ruleLines.map((line) => (
          <p key={line}>{line}</p>
        ))}
      </div>
    </div>
  );
}
