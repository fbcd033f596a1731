import { createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { LongList } from './LongList';

const HEIGHTS = [30, 52, 90];
const SCREEN = {
  frame: { x: 0, y: 0, width: 400, height: 400 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

test('a quick scroll shows rows wherever it stops, and asks for more at the end', async () => {
  const onEndReached = vi.fn();
  const list = createElement(LongList<{ readonly key: string }>, {
    rows: { rowCount: 5000, getRow: (index) => ({ key: `${index}` }) },
    limit: 3000,
    drawRow: ({ key }) =>
      createElement(Text, { style: { display: 'flex', height: HEIGHTS[Number(key) % 3] } }, `Row ${key}`),
    header: createElement(Text, null, 'Header'),
    onEndReached,
    style: { height: 400 },
  });
  const page = createElement(SafeAreaProvider, { initialMetrics: SCREEN }, list);
  createRoot(document.body.appendChild(document.createElement('div'))).render(page);
  await expect.poll(rowInTheMiddle).toMatch(/^Row \d$/);

  const scroller = [...document.querySelectorAll('div')].find(isScroller) as HTMLElement;
  for (const share of [0.3, 0.9, 0.1, 0.6]) {
    scroller.scrollTop = scroller.scrollHeight * share;
    const near = Math.floor(share * 30);
    await expect.poll(rowInTheMiddle).toMatch(new RegExp(`^Row (${near - 1}|${near}|${near + 1})\\d\\d$`));
  }
  expect(document.querySelectorAll('div').length).toBeLessThan(1000);
  expect(onEndReached).not.toHaveBeenCalled();
  scroller.scrollTop = scroller.scrollHeight;
  await expect.poll(rowInTheMiddle).toMatch(/^Row 29\d\d$/);
  expect(onEndReached).toHaveBeenCalled();
});

const isScroller = (node: HTMLElement) => node.scrollHeight > node.clientHeight + 1000;

function rowInTheMiddle(): string | null | undefined {
  return document.elementFromPoint(100, 200)?.textContent;
}
