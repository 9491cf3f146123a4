/*
 * Shows the ready answers of one kind with the ways to add, change and delete them, and below them
 * the examples that can be copied into the list. Each change goes through one shared save helper
 * tied to the provider of this kind, and its saving flag holds back the other actions meanwhile.
 * The set brings the templates, the examples and the limit; ReplyTemplateSet decides what fits and
 * what can be copied.
 */
import add from 'icon:add';
import deleteIcon from 'icon:delete';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useAppContext } from '~/core/router';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import { type ReplyTemplate, type ReplyTemplateExample, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import type { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import { replyTemplatesProvider } from '~/features/providers/workTools';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { useToolSave } from '../useToolSave';
import { ReplyTemplateDialog, type TypedReply } from './ReplyTemplateDialog';
import classes from './WorkTools.module.css';

/**
 * The set isn't taken to be of one kind: both its templates and its examples are narrowed down to
 * this kind before they are shown.
 */
interface ReplyTemplateListProps {
  kind: ReplyTemplateKind;
  set: ReplyTemplateSet;
}

/** The workshop's ready answers of one kind, and those that it could take over. */
export function ReplyTemplateList({ kind, set }: ReplyTemplateListProps) {
  const context = useAppContext();
  const tools = context.container.read(workToolsRepositoryProvider);
  // One flag for the whole list: while an answer is being saved or deleted, the new, edit, delete
  // and copy controls are all disabled.
  const { saving, save } = useToolSave(replyTemplatesProvider(kind));
  const templates = ReplyTemplateSet.ofKind(set, kind);
  // Used twice: a full list shows the limit in place of the button for a new answer, and an
  // example that can't be copied then reads "Liste dolu" and not "Listenizde".
  const isFull = ReplyTemplateSet.isFull(set, kind);

  // Called without a template for a new answer, with one for a change.
  const edit = (template?: ReplyTemplate) => {
    // The version that the dialog was opened with. What is sent carries only kind, title and text,
    // so this is what tells a change from a new answer; for a new one it stays undefined.
    const known: KnownVersions<ReplyTemplate> | undefined = template && [template];
    // The callback returns the save's promise to the router. A refused text can be corrected in
    // the dialog that is still open, as TemplatesScreen.test.tsx walks through. The kind comes
    // from the list, since the dialog doesn't return one.
    void context.router.show<TypedReply>(<ReplyTemplateDialog template={template} />, (typed) =>
      save(() => tools.saveReplyTemplate({ kind, ...typed }, known), { done: 'Hazır cevap kaydedildi.' }),
    );
  };
  // Deletes without a question first, unlike the card of an order template; a ready answer is a
  // short text.
  const remove = ({ id }: ReplyTemplate) =>
    void save(() => tools.deleteReplyTemplate(id), { done: 'Hazır cevap silindi.' });
  // The example is sent whole, with its own kind and without a known version, so it is saved as a
  // new answer. Whether it may be copied is settled before, by showing the button or not.
  const copy = (example: ReplyTemplateExample) =>
    void save(() => tools.saveReplyTemplate(example), {
      done: 'Listenize eklendi; dilediğiniz gibi düzenleyebilirsiniz.',
    });

  // Examples are keyed by their title, which therefore has to be unique within a kind; templates
  // are keyed by their id.
  return (
    <>
      <div className={classes.head}>
        <b>Listeniz</b>
        {isFull ? (
          <span>Her türde en çok {set.maxPerKind} hazır cevap.</span>
        ) : (
          <Button variant="text" icon={add} enabled={!saving} onPressed={() => edit()} dataKey="reply-template-new">
            Yeni hazır cevap
          </Button>
        )}
      </div>
      {templates.length === 0 && <p>Bu türde hazır cevabınız yok. Aşağıdaki örneklerden ekleyebilirsiniz.</p>}
      {templates.map((template) => (
        <Card key={template.id}>
          <ListTile
            title={template.title}
            subtitle={<span className={classes.body}>{template.body}</span>}
            enabled={!saving}
            onTap={() => edit(template)}
            trailing={
              <IconButton icon={deleteIcon} tooltip="Sil" enabled={!saving} onPressed={() => remove(template)} />
            }
          />
        </Card>
      ))}
      <div className={classes.head}>
        <b>Örnekler</b>
      </div>
      {set.examples
        .filter((example) => example.kind === kind)
        .map((example) => (
          <Card key={example.title}>
            <ListTile
              title={example.title}
              subtitle={<span className={classes.body}>{example.body}</span>}
              trailing={
                ReplyTemplateSet.canCopy(set, example) ? (
                  <Button
                    variant="text"
                    enabled={!saving}
                    onPressed={() => copy(example)}
                    dataKey={`reply-example-${example.title}`}
                  >
                    Listeme ekle
                  </Button>
                ) : (
                  <span>{isFull ? 'Liste dolu' : 'Listenizde'}</span>
                )
              }
            />
          </Card>
        ))}
    </>
  );
}
