import { Platform } from 'react-native';

/** "android" or "ios". */
export const operatingSystem: string = Platform.OS;
