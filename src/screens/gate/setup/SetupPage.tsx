import { useEffect } from 'react';
import { nameIssue } from '../../../ledger/names';
import { openingBalance } from '../../../ui/inputs/openingBalance';
import { loadPassphraseRules } from '../../../vault/passphrase';
import type { SetupStep } from '../gatePlaces';
import { EverydayStep } from './EverydayStep';
import { NameStep } from './NameStep';
import { PassphraseStep } from './PassphraseStep';
import { type CreateVaultInput, setupWalletName } from './setupFields';
import type { StepProps } from './stepProps';

interface SetupPageProps extends StepProps {
  readonly step: SetupStep;
  readonly language: string;
  readonly onLanguage: (code: string) => Promise<void>;
  /** The locale that the starting balance is typed in. */
  readonly locale: string;
  readonly onNext: () => void;
  readonly onCreate: (input: CreateVaultInput) => void;
}

/** Three steps from nothing to a new vault. */
export function SetupPage({ step, language, onLanguage, locale, onNext, onCreate, ...shared }: SetupPageProps) {
  const { fields } = shared;
  useEffect(() => {
    void loadPassphraseRules().catch(() => undefined); // large, and wanted in two steps
  }, []);
  const walletName = setupWalletName(fields.walletName, language);
  const issue = nameIssue(walletName, 'wallet');
  const balance = openingBalance(fields, locale);
  const create = () => {
    if (issue || balance === undefined) return;
    onCreate({
      walletName: walletName.trim(),
      baseCurrency: fields.currency,
      locale,
      language,
      passphrase: fields.passphrase,
      openingBalanceText: balance,
    });
  };
  switch (step) {
    case 0:
      return <NameStep {...shared} walletName={walletName} issue={issue} onNext={onNext} />;
    case 1:
      return (
        <EverydayStep
          {...shared}
          language={language}
          onLanguage={onLanguage}
          locale={locale}
          validBalance={balance !== undefined}
          onNext={onNext}
        />
      );
    case 2:
      return <PassphraseStep {...shared} walletName={walletName} language={language} onCreate={create} />;
  }
}
