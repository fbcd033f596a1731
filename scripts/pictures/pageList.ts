import type { Page } from 'playwright';
import { ARABIC_CATALOG } from '../../src/catalogs/ar.ts';
import type { Messages } from '../../src/catalogs/messageCatalog.ts';

const CATALOGS: Readonly<Record<string, Messages>> = { ar: ARABIC_CATALOG };

/** Somebody who looks at pages, in one language. */
export class Visitor {
  readonly page: Page;
  private readonly language: string;

  constructor(page: Page, language: string) {
    this.page = page;
    this.language = language;
  }

  /** Presses what has this English text, in the visitor's language. */
  async press(english: string): Promise<void> {
    const text = CATALOGS[this.language]?.[english];
    const name = typeof text === 'string' ? text : english;
    await this.page.getByRole('button', { name }).first().click();
  }

  /** Closes whatever lies over the tabs. */
  async leave(): Promise<void> {
    const pages = this.page.locator('dialog, aside');
    for (let open = await pages.count(); open > 0; open = await pages.count()) {
      await this.page.keyboard.press('Escape');
      await this.page.waitForTimeout(100);
    }
  }

  async openTab(position: number): Promise<void> {
    await this.page.getByRole('tab').nth(position).click();
  }
}

interface ShownPage {
  readonly name: string;
  readonly open: (visitor: Visitor) => Promise<void>;
}

/** Every page of the open vault. Each is opened from the wallet's tab. */
export const PAGES: readonly ShownPage[] = [
  { name: 'wallet', open: async () => undefined },
  {
    name: 'wallet-end',
    async open({ page }) {
      await page.getByRole('tabpanel').hover();
      await page.mouse.wheel(0, 900);
    },
  },
  { name: 'new-entry', open: (visitor) => visitor.press('Add transaction') },
  { name: 'entry', open: ({ page }) => page.getByText('Train to Basel').click() },
  { name: 'entry-due', open: ({ page }) => page.getByText('Piano lesson').first().click() },
  {
    name: 'entry-deletion',
    async open(visitor) {
      await visitor.page.getByText('Train to Basel').click();
      await visitor.press('Delete Transaction');
    },
  },
  { name: 'insights', open: (visitor) => visitor.openTab(1) },
  { name: 'calendar', open: (visitor) => visitor.openTab(2) },
  { name: 'settings', open: (visitor) => visitor.openTab(3) },
];

/** What a new device shows, one step after the other. */
export const SETUP: readonly ShownPage[] = [
  { name: 'setup-welcome', open: async () => undefined },
  { name: 'setup-name', open: (visitor) => visitor.press('Create a new wallet') },
  { name: 'setup-everyday', open: (visitor) => visitor.press('Continue') },
  {
    name: 'setup-passphrase',
    async open(visitor) {
      await visitor.page.getByRole('textbox').fill('840');
      await visitor.press('Continue');
    },
  },
  {
    name: 'setup-phrase',
    async open(visitor) {
      for (const field of await visitor.page.locator('input').all()) await field.fill('marble otter quietly paints 7');
      await visitor.press('Create my wallet');
      await visitor.page.getByRole('list').waitFor();
    },
  },
];
