import { registerRootComponent } from 'expo';
import { prepareNavigation } from '../platform/navigation';
import { completeSignIn } from '../platform/signIn';
import { holdSplash } from '../platform/splash';
import { App } from './App';

holdSplash();
prepareNavigation();
if (!completeSignIn()) registerRootComponent(App);
