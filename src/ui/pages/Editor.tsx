import { type ReactNode, useEffect, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { languageDirection } from '../../localization/languages';
import { currentLanguage, inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { LiveText } from '../interaction/LiveText';
import { DirectionView } from '../layout/DirectionView';
import { PAGE_WIDTH, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { useSharedStyles } from '../theme/useSharedStyles';
import { FormScrollView } from './FormScrollView';
import { focusFlawedField } from './focusFlawedField';
import { useSettingsPage } from './pageContexts';
import { SettingsLayout, useSettingsScrollInsets } from './SettingsLayout';
import { SheetHeader } from './SheetHeader';
import type { SaveAction } from './saveAction';
import { useNativeEditorHeader } from './useNativeEditorHeader';

interface EditorProps {
  /** English source text, or what is shown as it stands, such as the name of a category. */
  readonly title: string | { readonly shown: string };
  /** Absent where nothing closes it. */
  readonly onClose?: (() => void) | undefined;
  /** While saving: neither the button nor a gesture closes the editor. */
  readonly closeDisabled?: boolean;
  /** English source text, where closing leads to a page worth naming. */
  readonly closeLabel?: string;
  readonly back?: boolean;
  readonly backTestID?: string;
  readonly saveAction?: SaveAction | undefined;
  readonly scrollUnderTabBar?: boolean;
  /**
   * Why the editor cannot save, as English source text; empty when nothing is wrong. It stands below the header, also
   * above a form that has scrolled.
   */
  readonly feedbackKey?: string;
  readonly children: ReactNode;
}

/** The frame of an editor: a header and scrolling content. */
export function Editor(props: EditorProps) {
  const { onClose, closeDisabled = false, closeLabel, saveAction, scrollUnderTabBar = true, feedbackKey } = props;
  const title = typeof props.title === 'string' ? tr(props.title) : props.title.shown;
  const styles = useSharedStyles();
  const inPage = useSettingsPage() !== undefined;
  const scrollInsets = useSettingsScrollInsets(styles.modalContent);
  useNativeEditorHeader({ title, busy: closeDisabled, saveAction, onClose, closeLabel, back: props.back });
  return (
    <SettingsLayout scrollUnderTabBar={scrollUnderTabBar} style={styles.safe}>
      <DirectionView direction={languageDirection(currentLanguage())} style={styles.flex}>
        {inPage ? null : (
          <SheetHeader
            title={title}
            onClose={onClose}
            disabled={closeDisabled}
            closeLabel={closeLabel}
            back={props.back ?? false}
            backTestID={props.backTestID}
            saveAction={saveAction}
          />
        )}
        {feedbackKey ? <Message text={feedbackKey} /> : null}
        <FormScrollView contentContainerStyle={[styles.modalContent, scrollUnderTabBar && scrollInsets]}>
          {props.children}
        </FormScrollView>
      </DirectionView>
    </SettingsLayout>
  );
}

function Message({ text }: { readonly text: string }) {
  const styles = useMessageStyles();
  const place = useRef<HostInstance>(null);
  useEffect(() => focusFlawedField(place.current), []);
  return (
    <View ref={place} style={styles.place}>
      <LiveText urgent style={[styles.text, inputDirectionStyle()]}>
        {tr(text)}
      </LiveText>
    </View>
  );
}

const useMessageStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    place: { width: '100%', maxWidth: PAGE_WIDTH, alignSelf: 'center', paddingVertical: space.sm, ...sidePadding },
    text: { color: colors.expense, ...type.caption, fontWeight: '600' },
  }),
);
