/*
 * Shows how a quote request came in as a coloured pill: orange with a star if this workshop was
 * selected, otherwise blue with a globe. The label comes from `quoteChannel` in both cases.
 */
import globe from 'icon:public';
import star from 'icon:star';
import { SignalColor } from '~/core/theme/SignalColor';
import { quoteChannel } from '~/domain/entities/quote_center/quoteChannel';
import { RvPill } from '~/shared/widgets/RvPill';

/** Whether the customer has asked this workshop, or everybody. */
export function QuoteChannelPill({ request }: { request: { readonly via: string } }) {
  const label = quoteChannel.viaLabelTr(request);
  return quoteChannel.isSelected(request) ? (
    <RvPill label={label} color={SignalColor.orange} icon={star} />
  ) : (
    <RvPill label={label} color={SignalColor.blue} icon={globe} />
  );
}
