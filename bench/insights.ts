import type { Locator, Page } from 'playwright';
import type { Measurement } from './run';

/** So much later, a browser has reported what kept it busy. */
const REPORT_MS = 100;

/** What somebody waits for who wants to know where the money of ten years went. */
export async function measureInsights(page: Page): Promise<Measurement[]> {
  const figures = await untilFigures(page);
  const ruler = page.getByRole('slider', { name: /^Spending by/ });
  const freezes = [await slide(page, page.getByRole('slider').first()), await slide(page, ruler)];
  await page.getByRole('button', { name: /^Spending period/ }).click();
  await page.getByRole('menuitemradio', { name: 'All time' }).click();
  freezes.push(await slide(page, ruler), await slide(page, page.getByRole('button', { name: /^Groceries.*%/ })));
  return [
    { name: 'insights from the press of their tab, 100,000 entries', value: figures, unit: 'ms', limit: 200 },
    {
      name: 'longest freeze under a finger there, none below 50 ms',
      value: Math.max(...freezes),
      unit: 'ms',
      limit: 50,
    },
  ];
}

/** Until the budgets and the spending stand in a picture that has been drawn. */
async function untilFigures(page: Page): Promise<number> {
  const shown = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const look = (pressed: number) => {
          const words = document.body.textContent;
          if (/left of|\d over/.test(words) && /than \w+ by this day/.test(words)) {
            setTimeout(() => resolve(performance.now() - pressed));
          } else requestAnimationFrame(() => look(pressed));
        };
        window.addEventListener('click', ({ timeStamp }) => look(timeStamp), { capture: true, once: true });
      }),
  );
  await page.getByRole('tab', { name: 'Insights' }).click();
  return shown;
}

/** A finger that rests on a chart and then reads it from one end to the other. Gives the longest freeze meanwhile. */
async function slide(page: Page, chart: Locator): Promise<number> {
  await chart.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await chart.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + share * width, y: y + height / 2 }] });
  await page.waitForTimeout(REPORT_MS);
  await page.evaluate(() => {
    longest.freeze = 50;
  });
  await touch('touchStart', 0.05);
  await page.waitForTimeout(300);
  for (let share = 0.05; share < 0.95; share += 0.02) {
    await touch('touchMove', share);
    await page.waitForTimeout(16);
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.waitForTimeout(REPORT_MS);
  return page.evaluate(() => longest.freeze);
}
