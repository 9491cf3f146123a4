export { Container, type Override } from './Container';
export * from './providers';
export * from './react';
export { StateController } from './StateController';
