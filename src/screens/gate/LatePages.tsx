import { type ComponentType, useEffect, useState } from 'react';
import { LaunchScreen } from './LaunchScreen';
import { StorageRecoveryScreen } from './StorageRecoveryScreen';

/** Pages that the first page does not wait for. */
export interface LateFile<Props extends object> {
  readonly load: () => Promise<ComponentType<Props>>;
  readonly loaded: () => ComponentType<Props> | undefined;
}

export function lateFile<Props extends object>(fetch: () => Promise<ComponentType<Props>>): LateFile<Props> {
  let loaded: ComponentType<Props> | undefined;
  return {
    async load() {
      loaded ??= await fetch();
      return loaded;
    },
    loaded: () => loaded,
  };
}

interface LatePagesProps<Props extends object> {
  readonly file: LateFile<Props>;
  readonly props: Props;
}

/**
 * Shows the pages of a file, at once when it is loaded. React's own `lazy` would show its fallback for a third of a
 * second even then, and remember a load that failed.
 */
export function LatePages<Props extends object>({ file, props }: LatePagesProps<Props>) {
  const [{ Pages, failed }, setPages] = useState(() => ({ Pages: file.loaded(), failed: false }));
  const waiting = !Pages && !failed;
  useEffect(() => {
    if (!waiting) return;
    file.load().then(
      (Pages) => setPages({ Pages, failed: false }),
      () => setPages({ Pages: undefined, failed: true }),
    );
  }, [waiting, file]);

  if (Pages) return <Pages {...props} />;
  const retry = () => setPages({ Pages: undefined, failed: false });
  return failed ? <StorageRecoveryScreen accessIssue="missing-pages" onRetry={retry} /> : <LaunchScreen />;
}
