import { useEffect, useRef } from 'react';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { leadTo } from '~/ui/reveal';
import classes from './KvkkBox.module.css';

interface KvkkBoxProps {
  value: boolean;
  onChanged: (value: boolean) => void;
  enabled: boolean;
  /** The page was to be sent without it. */
  missing: boolean;
}

export function KvkkBox({ value, onChanged, enabled, missing }: KvkkBoxProps) {
  const box = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (missing) leadTo(box.current);
  }, [missing]);
  return (
    <div ref={box}>
      <CheckboxTile
        title={<span className={missing ? classes.missing : undefined}>KVKK bilgilendirme onayı alındı</span>}
        subtitle={missing && <span className={classes.missing}>Onay olmadan kayıt yapılamaz.</span>}
        value={value}
        onChanged={onChanged}
        enabled={enabled}
        flush
        dataKey="intake-kvkk"
      />
    </div>
  );
}
