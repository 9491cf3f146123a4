export { routes } from './router/routes';
export { startApp } from './startApp';
