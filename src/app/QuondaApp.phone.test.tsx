import { expect, test } from '@jest/globals';
import { act, render, screen } from '@testing-library/react-native';
import { configureFormatting } from '../localization/formattingStore';
import { addMessages } from '../localization/translate';
import { QuondaApp } from './QuondaApp';

test('an open page follows the language and its texts', async () => {
  addMessages({ fr: { 'Create a new wallet': 'Créer un portefeuille' } });
  await render(<QuondaApp />);
  await screen.findByRole('button', { name: 'Create a new wallet' });
  await act(() => configureFormatting('fr-FR', 'EUR', 'fr'));
  expect(screen.getByRole('button', { name: 'Créer un portefeuille' })).toBeTruthy();
});
