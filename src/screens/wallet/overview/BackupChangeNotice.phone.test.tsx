import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackupChangeNotice } from './BackupChangeNotice';

test('a notice that could not be dismissed says why, and can be tried again', async () => {
  const refuse: ((reason: unknown) => void)[] = [];
  const onDismiss = jest.fn(() => new Promise<void>((_, reject) => refuse.push(reject)));
  const onOpenBackup = jest.fn();
  await render(<BackupChangeNotice onOpenBackup={onOpenBackup} onDismiss={onDismiss} />);
  const dismiss = screen.getByRole('button', { name: 'Dismiss notice' });
  for (const [reason, message] of [
    [new Error('The wallet changed. Review the latest backup reminder.'), /^The wallet changed/],
    ['no error', 'Could not save this change. Try it again.'],
  ] as const) {
    await fireEvent.press(dismiss);
    await fireEvent.press(dismiss);
    await fireEvent.press(screen.getByText('Working…'));
    expect(screen.queryByRole('alert')).toBeNull();
    await act(async () => refuse.at(-1)?.(reason));
    expect(screen.getByText(message)).toBeTruthy();
  }
  expect(onDismiss).toHaveBeenCalledTimes(2);
  expect(onOpenBackup).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('Review backup'));
  expect(onOpenBackup).toHaveBeenCalledTimes(1);
});
