import { useContext, useState } from 'react';
import { settingsDestinations } from '../../screens/settings/destinations';
import { BackupChangeNotice } from '../../screens/wallet/overview/BackupChangeNotice';
import { useStore } from '../../ui/display/useStore';
import { TabShownContext } from '../../ui/layout/screenArea';
import { Appear } from '../../ui/motion/Appear';
import { Leaving } from '../../ui/motion/Leaving';
import { dismissBackupChanges } from '../commands/backups';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** Above the wallet's balance, while there are changes that no backup covers and nobody has waved away. */
export function BackupNotice() {
  const { root } = useOpenVault();
  const shell = useShell();
  const changesDue = useUnseenChange(useStore(root.backupState, (state) => state.changesDue));
  return (
    <Leaving>
      {changesDue ? (
        <Appear>
          <BackupChangeNotice
            onOpenBackup={() => shell.goTo('Settings', { destination: settingsDestinations.backup })}
            onDismiss={() => dismissBackupChanges(root)}
          />
        </Appear>
      ) : null}
    </Leaving>
  );
}

/** Becomes true only while nobody looks at the wallet: the notice pushes down all that can be pressed there. */
function useUnseenChange(due: boolean): boolean {
  const { editor, details } = useShell();
  const shown = useContext(TabShownContext);
  const isEditing = useStore(editor, ({ open }) => open);
  const isReading = useStore(details, ({ open, modal }) => open && modal);
  const [told, setTold] = useState(due);
  const next = due && (told || !shown || isEditing || isReading);
  if (next !== told) setTold(next);
  return next;
}
