import { useState } from 'react';
import type { SyncAnswer, SyncChoice, SyncReview, SyncReviewConflict } from '../../../cloud/sync/syncReview';

export interface ReviewChoices {
  readonly choices: SyncAnswer['choices'];
  readonly choose: (path: SyncReviewConflict['path'], choice: SyncChoice) => void;
}

/** What has been chosen in a review so far. It outlasts a look at other pages, and ends with the review. */
export function useReviewChoices(review: SyncReview | undefined): ReviewChoices {
  const [picked, setPicked] = useState({ review, choices: NONE });
  const choices = picked.review === review ? picked.choices : NONE;
  return { choices, choose: (path, choice) => setPicked({ review, choices: new Map(choices).set(path, choice) }) };
}

const NONE: SyncAnswer['choices'] = new Map();
