export interface StackRoute {
  readonly key?: string;
  readonly name: string;
  readonly params?: object;
}

export interface StackState<Route extends StackRoute = StackRoute> {
  readonly routes: readonly Route[];
  readonly index: number;
}

/** Puts a destination directly above the root, under the pages that are open: the page in focus stays in focus. */
export function withSettingsDestination<Route extends StackRoute>(
  state: StackState<Route>,
  route: Route,
): StackState<Route> {
  const [root, ...pages] = state.routes;
  return { routes: root ? [root, route, ...pages] : [route], index: state.index + 1 };
}

/** Takes a page out. Without the page in focus, the last one gets the focus. */
export function withoutSettingsPage<Route extends StackRoute>(state: StackState<Route>, id: string): StackState<Route> {
  const routes = state.routes.filter((route) => pageIdOf(route) !== id);
  const focused = state.routes[state.index];
  const index = focused ? routes.indexOf(focused) : -1;
  return { routes, index: index >= 0 ? index : Math.max(0, routes.length - 1) };
}

export function pageIdOf(route: StackRoute): string | undefined {
  return (route.params as { id?: string } | undefined)?.id;
}
