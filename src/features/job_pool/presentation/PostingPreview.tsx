/*
 * Previews a posting before it is published, with its photos, title and summary, and holds the
 * switch that shows it to the circle first. The switch writes to the posting through choose, and
 * its value is read back from there, so no copy is kept here.
 */
import { useController } from '~/core/container';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { Card } from '~/ui/Card';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';
import type { LeadPosting } from '../LeadPosting';
import classes from './Posting.module.css';

/** The lead as others will see it. */
export function PostingPreview({ posting }: { posting: LeadPosting }) {
  const { photos, circleFirst } = useController(posting);
  // The title has a controller of its own and is read separately from the posting. Trimming makes
  // a title of mere blanks fall back to the placeholder.
  const title = useController(posting.title).trim();
  // The picture bytes are already in memory, so load only wraps them in the promise that
  // LoadedPicture expects.
  return (
    <div>
      <Text weight={700}>Karşı taraf bunu görecek:</Text>
      <SwitchTile
        flush
        title="Önce Usta Çevrem görsün"
        subtitle="İlan kısa süre yalnız birlikte çalıştığınız işletmelere açılır, sonra genel havuza geçer."
        value={circleFirst}
        onChanged={(first) => posting.choose({ circleFirst: first })}
        dataKey="pool-post-circle-first"
      />
      <Card padding={16} dataKey="pool-post-preview">
        {photos.length > 0 && (
          <ul className={classes.strip}>
            {photos.map(({ id, bytes }) => (
              <li key={id}>
                <LoadedPicture load={async () => bytes} fit="cover" />
              </li>
            ))}
          </ul>
        )}
        <Text weight={800}>{title || '(Başlık)'}</Text>
        <p>{posting.summary}</p>
        <p className={classes.hint}>Plakanız ve iletişim bilgileriniz teklif kabul edilene kadar PAYLAŞILMAZ.</p>
      </Card>
    </div>
  );
}
