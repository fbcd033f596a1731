import type { Wallet } from '../../../ledger/types';
import type { WalletPreferences } from '../../../ledger/wallet/preferences';
import { ENABLED_LANGUAGES, languageName, supportedLanguage } from '../../../localization/languages';
import { fetchCatalog } from '../../../localization/loadCatalog';
import { currentLanguage, type FormattingPreferences } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { deviceLocale } from '../../../platform/locale';
import { SettingsPicker } from '../../../ui/inputs/SettingsPicker';
import { translatedOptions } from '../../../ui/interaction/options';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { SheetRow } from '../../../ui/pages/SheetRow';
import { useSaving } from '../../../ui/pages/useSaving';
import { type DeviceSettings, defaultDeviceFormatting, effectiveFormats } from '../../../vault/deviceSettings';
import { type FormatsOwner, FormatsPanel } from './FormatsPanel';
import {
  chosenRegion,
  dateOrders,
  formattingScopes,
  hourStyles,
  numberStyles,
  regionChoices,
  regionLabel,
  regionPatch,
  scopePatch,
} from './formatChoices';
import { SettingsMenuRow } from './SettingsMenuRow';

export interface PresentationSettingsProps {
  readonly state: Wallet;
  readonly deviceSettings: DeviceSettings | undefined;
  readonly appLanguage: string;
  readonly onLanguage: (language: string) => Promise<void>;
  readonly onSettings: (patch: WalletPreferences) => Promise<void>;
  readonly onUpdateFormatting: (formatting: FormattingPreferences) => Promise<void>;
  readonly onClose: () => void;
}

/** The app's language, and how this wallet and this device write numbers, dates and times. */
export function PresentationSettings(props: PresentationSettingsProps) {
  const { state, appLanguage, onLanguage, onSettings, onClose } = props;
  const { settings } = state;
  const { wallet, device } = useOwners(props);
  const saving = useSaving();
  const scope = settings.formattingScope ?? 'wallet';
  const close = () => {
    if (!saving.busy) onClose();
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <FormatsPanel
        title={text('Language and formatting')}
        owner={wallet}
        saving={saving}
        state={state}
        onClose={close}
      >
        <SheetRow icon="language-outline" label={tr('App language')} value={languageName(appLanguage)}>
          {(close) => (
            <SettingsPicker
              title={text('App language')}
              options={languageChoices()}
              selected={appLanguage}
              onSelect={onLanguage}
              onClose={close}
            />
          )}
        </SheetRow>
        <SettingsMenuRow
          icon="wallet-outline"
          label={tr('Formatting for this wallet')}
          options={translatedOptions(formattingScopes)}
          selected={scope}
          disabled={saving.busy}
          onSelect={(next) => void saving.save(() => onSettings(scopePatch(next, settings, wallet.formats)))}
        />
        <RegionRow owner={wallet} />
        <SheetRow icon="options-outline" label={tr('Customize formats')}>
          {(close) => <CustomFormats {...props} owner={wallet} onClose={close} />}
        </SheetRow>
        <SheetRow
          last
          icon="phone-portrait-outline"
          label={tr('Device formatting defaults')}
          value={tr('Used by new wallets and wallets that follow device defaults')}
        >
          {(close) => <DeviceFormats {...props} owner={device} onClose={close} />}
        </SheetRow>
      </FormatsPanel>
    </AccessibleModal>
  );
}

interface OwnerPanelProps extends PresentationSettingsProps {
  readonly owner: FormatsOwner;
}

function DeviceFormats({ owner, ...props }: OwnerPanelProps) {
  const saving = useSaving();
  return (
    <FormatsPanel {...props} back title={text('Device formatting defaults')} owner={owner} saving={saving}>
      <RegionRow owner={owner} />
      <SheetRow last icon="options-outline" label={tr('Customize formats')}>
        {(close) => <CustomFormats {...props} owner={owner} onClose={close} />}
      </SheetRow>
    </FormatsPanel>
  );
}

function CustomFormats({ owner, ...props }: OwnerPanelProps) {
  const saving = useSaving();
  const { formats, change } = owner;
  const menu = { disabled: saving.busy };
  const save = (patch: Partial<FormattingPreferences>) => void saving.save(() => change(patch));
  return (
    <FormatsPanel
      {...props}
      back
      title={text('Customize formats')}
      note={
        owner.device
          ? text('This device')
          : text('These choices apply to this wallet. App language applies to this device.')
      }
      owner={owner}
      saving={saving}
    >
      <SettingsMenuRow
        {...menu}
        icon="calculator-outline"
        label={tr('Number style')}
        options={translatedOptions(numberStyles)}
        selected={formats.numberStyle}
        onSelect={(numberStyle) => save({ numberStyle })}
      />
      <SettingsMenuRow
        {...menu}
        icon="time-outline"
        label={tr('Clock style')}
        options={translatedOptions(hourStyles)}
        selected={formats.hourStyle}
        onSelect={(hourStyle) => save({ hourStyle })}
      />
      <SettingsMenuRow
        {...menu}
        last={owner.device}
        icon="calendar-outline"
        label={tr('Date order')}
        options={translatedOptions(dateOrders)}
        selected={formats.dateOrder}
        onSelect={(dateOrder) => save({ dateOrder })}
      />
      {owner.device ? null : <WalletLanguageRow {...props} />}
    </FormatsPanel>
  );
}

function WalletLanguageRow({ state, onSettings }: PresentationSettingsProps) {
  const { languageOverride = 'app' } = state.settings;
  const choose = async (language: string) => {
    if (supportedLanguage(language)) await fetchCatalog(language);
    await onSettings({ languageOverride: language });
  };
  return (
    <SheetRow
      last
      icon="language-outline"
      label={tr('Language for this wallet')}
      value={supportedLanguage(languageOverride) ? languageName(languageOverride) : tr('Same as app')}
    >
      {(close) => (
        <SettingsPicker
          title={text('Language for this wallet')}
          description={text('This wallet')}
          options={[{ value: 'app', label: tr('Same as app') }, ...languageChoices()]}
          selected={languageOverride}
          onSelect={choose}
          onClose={close}
        />
      )}
    </SheetRow>
  );
}

function RegionRow({ owner }: { readonly owner: FormatsOwner }) {
  const language = currentLanguage();
  const here = deviceLocale();
  return (
    <SheetRow
      icon="globe-outline"
      label={tr('Number and date region')}
      value={regionLabel(owner.formats, here, language)}
    >
      {(close) => (
        <SettingsPicker
          searchable
          title={text('Number and date region')}
          {...(!owner.device && { description: text('This wallet') })}
          options={regionChoices(here, language)}
          selected={chosenRegion(owner.formats)}
          onSelect={(choice) => owner.change(regionPatch(choice, here))}
          onClose={close}
        />
      )}
    </SheetRow>
  );
}

const languageChoices = () => ENABLED_LANGUAGES.map(({ code, name }) => ({ value: code, label: name }));

/** Whose formats can be changed here, and how. A wallet that followed the device has its own from its first change on. */
function useOwners({ state, deviceSettings, onSettings, onUpdateFormatting }: PresentationSettingsProps) {
  const stored = deviceSettings?.formatting ?? defaultDeviceFormatting();
  const inForce = effectiveFormats(state.settings, deviceSettings, deviceLocale());
  const wallet: FormatsOwner = {
    device: false,
    formats: inForce,
    change: (patch) => onSettings({ ...inForce, ...patch, formattingScope: 'wallet' }),
  };
  const device: FormatsOwner = {
    device: true,
    formats: stored,
    change: (patch) => onUpdateFormatting({ ...stored, ...patch }),
  };
  return { wallet, device };
}
