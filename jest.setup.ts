import { jest } from '@jest/globals';
import { configure } from '@testing-library/react-native';
import { View } from 'react-native';

// What is drawn after some work may take its time on a busy machine.
configure({ asyncUtilTimeout: 20_000 });

// Without a phone nobody measures the safe area: the library's own stand-in does.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual<{ default: unknown }>('react-native-safe-area-context/jest/mock').default,
);

// A menu hangs on a control that is somewhere.
const measureInWindow = (tell: (...box: number[]) => void) => tell(0, 100, 300, 56);
Object.assign(View.prototype, { measureInWindow });
