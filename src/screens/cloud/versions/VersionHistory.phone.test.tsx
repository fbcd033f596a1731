import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { VersionHistory } from './VersionHistory';

test('a version that was to be removed is asked about anew after the list was loaded again', async () => {
  const listed = () => ({
    files: [4, 3, 2, 1].map((day) => ({
      id: `${day}`,
      name: `quonda-vault-one-backup-${day}.quonda`,
      description: '',
    })),
    busy: false,
    error: '',
    clearError: jest.fn(),
    load: jest.fn(),
    select: jest.fn(),
    remove: jest.fn<() => Promise<boolean>>(),
  });
  const history = () => <VersionHistory versions={listed()} protectedId="1" disabled={false} />;
  const removals = () => screen.getAllByRole('button', { name: 'Remove this version' });
  await render(history());
  expect(removals()).toHaveLength(2);
  await fireEvent.press(removals()[0] as never);
  expect(removals()[1]).toBeDisabled();
  await screen.rerender(history());
  expect(screen.queryByText('Confirm version removal')).toBeNull();
  expect(removals()[1]).toBeEnabled();
});
