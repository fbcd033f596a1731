import { text } from '../../../localization/translate';

/** For a change that fails without a word. */
export const NOT_FINISHED = text('This action did not finish. Try again.');
