import { stateProvider } from '~/core/container';

/** The id of the order that the templates page is to make a new template of, once. */
export const templateSourceOrderProvider = stateProvider<string | undefined>(() => undefined, {
  name: 'templateSourceOrder',
  autoDispose: false,
});
