import { controllerProvider } from '~/core/container';
import { AppModeController } from './AppModeController';

export const appModeProvider = controllerProvider(() => new AppModeController(), { name: 'appMode' });
