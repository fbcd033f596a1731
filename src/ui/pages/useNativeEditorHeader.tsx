import { type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { type ColorValue, Platform } from 'react-native';
import { currentLanguage } from '../../localization/presentation';
import { text, tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { inReadingDirection } from '../icons/inReadingDirection';
import { space } from '../layout/tokens';
import { useLatest } from '../layout/useLatest';
import { SettingsPaneBusy, useSettingsPage } from './pageContexts';
import { SaveButton } from './SaveButton';
import type { SaveAction } from './saveAction';

interface HeaderTint {
  readonly tintColor?: ColorValue;
}

export interface EditorHeader {
  /** Shown unchanged. */
  readonly title: string;
  /** While busy, the page cannot be closed. */
  readonly busy?: boolean | undefined;
  readonly saveAction?: SaveAction | undefined;
  readonly onClose?: (() => void) | undefined;
  /** English source text. */
  readonly closeLabel?: string | undefined;
  /** Closing leads back to where the person came from, so its button is an arrow. */
  readonly back?: boolean | undefined;
  /** Stands at the end of the header when there is no save action. */
  readonly right?: ReactNode;
}

/** Gives the enclosing page its header. Outside a page it only reports to the pane whether the editor is busy. */
export function useNativeEditorHeader(header: EditorHeader): void {
  const { title, busy = false, saveAction, onClose, closeLabel = text('Close'), back = false, right } = header;
  const page = useSettingsPage();
  const shownPage = page?.active === false ? undefined : page;
  useBusyReport(busy);
  useBlockedPage(shownPage?.block, busy);

  const latest = useLatest(header);
  const navigation = shownPage?.navigation;
  const language = currentLanguage();
  const closes = onClose !== undefined && shownPage?.hasTabBar === false;
  const saves = saveAction !== undefined;
  const hasRight = Boolean(right);
  const { label = '', disabled, testID } = saveAction ?? {};

  // The buttons call what the last draw gave, so a new callback alone does not set the header again.
  useLayoutEffect(() => {
    const saveButton = () => (
      <SaveButton
        label={label}
        language={language}
        disabled={disabled}
        testID={testID}
        onPress={() => latest.current.saveAction?.onPress()}
        style={atEnd}
      />
    );
    const closeButton = ({ tintColor }: HeaderTint) => (
      <IconButton
        name={back ? inReadingDirection('chevron-back') : 'close'}
        color={tintColor}
        accessibilityLabel={tr(closeLabel, language)}
        disabled={busy}
        onPress={() => latest.current.onClose?.()}
      />
    );
    navigation?.setOptions({
      title,
      headerShown: true,
      headerBackVisible: !closes,
      headerLeft: closes ? closeButton : undefined,
      headerRight: saves ? saveButton : hasRight ? () => latest.current.right : undefined,
      unstable_headerLeftItems: undefined,
      unstable_headerRightItems: undefined,
    });
  }, [navigation, title, busy, saves, label, disabled, testID, closes, closeLabel, back, hasRight, language, latest]);
}

/** The browser's header pulls its buttons outwards, so that bare icons stand in line with the content. A disc does already. */
const atEnd = Platform.OS === 'web' && { marginEnd: space.md };

function useBusyReport(busy: boolean): void {
  const report = useContext(SettingsPaneBusy);
  const [token] = useState(() => ({}));
  useLayoutEffect(() => {
    report?.(token, busy);
    return () => report?.(token, false);
  }, [report, token, busy]);
}

function useBlockedPage(block: ((blocked: boolean) => void) | undefined, busy: boolean): void {
  useLayoutEffect(() => {
    block?.(busy);
    return () => block?.(false);
  }, [block, busy]);
}
