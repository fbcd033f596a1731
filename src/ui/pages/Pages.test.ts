import { expect, test } from 'vitest';
import { Pages, type StackAction } from './Pages';

const page = (id: string) => ({ name: 'SettingsPage', key: `SettingsPage-${id}`, params: { id } });

test('a page waits for the root of its stack, and for one that closes in the same moment to have gone', () => {
  const pages = new Pages();
  const actions: StackAction[] = [];
  const state = { key: 'settings', routes: [{ name: 'SettingsRoot' }, page('list'), page('picker')], index: 2 };
  pages.open('list', {}, false);
  pages.open('picker', {}, false);
  pages.navigateWith({ dispatch: (action) => actions.push(action(state)) });
  expect(actions.map(({ type }) => type)).toEqual(['PUSH', 'PUSH']);

  pages.close('picker');
  pages.open('editor', {}, false);
  const routes = [{ name: 'SettingsRoot' }, page('list')];
  expect(actions.slice(2)).toMatchObject([{ type: 'RESET', payload: { routes, index: 1 } }, { type: 'PUSH' }]);
});
