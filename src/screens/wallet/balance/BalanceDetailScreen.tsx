import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DateKey, Minor, Wallet } from '../../../ledger/types';
import { captureWalletContext } from '../../../ledger/walletContext';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { text } from '../../../localization/translate';
import { layout, space } from '../../../ui/layout/tokens';
import { FormScrollView } from '../../../ui/pages/FormScrollView';
import { SettingsLayout, useSettingsScrollInsets } from '../../../ui/pages/SettingsLayout';
import { SettingsPageHeader } from '../../../ui/pages/SettingsPageHeader';
import { useSettingsReturnFocus } from '../../../ui/pages/useSettingsReturnFocus';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BalanceCheck } from './BalanceCheck';
import { BalanceHero } from './BalanceHero';
import { BalanceSum } from './BalanceSum';

interface BalanceDetailScreenProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly onClose: () => void;
  /** Both reject with the sentence that the person reads. */
  readonly onUpdateOpeningBalance: (openingBalance: Minor) => Promise<void>;
  readonly onReconcile: (amountText: string, date: DateKey) => Promise<void>;
}

/** How the balance comes about, and whether it is right. One of its two forms is open at a time. */
export function BalanceDetailScreen({ state, onClose, onUpdateOpeningBalance, onReconcile }: BalanceDetailScreenProps) {
  const shared = useSharedStyles();
  const scrollInsets = useSettingsScrollInsets(shared.modalContent);
  const [opened] = useState(() => ({ locale: currentFormattingLocale(), context: captureWalletContext(state) }));
  const [form, setForm] = useState<'start' | 'check'>();
  const [busy, setBusy] = useState(false);
  const { register, returnTo } = useSettingsReturnFocus();
  const close = () => {
    setForm(undefined);
    if (form) returnTo(form);
  };
  const section = { state, opened, onBusyChange: setBusy, onClose: close };
  return (
    <SettingsLayout scrollUnderTabBar style={shared.safe}>
      <SettingsPageHeader
        title={text('Balance details')}
        closeLabel={text('Close balance details')}
        busy={busy}
        onClose={onClose}
      />
      <FormScrollView contentContainerStyle={[shared.modalContent, scrollInsets]}>
        <View style={styles.blocks}>
          <BalanceHero state={state} />
          <BalanceSum
            {...section}
            isOpen={form === 'start'}
            disabled={form === 'check'}
            onOpen={() => setForm('start')}
            openerRef={register('start')}
            onSave={onUpdateOpeningBalance}
          />
          <BalanceCheck
            {...section}
            isOpen={form === 'check'}
            disabled={form === 'start'}
            onOpen={() => setForm('check')}
            openerRef={register('check')}
            onSave={onReconcile}
          />
        </View>
      </FormScrollView>
    </SettingsLayout>
  );
}

const styles = StyleSheet.create({
  blocks: { width: '100%', maxWidth: layout.formWidth, alignSelf: 'center', gap: space.section },
});
