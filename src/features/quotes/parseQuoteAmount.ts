export { parseAmount as parseQuoteAmount } from '~/core/utils/typedNumbers';
