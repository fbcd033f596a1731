import { expect, test } from 'vitest';
import { sparklinePaths } from './sparklinePaths';

test.each([
  [
    [
      [0, 0],
      [1, 0],
    ],
    'M0 50C10 50 50 50 60 50',
  ],
  [
    [
      [0, 0],
      [1, 300],
      [2, 150],
    ],
    'M0 50C5 43 20 11.5 30 8C40 4.5 55 25.5 60 29',
  ],
  [[[0, 4]], 'M0 8'],
])('%j is drawn as %s', (points, line) => {
  const data = points.map(([x = 0, y = 0]) => ({ x, y }));
  const drawn = sparklinePaths(data, 60, 50);
  expect(drawn.line).toBe(line);
  expect(drawn.area).toBe(`${line}L${data.length > 1 ? 60 : 0} 50L0 50Z`);
});
