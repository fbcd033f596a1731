/** Sets a page's calendar to another day and leaves its timers alone. It runs in the page, before the app does. */
export function moveCalendar(clock: string): void {
  const RealDate = Date;
  const ahead = RealDate.parse(clock) - RealDate.now();
  globalThis.Date = class extends RealDate {
    constructor(...parts: []) {
      super(...((parts.length > 0 ? parts : [RealDate.now() + ahead]) as []));
    }
    static override now = () => RealDate.now() + ahead;
  } as DateConstructor;
}
