/*
 * Shows one reply below an own request, with the place of the workshop, its phone number and its
 * note. Without a phone number both the number and the call button are left out.
 */
import call from 'icon:call';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { PartRequestBusiness, type PartRequestReply } from '~/domain/entities/PartRequest';
import { dialPhone } from '~/ui/dialPhone';
import { IconButton } from '~/ui/IconButton';
import { Text } from '~/ui/Text';
import classes from './PartRequests.module.css';

/** A workshop that has the part, and how to reach it. */
export function ReplyRow({ reply: { id, business, note } }: { reply: PartRequestReply }) {
  const context = useAppContext();
  const { phone } = business;
  // Also part of the button's label, so that several call buttons on one card can be told apart by
  // a screen reader.
  const place = PartRequestBusiness.place(business);
  return (
    <div className={classes.reply}>
      <div>
        <b>{place}</b>
        {phone && <p>{FormatUtils.phone(phone)}</p>}
        {note && <Text color={rvTokens.textMuted}>{note}</Text>}
      </div>
      {phone && (
        <IconButton
          icon={call}
          tooltip="Ara"
          label={`Ara: ${place}`}
          onPressed={() => void dialPhone(context, phone)}
          dataKey={`part-request-call-${id}`}
        />
      )}
    </div>
  );
}
