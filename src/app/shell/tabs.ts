/** The tabs in their order, with what one can be opened at. */
export type TabRoutes = {
  Wallet: undefined;
  Insights: undefined;
  Calendar: undefined;
  /** Both are names of routes in the settings; closing the section leads to `returnTo`, or else to their list. */
  Settings: { readonly destination?: string; readonly returnTo?: string | undefined } | undefined;
};
export type TabName = keyof TabRoutes;

/** Symbol names: Apple's, plain and for the chosen tab, and the one that Android and browsers draw. */
export const tabIcons = {
  Wallet: { ios: 'wallet.bifold', iosSelected: 'wallet.bifold.fill', android: 'wallet' },
  Insights: { ios: 'chart.pie', iosSelected: 'chart.pie.fill', android: 'pie_chart' },
  Calendar: { ios: 'calendar', iosSelected: 'calendar', android: 'calendar_month' },
  Settings: { ios: 'gearshape', iosSelected: 'gearshape.fill', android: 'settings' },
} as const;
