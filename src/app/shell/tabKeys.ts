interface TabKeys {
  readonly index: number;
  readonly count: number;
  readonly selected: boolean;
  /** The tabs run from right to left. */
  readonly mirrored: boolean;
  readonly open: (index: number) => void;
}

/** In a browser the tabs are one stop of the Tab key; arrow keys lead from one to the next. */
export function tabKeys({ index, count, selected, mirrored, open }: TabKeys) {
  return {
    tabIndex: selected ? 0 : -1,
    onKeyDown: (event: KeyboardEvent & { currentTarget: HTMLElement }) => {
      const next = nextTab(event.key, index, count, mirrored);
      if (next === undefined) return;
      event.preventDefault();
      event.currentTarget.parentElement?.querySelectorAll<HTMLElement>('[role="tab"]')[next]?.focus();
      open(next);
    },
  };
}

export function nextTab(key: string, index: number, count: number, mirrored: boolean): number | undefined {
  switch (key) {
    case 'ArrowDown':
      return (index + 1) % count;
    case 'ArrowUp':
      return (index + count - 1) % count;
    case 'ArrowRight':
      return nextTab(mirrored ? 'ArrowUp' : 'ArrowDown', index, count, mirrored);
    case 'ArrowLeft':
      return nextTab(mirrored ? 'ArrowDown' : 'ArrowUp', index, count, mirrored);
    case 'Home':
      return 0;
    case 'End':
      return count - 1;
    default:
      return undefined;
  }
}
