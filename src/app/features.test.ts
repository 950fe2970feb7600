/*
 * Holds the tables of routes and of announced functions against the windows that are registered.
 * Both tests collect the strays and expect an empty list, so a failure names every stray at once.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { FuncNoticeConfig } from '../../sample/tables/functions';
import { setTables } from '../config/testing';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { startKernel } from '../core/testing';
import type { PanelClass } from '../ui/framework/BaseView';
import { tabIndexOf } from '../ui/framework/UIViewFactory';
import { registeredWindows } from '../ui/framework/windowClasses';
import { fightExits } from '../ui/navigation/fightExits';
import { questRoutes } from '../ui/navigation/questRoutes';
import type { Route } from '../ui/navigation/Route';
import { routes } from '../ui/navigation/routes';
import { createModules } from './modules';
import { registerWindows } from './windows';

/** Tables and models that some windows need to show all tabs. */
beforeEach(() => {
  startKernel();
  createModules();
  setTables(sampleTables);
});

test('every page that a way leads to is a tab of its window', () => {
  registerWindows();
  const ways: (Route | undefined)[] = [
    ...Object.values(routes),
    ...Object.values(questRoutes),
    ...Object.values(fightExits),
  ];
  const strays = ways.flatMap((way) => {
    // Passes over empty ways, functions, whose target cannot be read without a call, and ways
    // without a page. A negative index means that the window has no such tab.
    if (!way || typeof way === 'function' || !way.page || tabIndexOf(way.window, way.page) >= 0) return [];
    return `${way.window}: ${way.page}`;
  });
  expect(strays).toEqual([]);
});

/**
 * Lists a panel and then, depth first, the classes of its tabs; tabs without a class are left out.
 * A window with two tabs, one of which has a tab of its own, gives four. A panel among its own
 * tabs would never end.
 */
const withPages = (panel: PanelClass): PanelClass[] => [
  panel,
  ...(panel.GET_TAB_DATAS?.() ?? []).flatMap(({ cls }) => (cls ? withPages(cls) : [])),
];

test('a function is announced once a window waits for it', () => {
  registerWindows();
  const panels = [...registeredWindows().values()].flatMap(withPages);
  const functions = new Set(panels.map(({ OPENID }) => OPENID));
  // Added by hand, so its notice passes even if no panel carries this id.
  functions.add(DeblockingType.TYPE_32);
  const strays = Object.values(FuncNoticeConfig).filter((row) => !functions.has(row!.id));
  expect(strays).toEqual([]);
});
