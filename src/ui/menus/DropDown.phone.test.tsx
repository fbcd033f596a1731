import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DropDown } from './DropDown';
import { MenuButton } from './MenuButton';

test('a choice is reported before the menu closes', async () => {
  const told: string[] = [];
  const actions = [
    { id: 'edit', title: 'Edit transaction' },
    { id: 'delete', title: 'Delete transaction', attributes: { destructive: true } },
  ];
  await render(
    <DropDown
      anchor={{ x: 20, y: 100, width: 300, height: 56 }}
      actions={actions}
      onChoose={(id) => told.push(id)}
      onClose={jest.fn(() => void told.push('closed'))}
    />,
  );

  await fireEvent.press(screen.getByText('Delete transaction'));
  expect(told).toEqual(['delete', 'closed']);
});

test('a button that opens a menu is no choice of its own', async () => {
  await render(<MenuButton label="Newest first" options={[]} onSelect={jest.fn()} />);
  expect(screen.getByRole('button', { name: 'Newest first' }).props).not.toHaveProperty('aria-selected');
});
