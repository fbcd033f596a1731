import { expect, jest, test } from '@jest/globals';
import { render, screen } from '@testing-library/react-native';
import { configureFormatting } from '../../localization/formattingStore';
import { SearchField } from './SearchField';
import { TextField } from './TextField';

test('what is typed in Arabic begins on the right', async () => {
  configureFormatting('ar-EG', 'EUR', 'ar');
  await render(
    <>
      <TextField label="Name" value="" />
      <SearchField placeholder="Search" value="" onChangeText={jest.fn()} onClear={jest.fn()} />
    </>,
  );
  for (const label of ['Name', 'Search']) expect(screen.getByLabelText(label)).toHaveStyle({ textAlign: 'right' });
});
