import { registerRootComponent } from 'expo';
import { relayGoogleWebCallback } from '../cloud/storage/googleCallback';
import { clearCopiedSecret } from '../platform/clipboard';
import { leadEscapeOutOfFields } from '../platform/escapeKey';
import { prepareNavigation } from '../platform/navigation';
import { holdSplash } from '../platform/splash';
import { ignoreStrayPresses } from '../platform/strayPresses';
import { App } from './App';

holdSplash();
prepareNavigation();
ignoreStrayPresses();
clearCopiedSecret(); // that was copied before the page was loaded anew
if (!relayGoogleWebCallback()) registerRootComponent(App);
leadEscapeOutOfFields();
