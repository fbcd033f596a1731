import { registerRootComponent } from 'expo';
import { clearCopiedSecret } from '../platform/clipboard';
import { prepareNavigation } from '../platform/navigation';
import { completeSignIn } from '../platform/signIn';
import { holdSplash } from '../platform/splash';
import { App } from './App';

holdSplash();
prepareNavigation();
clearCopiedSecret(); // that was copied before the page was loaded anew
if (!completeSignIn()) registerRootComponent(App);
