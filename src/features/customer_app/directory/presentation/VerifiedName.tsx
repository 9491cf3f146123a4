import verified from 'icon:verified-fill';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { Icon } from '~/ui/Icon';
import classes from './VerifiedName.module.css';

interface VerifiedNameProps {
  business: DirectoryBusiness;
  /** Of the badge. */
  size: number;
}

/** A workshop's name, and the badge beside its last word wherever that comes to stand. */
export function VerifiedName({ business: { name, isVerified }, size }: VerifiedNameProps) {
  if (!isVerified) return name;
  const lastWord = name.lastIndexOf(' ') + 1;
  return (
    <>
      {name.slice(0, lastWord)}
      <span className={classes.end}>
        {name.slice(lastWord)}
        <span title="Doğrulanmış işletme">
          <Icon path={verified} size={size} color={rvTokens.infoText} label="Doğrulanmış işletme" />
        </span>
      </span>
    </>
  );
}
