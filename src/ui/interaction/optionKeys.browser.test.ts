import { createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { Pressable } from 'react-native';
import { expect, test, vi } from 'vitest';
import { optionKeys } from './optionKeys';

test.each([
  ['chooses another option', false, 1],
  ['does nothing while its group rests, though the focus can still be there', true, 0],
])('an arrow key %s', async (_deed, disabled, choices) => {
  const onArrow = vi.fn();
  const place = document.body.appendChild(document.createElement('div'));
  createRoot(place).render(createElement(Pressable, { role: 'radio', disabled, ...optionKeys(true, onArrow) }));
  const option = await vi.waitUntil(() => place.querySelector('[role="radio"]'));
  option.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown', bubbles: true }));
  expect(onArrow).toHaveBeenCalledTimes(choices);
});
