import { useState } from 'react';
import type { CloudSyncState } from '../../../cloud/sync/SyncSchedule';
import type { SyncAnswer, SyncChoice, SyncReviewConflict } from '../../../cloud/sync/syncReview';

export interface ReviewChoices {
  readonly choices: SyncAnswer['choices'];
  readonly choose: (path: SyncReviewConflict['path'], choice: SyncChoice) => void;
}

/** What has been chosen in a review so far. It outlasts a look at other pages, and ends with the review. */
export function useReviewChoices({ review, answered }: Pick<CloudSyncState, 'review' | 'answered'>): ReviewChoices {
  const [picked, setPicked] = useState({ review, choices: answered });
  const choices = picked.review === review ? picked.choices : answered;
  return { choices, choose: (path, choice) => setPicked({ review, choices: new Map(choices).set(path, choice) }) };
}
