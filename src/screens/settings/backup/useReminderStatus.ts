import { useEffect, useState } from 'react';
import { watchAppState } from '../../../platform/appState';
import type { BackupReminderStatus } from '../../../reminders/backupReminders';

/** What the phone knows of the reminder; nothing until it has answered. Asked again whenever the person comes back. */
export function useReminderStatus(
  read: (identifier: string | undefined) => Promise<BackupReminderStatus>,
  identifier: string | undefined,
  choice: string,
): BackupReminderStatus | undefined {
  const asked = `${choice} ${identifier}`;
  const [answer, setAnswer] = useState<{ readonly asked: string; readonly status?: BackupReminderStatus }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another choice can keep its identifier
  useEffect(() => {
    let wanted = true;
    const look = () =>
      read(identifier).then(
        (status) => wanted && setAnswer({ asked, status }),
        () => wanted && setAnswer({ asked }),
      );
    void look();
    const stop = watchAppState((presence) => {
      if (presence === 'active') void look();
    });
    return () => {
      wanted = false;
      stop();
    };
  }, [asked]);
  return answer?.asked === asked ? answer.status : undefined;
}
