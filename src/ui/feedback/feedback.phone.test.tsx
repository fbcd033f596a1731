import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ErrorText } from './ErrorText';
import { FeedbackBanner } from './FeedbackBanner';
import { HelpInfo } from './HelpInfo';
import { NewsText } from './NewsText';
import { RiskNotice } from './RiskNotice';
import { Toast } from './Toast';

test('a busy banner takes no presses', async () => {
  const retry = jest.fn();
  await render(<FeedbackBanner message="This change was not saved." action="Retry" busy onAction={retry} />);
  await fireEvent.press(screen.getByText('Working…'));
  expect(retry).not.toHaveBeenCalled();
});

test('a toast that goes away leaves its owner released', async () => {
  const hold = jest.fn<(held: boolean) => void>();
  await render(<Toast message="Transaction deleted" action="Undo" onAction={jest.fn()} onHold={hold} />);
  await fireEvent(screen.getByRole('button', { name: 'Undo' }), 'focus');
  expect(hold).toHaveBeenLastCalledWith(true);
  await screen.unmount();
  expect(hold).toHaveBeenLastCalledWith(false);
});

test('help opens beside the warning that it explains, and closes', async () => {
  await render(
    <>
      <RiskNotice message="This removal has no Undo." />
      <HelpInfo title="Backups" text="A backup holds every wallet of this vault." />
    </>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'About Backups' }));
  expect(screen.getByText('A backup holds every wallet of this vault.')).toBeTruthy();
  expect(screen.getByLabelText('Backups').props).toMatchObject({ accessibilityViewIsModal: true });
  await fireEvent.press(screen.getByRole('button', { name: 'Close help' }));
  expect(screen.queryByText('A backup holds every wallet of this vault.')).toBeNull();
});

test('a failure and good news are read aloud', async () => {
  await render(
    <>
      <ErrorText message="The change was not saved." />
      <NewsText message="The backup is saved." />
    </>,
  );
  // What Android's own texts listen to.
  const regions = screen.getAllByRole('alert').map(({ props }) => props.accessibilityLiveRegion);
  expect(regions).toEqual(['assertive', 'assertive']);
});
