import { Platform } from 'react-native';

/** Phones animate apart from the app's own thread; a browser has nothing of the kind. */
export const useNativeDriver = Platform.OS !== 'web';
