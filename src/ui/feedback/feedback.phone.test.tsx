import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';
import { TextField } from '../controls/TextField';
import { Editor } from '../pages/Editor';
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

test('failures and good news are read aloud once, by each phone in its way', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  const page = (typed: string) => (
    <Editor title="Backup" feedbackKey="Type the name.">
      <TextField label="Name" value={typed} error="The name is too long." />
      <ErrorText message="The change was not saved." advice="Try again." />
      <NewsText message="The backup is saved." />
    </Editor>
  );
  await render(page('H'));
  await screen.rerender(page('Ho'));
  const alerts = screen.getAllByRole('alert');
  expect(alerts).toHaveLength(4);
  for (const { props } of alerts) expect(props.accessibilityLiveRegion).toBe('assertive'); // Android listens to it
  const announced = announce.mock.calls.map(([message]) => message);
  expect(announced).toEqual(Platform.OS === 'ios' ? alerts.map((alert) => alert.props.children) : []);
});
