import { useLayoutEffect, useRef } from 'react';
import { nextPageId, type PageProps } from './Pages';
import { useSettingsStack } from './pageContexts';

interface SettingsSurfaceProps extends PageProps {
  readonly visible?: boolean;
  /** Puts the page directly above the stack's root. */
  readonly atRoot?: boolean;
}

/** The owner's side of a page: keeps it on the enclosing stack while `visible`, and draws nothing itself. */
export function SettingsSurface({ atRoot = false, ...props }: SettingsSurfaceProps) {
  const pages = useSettingsStack();
  const visible = props.visible === true;
  const opened = useRef<string>(undefined);
  const latest = useRef(props);

  useLayoutEffect(() => {
    latest.current = props;
  });

  useLayoutEffect(() => {
    if (!visible || !pages) return;
    const id = nextPageId();
    opened.current = id;
    pages.open(id, latest.current, atRoot);
    return () => pages.close(id);
  }, [visible, pages, atRoot]);

  // After every draw, so that the page shows what its owner shows.
  useLayoutEffect(() => {
    if (visible && opened.current) pages?.update(opened.current, props);
  });

  return null;
}
