/*
 * Offers the workshop's ready answers of one kind beside a text field and appends the picked one
 * to what is typed there. The button opens a sheet with the choices; the sheet closes with the
 * tapped template, and its text goes into the field's controller, which then gets the focus back.
 * If there are no answers yet, those who can manage them get a link to the settings.
 */
import addComment from 'icon:add_comment';
import chatBubble from 'icon:chat_bubble';
import { useWatch } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { type ReplyTemplate, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import { replyTemplatesProvider } from '~/features/providers/workTools';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import type { TextController } from '~/ui/form/TextController';
import { ListTile } from '~/ui/ListTile';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { appendTemplate } from '../appendTemplate';

interface ReplyTemplatePickerProps {
  kind: ReplyTemplateKind;
  /** Of the field that the answer is written in. */
  controller: TextController;
}

/** Stands beside a field and adds one of the workshop's ready answers to it. Nothing while there are none to offer. */
export function ReplyTemplatePicker({ kind, controller }: ReplyTemplatePickerProps) {
  const context = useAppContext();
  const { value: set } = useWatch(replyTemplatesProvider(kind));
  // Nothing is drawn until there is a value, so the button doesn't appear only to turn into the
  // link.
  if (!set) return null;
  const templates = ReplyTemplateSet.ofKind(set, kind);

  // For a member who can't manage templates this comes to false, which React draws as nothing.
  if (templates.length === 0) {
    // The kind is written in its wire form, so that the settings open at the list that is still
    // empty.
    const open = () => void context.router.push(`/settings/templates?cevap=${ReplyTemplateKind[kind].wire}`);
    return (
      set.canManage && (
        <Button variant="text" icon={addComment} onPressed={open} dataKey="reply-template-add">
          Hazır cevap ekleyin
        </Button>
      )
    );
  }
  const pick = async () => {
    // Waits until the sheet is closed, either with a template or without.
    const picked = await showAppSheet<ReplyTemplate>(context, <Choice templates={templates} />);
    // Closed without a choice: the field keeps its text, and the focus isn't moved.
    if (!picked) return;
    // The text is read after the sheet has closed, so the answer is added to what stands in the
    // field then. It is appended, never put in its place.
    controller.enter(appendTemplate(controller.text, picked.body));
    // Lets somebody type on right behind the answer.
    controller.focus();
  };
  return (
    <Button variant="text" icon={chatBubble} onPressed={() => void pick()} dataKey="reply-template-pick">
      Hazır cevap
    </Button>
  );
}

/**
 * Saves and changes nothing; a tap hands the whole template back to pick as the result of the
 * sheet. The text is cut to two lines here, but the full one is added.
 */
function Choice({ templates }: { templates: readonly ReplyTemplate[] }) {
  const { close } = useLayer<ReplyTemplate>();
  return (
    <AppSheetBody title="Hazır cevap">
      {templates.map((template) => (
        <ListTile
          key={template.id}
          title={template.title}
          subtitle={<Text maxLines={2}>{template.body}</Text>}
          onTap={() => close(template)}
          dataKey={`reply-template-${template.id}`}
        />
      ))}
    </AppSheetBody>
  );
}
