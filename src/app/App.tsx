import { initialWindowMetrics } from 'react-native-safe-area-context';
import { ScreenAreaProvider } from '../ui/layout/screenArea';
import { QuondaApp } from './QuondaApp';

export function App() {
  return (
    <ScreenAreaProvider initialMetrics={initialWindowMetrics}>
      <QuondaApp />
    </ScreenAreaProvider>
  );
}
