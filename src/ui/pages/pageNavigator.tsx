import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** A stack of pages in the platform's own navigation. */
export const createPageNavigator = createNativeStackNavigator;
