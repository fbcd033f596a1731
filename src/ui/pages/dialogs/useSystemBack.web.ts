import { useBackButton } from './useBackButton';

/** Follows the browser's back button. Without a way back it leaves the app. */
export const useSystemBack = useBackButton;
