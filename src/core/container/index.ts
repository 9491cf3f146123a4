export {
  type AsyncValue,
  Container,
  type FutureProvider,
  type Override,
  type Provider,
  type Ref,
  type Sleep,
} from './Container';
export * from './providers';
export * from './react';
export { StateController } from './StateController';
