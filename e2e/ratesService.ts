import type { BrowserContext } from 'playwright';
import { RATES_ADDRESS } from '../src/cloud/rates/ratesAddress.ts';

const PER_EURO: Readonly<Record<string, number>> = { USD: 1.1, CHF: 0.95 };

/** Answers in place of the public rates service, with rates of 19 March 2026. Gives the queries as they come in. */
export async function answerForRatesService(context: BrowserContext): Promise<readonly string[]> {
  const queries: string[] = [];
  await context.route(`${RATES_ADDRESS}*`, (route) => {
    const { search, searchParams } = new URL(route.request().url());
    queries.push(search);
    const currencies = searchParams.get('quotes')?.split(',') ?? [];
    return route.fulfill({
      headers: { 'Access-Control-Allow-Origin': '*' },
      json: currencies.map((quote) => ({
        base: 'EUR',
        quote,
        providers: [{ key: 'ECB', date: '2026-03-19', rate: PER_EURO[quote] }],
      })),
    });
  });
  return queries;
}
