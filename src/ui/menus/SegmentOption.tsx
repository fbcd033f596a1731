/*
 * Draws one option as a radio that can also move the choice to its siblings, which is why it
 * receives the whole option list and its own index. A press reports its own value, while a key
 * step goes through choose and reports a neighbour's. Nothing is stored here: the choice moves
 * when the parent passes a new value.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { steppedIndex } from '../interaction/arrowKeys';
import { optionKeys } from '../interaction/optionKeys';
import { pressedDim } from '../interaction/pressedDim';
import type { SegmentedProps } from './segments';

interface SegmentOptionProps<Value extends string> extends SegmentedProps<Value> {
  readonly index: number;
  readonly style: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** One option of a segmented control. In a browser the whole control is one tab stop, and arrow keys choose. */
export function SegmentOption<Value extends string>(props: SegmentOptionProps<Value>) {
  const { options, value, onChange, disabled = false, index, style, children } = props;
  const option = options[index];
  if (!option) return null;
  const chosen = options.findIndex((each) => each.value === value);
  const choose = (at: number) => {
    const next = options[at];
    if (next) onChange(next.value);
  };
  // With no match, findIndex gives -1 and Math.max turns it into 0, so the first option takes the
  // chosen one's part for the keys without being checked.
  const keys = optionKeys(index === Math.max(0, chosen), (step) => choose(steppedIndex(index, step, options.length)));
  return (
    <Pressable
      role="radio"
      aria-label={option.label}
      aria-checked={index === chosen}
      disabled={disabled}
      onPress={() => onChange(option.value)}
      {...keys}
      style={(state) => [style, pressedDim(state)]}
    >
      {children}
    </Pressable>
  );
}
