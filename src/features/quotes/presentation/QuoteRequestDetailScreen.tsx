import { useDeferredValue, useEffect } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { replyIn } from '~/core/network/HttpError';
import { useAppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Loaded } from '~/shared/widgets/Loaded';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { quoteRequestDetailProvider } from '../quoteRequestProviders';
import { QuoteGate } from './QuoteGate';
import { QuoteRequestParts } from './QuoteRequestParts';

const TITLE = 'Teklif talebi';
const FAILED = 'Talep açılamadı';
/** The server's clock may be a little behind. */
const A_MOMENT_MS = 1_000;

const isTakenAway = (error: unknown) => [403, 404, 410].includes(replyIn(error)?.status ?? 0);

/** One customer's request: what they want, what the workshop offers, and what comes of it. */
export function QuoteRequestDetailScreen({ requestId }: { requestId: string }) {
  return (
    <QuoteGate title={TITLE}>
      <RequestPage requestId={requestId} />
    </QuoteGate>
  );
}

function RequestPage({ requestId }: { requestId: string }) {
  const context = useAppContext();
  const source = quoteRequestDetailProvider(requestId);
  const reference = useDeferredValue(useWatch(source, ({ value }) => value?.reference));
  // What was read before a line broke still says whom to call. Of a request that was taken away, nothing counts any
  // more.
  const refusal = useWatch(source, ({ error }) => (isTakenAway(error) ? error : undefined));
  useReloadAtDeadline(source);
  return (
    <Scaffold title={reference || TITLE} contentWidth={reference ? 640 : undefined} dataKey="quote-detail">
      <PlateRefreshIndicator onRefresh={() => reloadData(context, source)}>
        {refusal ? (
          <ErrorRetry error={refusal} title={FAILED} />
        ) : (
          <Loaded source={source} failedTitle={FAILED}>
            {(request) => <QuoteRequestParts request={request} />}
          </Loaded>
        )}
      </PlateRefreshIndicator>
    </Scaffold>
  );
}

/** What the workshop may do changes at that moment, and the server says how. */
function useReloadAtDeadline(source: FutureProvider<QuoteRequestDetail>): void {
  const container = useContainer();
  const deadline = useWatch(source, ({ value }) => value && QuoteRequestDetail.ownDeadline(value)?.epochMilliseconds);
  useEffect(() => {
    const left = (deadline ?? 0) - AppClock.now().epochMilliseconds;
    if (left <= 0) return;
    const timer = setTimeout(() => container.invalidate(source), left + A_MOMENT_MS);
    return () => clearTimeout(timer);
  }, [container, source, deadline]);
}
