import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { QuoteDraftInput } from '~/domain/entities/customer_quotes/QuoteDraftInput';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import type { NewQuote, QuoteChoices } from './NewQuote';
import { QuoteRequestForm } from './QuoteRequestForm';
import {
  normalizeQuotePhone,
  quoteDescriptionProblem,
  quotePhoneProblem,
  quotePhotoProblem,
  quotePlateProblem,
  quoteYearProblem,
} from './quoteFieldRules';
import type { QuoteSlot, SlotProblems } from './quoteSlots';

/** What holds for a request as it stands in the form. */
export interface QuoteRules {
  readonly city: string;
  /** None until the server has said how it would handle it. */
  readonly reach?: QuoteReach;
  /** Of every trade; none until they are read. */
  readonly questions?: ReadonlyMap<string, QuoteRequestForm>;
}

/** The rules while the server has told none. */
export const USUAL_REACH = QuoteReach.fromJson(undefined);

export const leastPhotos = ({ reach = USUAL_REACH }: QuoteRules): number => reach.minPhotos;

export const needsPlate = ({ reach = USUAL_REACH }: QuoteRules): boolean => reach.plateRequired;

/** Nobody would get the request. Where the server does not say how many would, somebody may. */
export const reachesNobody = (quote: NewQuote, { reach }: QuoteRules): boolean =>
  !quote.isTargeted && reach?.count === 0;

/** How long offers are collected. What the customer has chosen holds where it is still offered. */
export function durationFor({ duration }: QuoteChoices, reach: QuoteReach | undefined): number | undefined {
  if (!reach) return duration;
  return duration !== undefined && QuoteReach.allows(reach, duration) ? duration : QuoteReach.defaultDuration(reach);
}

const questionsOf = ({ trade }: QuoteChoices, { questions }: QuoteRules) => questions?.get(trade ?? '');

/** Some parts of the form are there for some requests only. */
export function isInForm(slot: QuoteSlot, quote: NewQuote, rules: QuoteRules): boolean {
  if (slot === 'targets') return quote.state.workshop !== undefined;
  if (slot === 'trade_details') return questionsOf(quote.state, rules) !== undefined;
  if (slot === 'plate') return needsPlate(rules);
  return slot !== 'duration' || !quote.isTargeted;
}

/** What keeps the request from being sent. */
export function quoteProblems(quote: NewQuote, rules: QuoteRules): SlotProblems {
  const { state, texts } = quote;
  const questions = questionsOf(state, rules);
  const problems = {
    trade: state.trade === undefined ? 'Hangi işi yaptıracağını seç.' : undefined,
    trade_details: questions && QuoteRequestForm.problem(questions, state.answers),
    description: quoteDescriptionProblem(texts.description.text),
    photos: quotePhotoProblem(state.shots.length, leastPhotos(rules)),
    plate: needsPlate(rules) ? quotePlateProblem(texts.plate.text) : undefined,
    year: quoteYearProblem(texts.year.text, IstanbulTime.today().year),
    city: reachesNobody(quote, rules)
      ? 'Çevrende bu işi yapan işletme yok; talep gönderilemez. Rehberden bir dükkâna fiyat sorabilirsin.'
      : undefined,
    phone: quotePhoneProblem(texts.phone.text),
    privacy: state.privacyOk ? undefined : 'Devam etmek için aydınlatma metnini okuduğunu işaretle.',
  };
  return Object.fromEntries(Object.entries(problems).filter(([, problem]) => problem !== undefined));
}

/** What is sent. Nothing that the form does not show goes along. */
export function quoteInput(quote: NewQuote, rules: QuoteRules): QuoteDraftInput {
  const { state, texts, clientToken, isTargeted } = quote;
  const typed = (slot: keyof typeof texts) => texts[slot].text.trim() || undefined;
  const questions = questionsOf(state, rules);
  const details = questions ? QuoteRequestForm.payload(questions, state.answers) : {};
  const year = typed('year');
  return {
    tradeKey: state.trade ?? '',
    city: rules.city,
    clientToken,
    district: state.district,
    plate: needsPlate(rules) ? typed('plate') : undefined,
    vehicleBrand: typed('brand'),
    vehicleModel: typed('model'),
    vehicleYear: year === undefined ? undefined : Number(year),
    description: typed('description') ?? '',
    durationMinutes: isTargeted ? undefined : durationFor(state, rules.reach),
    contactPhone: normalizeQuotePhone(texts.phone.text),
    savePhoneToAccount: state.savePhone,
    businessSlugs: state.slug === undefined ? [] : [state.slug],
    tradeDetails: rules.questions && details,
  };
}
