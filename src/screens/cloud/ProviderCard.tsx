import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CloudProvider } from '../../ledger/cloudTypes';
import { tr } from '../../localization/translate';
import { Row, RowText } from '../../ui/controls/Row';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { PROVIDERS } from './providers';

interface ProviderCardProps {
  readonly provider: CloudProvider;
  readonly children?: ReactNode;
}

/** Whose storage it is, and what is said of it. */
export function ProviderCard({ provider, children }: ProviderCardProps) {
  const shared = useSharedStyles();
  const { name, description } = PROVIDERS[provider];
  return (
    <View style={shared.card}>
      <Row icon="person-circle-outline" last={!children}>
        <RowText label={tr(name)} value={tr(description)} />
      </Row>
      {children}
    </View>
  );
}
