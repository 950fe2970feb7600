/*
 * Ties a tab bar to a view stack by making the stack its dataProvider, then changes the selection
 * from either side. The steps share one page, so each starts from the state the last one left.
 */
import { expect, test } from 'vitest';
import { TestStage } from '../testing';
import { Component } from './Component';
import { column, group } from './Group';
import { skin, skinned } from './skin';
import { type Tab, tabBar } from './TabBar';
import { viewStack } from './ViewStack';

const PagesSkin = skin(
  'PagesSkin',
  { width: 600 },
  column(
    {},
    tabBar('tabs'),
    viewStack(
      'stack',
      {},
      group({ name: '甲', height: 100 }),
      group({ name: '乙', height: 200 }),
      group({ name: '丙' }),
    ),
  ),
);
class Pages extends skinned(Component, PagesSkin) {}

const visiblePages = ({ stack }: Pages) => stack.children.filter((page) => page.visible).map((page) => page.name);

test('tabs and pages follow each other', () => {
  const page = new TestStage();
  const pages = new Pages();
  pages.tabs.dataProvider = pages.stack;
  page.show(pages);
  expect(pages.tabs.rows.map((tab) => (tab as Tab).labelDisplay.text)).toEqual(['甲', '乙', '丙']);
  // The height follows the visible page: 100 + 60 here, 200 + 60 after the tap.
  expect([visiblePages(pages), pages.height]).toEqual([['甲'], 160]);
  page.tap(pages.tabs.getElementAt(1)!);
  expect([visiblePages(pages), pages.height]).toEqual([['乙'], 260]);
  pages.stack.selectedIndex = 0;
  // An index set by code shows its page only after the next pass.
  pages.stack.selectedIndex = 2;
  expect(visiblePages(pages)).toEqual(['乙']);
  page.pass(20);
  expect([visiblePages(pages), pages.tabs.selectedIndex]).toEqual([['丙'], 2]);
  // With other data the bar starts at 0 and no longer moves the stack.
  pages.tabs.dataProvider = ['x'];
  page.pass(20);
  expect([pages.stack.selectedIndex, pages.tabs.selectedIndex]).toEqual([2, 0]);
});
