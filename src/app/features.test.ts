import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { FuncNoticeConfig } from '../../sample/tables/functions';
import { setTables } from '../config/testing';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { startKernel } from '../core/testing';
import { UIViewFactory } from '../ui/framework/UIViewFactory';
import { findWindow, hasWindow } from '../ui/framework/windowClasses';
import { ViewIndexDef } from '../ui/navigation/constants/ViewIndexDef';
import { fightWindows } from '../ui/navigation/fightWindows';
import { questRoutes } from '../ui/navigation/questRoutes';
import type { Route } from '../ui/navigation/Route';
import { routes } from '../ui/navigation/routes';
import { createModules } from './modules';
import { registerWindows } from './windows';

/** Of the window itself, or of one of its pages. */
const isTabOf = (page: string, window: string): boolean =>
  (findWindow(window)?.GET_TAB_DATAS?.() ?? []).some(({ className }) => className === page || isTabOf(page, className));

/** Some windows have a tab only where tables or models say so. */
beforeEach(() => {
  startKernel();
  createModules();
  setTables(sampleTables);
});

test('every page that a way leads to is a tab of its window, once both are built', () => {
  registerWindows();
  UIViewFactory.init();
  const files = new Set(readdirSync('src', { recursive: true, encoding: 'utf8' }).map((file) => basename(file, '.ts')));
  const ways: (Route | undefined)[] = [
    ...Object.values(routes),
    ...Object.values(questRoutes),
    ...Object.values(fightWindows).map((windows) => windows?.exit),
  ];
  const strays = ways.flatMap((way) => {
    if (!way || typeof way === 'function' || !way.page || !hasWindow(way.window) || !files.has(way.page)) return [];
    return isTabOf(way.page, way.window) ? [] : [`${way.window}: ${way.page}`];
  });
  expect(strays).toEqual([]);
});

test('a function is announced once a window waits for it', () => {
  registerWindows();
  UIViewFactory.init();
  const functions = new Set([...UIViewFactory.UI_TABS.values()].map(({ deblock }) => deblock));
  functions.add(DeblockingType.TYPE_32);
  const strays = Object.values(FuncNoticeConfig).filter((row) => !functions.has(row!.id));
  expect(strays).toEqual([]);
});

test('every way has a go-to id', () => {
  expect(Object.keys(routes).filter((id) => !(id in ViewIndexDef))).toEqual([]);
});
