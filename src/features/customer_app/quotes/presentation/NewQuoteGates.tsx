/*
 * Decides whether the form passed as children is drawn or something stands in its place. useGate
 * makes its checks in a fixed order and the first that applies wins: quotes closed, draft not
 * loaded, target closed, workshop not loaded. The two loading gates share First, which waits for a
 * value, tests it and puts it into the quote. Once the quote's state shows that, useGate returns
 * undefined and the form appears.
 */
import requestQuote from 'icon:request_quote';
import { type ReactNode, useEffect } from 'react';
import { type FutureProvider, useContainer, useController, useWatch } from '~/core/container';
import { useLayer } from '~/core/router';
import { useStaysWhenLeft } from '~/core/router/useStaysWhenLeft';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { directoryDetailProvider } from '../../directory/directoryProviders';
import { useHasNewTerms } from '../../session/useHasNewTerms';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import type { NewQuote } from '../NewQuote';
import { NEW_QUOTE_PATH } from '../quotePaths';
import { quoteDraftProvider, quotesProvider } from '../quoteProviders';

/**
 * Shared by the two refusals a draft can meet: a target known to be closed, and a workshop that
 * turns out to take no quotes once it is loaded.
 */
const DELETE_IT = 'Bu taslağı Tekliflerim ekranından silebilirsin.';

interface NewQuoteGatesProps {
  title: string;
  quote: NewQuote;
  draftId: number | undefined;
  children: ReactNode;
}

/** Draws the form once it is known that a request can be made, and of what. */
export function NewQuoteGates({ title, quote, draftId, children }: NewQuoteGatesProps) {
  // Both hooks run whatever the gate says, so they are at work before the form is drawn as well.
  useKeptForm('quote', quote);
  useStaysWhenLeft();
  const gate = useGate(quote, draftId);
  const hasNewTerms = useHasNewTerms();
  // The width limit is dropped only when a gate stands and no new terms are pending. With pending
  // terms it stays, since First may then show the terms card in the form's place.
  return (
    <Scaffold title={title} contentWidth={gate && !hasNewTerms ? undefined : 560}>
      {gate ?? children}
    </Scaffold>
  );
}

/** What stands in the form's place. */
function useGate(quote: NewQuote, draftId: number | undefined): ReactNode {
  const { isFilled, closedTarget, slug, workshop } = useController(quote);
  const { value: list, hasValue, loading } = useWatch(quotesProvider);
  // Blocks only on a settled value. While the list is loading, or has failed without a value, the
  // checks below go on. A value that is missing reads as unavailable, one that is closed as closed
  // for this account.
  if (hasValue && !loading && (!list || list.closed)) {
    const reason = list ? 'hesabın için kapalı' : 'şu an kullanılamıyor';
    return <EmptyState icon={requestQuote} title={`Teklif Merkezi ${reason}`} />;
  }
  // Has to come before the two checks below, which read the target from the quote: a draft can
  // bring a target of its own.
  if (draftId !== undefined && !isFilled) return <DraftFirst quote={quote} id={draftId} />;
  if (closedTarget) return <TakesNone name={closedTarget} subtitle={DELETE_IT} />;
  // A request to all workshops has no slug and goes straight to the form. isFilled tells a
  // workshop that came from a draft from one named in a new request, which changes the refusal.
  if (slug !== undefined && !workshop) return <WorkshopFirst quote={quote} slug={slug} isDraft={isFilled} />;
  return undefined;
}

/**
 * A draft that can no longer be edited is never put into the quote; a message takes its place.
 */
function DraftFirst({ quote, id }: { quote: NewQuote; id: number }) {
  return (
    <First
      source={quoteDraftProvider(id)}
      failedTitle="Taslak yüklenemedi"
      isRight={({ canEdit }) => canEdit}
      onFound={(draft) => quote.fill(draft)}
      otherwise={() => <EmptyState icon={requestQuote} title="Bu talep artık taslak değil" />}
    />
  );
}

/**
 * A workshop is refused both when the loaded value is undefined and when acceptsQuotes is anything
 * but true, hence the fallback name. The check for a workshop in onFound only satisfies the type,
 * as isRight has already turned undefined away.
 */
function WorkshopFirst({ quote, slug, isDraft }: { quote: NewQuote; slug: string; isDraft: boolean }) {
  const { replace } = useLayer();
  const refusal = (workshop: DirectoryBusinessDetail | undefined) => {
    const name = workshop?.business.name ?? 'Bu işletme';
    if (isDraft) return <TakesNone name={name} subtitle={DELETE_IT} />;
    // Only a new request gets this far; a draft has returned above and is pointed to deletion
    // instead.
    const askAll = () => void replace(NEW_QUOTE_PATH);
    return <TakesNone name={name} subtitle="İlindeki ustalara açık talep gönderebilirsin." onAskAll={askAll} />;
  };
  return (
    <First
      source={directoryDetailProvider(slug)}
      failedTitle="İşletme yüklenemedi"
      isRight={(workshop) => workshop?.acceptsQuotes === true}
      onFound={(workshop) => workshop && quote.aimAt(workshop)}
      otherwise={refusal}
    />
  );
}

interface TakesNoneProps {
  name: string;
  subtitle: string;
  /**
   * Left out for a draft, which is offered no way on to all workshops from here.
   */
  onAskAll?: () => void;
}

function TakesNone({ name, subtitle, onAskAll }: TakesNoneProps) {
  return (
    <EmptyState
      icon={requestQuote}
      title={`${name} şu an fiyat sorusu almıyor`}
      subtitle={subtitle}
      actionLabel="Ustalardan teklif iste"
      onAction={onAskAll}
    />
  );
}

interface FirstProps<T> {
  source: FutureProvider<T>;
  failedTitle: string;
  /**
   * Called on each render that has a value, so it must be free of side effects, and so must
   * otherwise.
   */
  isRight: (value: T) => boolean;
  /** Takes it into the form, which then stands here. */
  onFound: (value: T) => void;
  otherwise: (value: T) => ReactNode;
}

/** Loads what the form can't begin without. It is taken once: what comes later changes nothing that is in the form. */
function First<T>({ source, failedTitle, isRight, onFound, otherwise }: FirstProps<T>) {
  const container = useContainer();
  const { value, hasValue, loading, error } = useWatch(source);
  const hasNewTerms = useHasNewTerms();
  // Asks hasValue and not the value itself, because undefined can be a loaded result, as with a
  // workshop. That is also what makes the cast hold.
  const isFound = hasValue && isRight(value as T);
  // Runs after the render, since onFound changes state outside this component. Without a
  // dependency list it runs after each render while the value is right, so onFound has to lead to
  // this component being taken away, as fill and aimAt do by opening the gate.
  useEffect(() => {
    if (isFound) onFound(value as T);
  });
  if (isFound) return <CentredProgress />;
  // Comes before the loading check, so a refusal already shown isn't swapped for a spinner while
  // the source loads again.
  if (hasValue) return otherwise(value as T);
  if (loading) return <CentredProgress />;
  // Reached only when loading has ended without a value. Pending terms go ahead of the error, so
  // the customer can accept them here before trying again.
  if (hasNewTerms) return <NewTermsCard />;
  return <ErrorRetry error={error} title={failedTitle} onRetry={() => container.invalidate(source)} />;
}
