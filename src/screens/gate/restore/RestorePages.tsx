import { ImportPage } from './ImportPage';
import { RestorePage } from './RestorePage';
import type { RestorePagesProps } from './restoreProps';

/** The pages on which a backup comes back to this device. */
export default function RestorePages({ place, onChoose, onClearError, onImport, ...shared }: RestorePagesProps) {
  switch (place.page) {
    case 'restore':
      return <RestorePage {...shared} onChoose={onChoose} onClearError={onClearError} />;
    case 'import':
      return <ImportPage key={place.file.key} {...shared} file={place.file} onImport={onImport} />;
  }
}
