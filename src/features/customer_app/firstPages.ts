export { DiscoverScreen } from './discover/presentation/DiscoverScreen';
export { CustomerShell } from './shell/presentation/CustomerShell';
