import { type ReactNode, useEffect, useRef } from 'react';
import { type HostInstance, Platform, View } from 'react-native';
import { space } from '../layout/tokens';
import { useLatest } from '../layout/useLatest';
import { useStayInView } from '../layout/useStayInView';
import { useShowInForm } from '../pages/FormScrollView';
import { ErrorText } from './ErrorText';

interface ErrorBelowProps {
  /** English source texts, as in `ErrorText`. */
  readonly message: string;
  readonly advice?: string;
  /** The buttons that the form ends with. */
  readonly children: ReactNode;
}

/** Tells below the last buttons of a form why their work failed, so that they stay where they are. */
export function ErrorBelow({ children, ...error }: ErrorBelowProps) {
  return (
    <View ref={useStayInView(error.message !== '')} style={{ gap: space.md }}>
      {children}
      {error.message ? <ShownError {...error} /> : null}
    </View>
  );
}

function ShownError(error: Omit<ErrorBelowProps, 'children'>) {
  const place = useRef<HostInstance>(null);
  const show = useLatest(useShowInForm());
  useEffect(() => {
    if (Platform.OS !== 'web' && place.current) show.current(place.current); // a browser has shown it already
  }, [show]);
  return (
    <View ref={place}>
      <ErrorText {...error} />
    </View>
  );
}
