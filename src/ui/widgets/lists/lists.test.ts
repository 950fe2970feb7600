/*
 * Tests the arrows beside a strip, the page chooser and the conversation layout on a simulated
 * stage, where taps, drags and the passing of time are played by hand. The helpers build lists
 * with rows of fixed size, so the expected positions can be worked out from row size, gap and
 * view.
 */
import { beforeEach, expect, it } from 'vitest';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { startKernel } from '../../../core/testing';
import { TestStage } from '../../../engine/testing';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { Button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { LineLayout } from '../../../engine/ui/lines';
import { Scroller } from '../../../engine/ui/Scroller';
import { Conversation, CScroller, CVerticalLayout } from './bottomUp';
import { ListLRBtnCtrl } from './ListLRBtnCtrl';
import { PageButton } from './PageButton';

let page: TestStage;

// A new stage and kernel for each test keep listeners and shown components from reaching the next
// one.
beforeEach(() => {
  page = new TestStage();
  startKernel();
});

/**
 * Gives a renderer class of a fixed size, since the list makes its rows itself.
 */
const rowOf = (width: number, height: number) =>
  class extends ItemRenderer {
    constructor() {
      super();
      this.width = width;
      this.height = height;
    }
  };

const entries = (count: number) => new ArrayCollection(Array.from({ length: count }, (_, index) => index));

function makeStrip(count: number) {
  const host = new Component();
  const scroller = host.addChild(new Scroller());
  scroller.width = 440;
  const list = scroller.addChild(new Conversation());
  list.itemRenderer = rowOf(88, 80);
  list.layout = new LineLayout(false);
  list.dataProvider = entries(count);
  const [back, next] = [host.addChild(new Button()), host.addChild(new Button())];
  back.y = next.y = 200;
  next.x = 300;
  // Takes the scroller from the parent of the list, so the list must already stand in it.
  const control = new ListLRBtnCtrl(list, back, next, 88);
  page.show(host);
  control.OnRefresh();
  const state = () => [list.scrollH, back.visible, next.visible];
  return { list, back, next, control, state };
}

it('turns a strip by whole views and shows only the buttons that lead on', () => {
  // 15 entries of 88 make 1320. With a view of 440 the strip can move by 880, which is two taps.
  const { next, back, state } = makeStrip(15);
  const states = [state()];
  for (const button of [next, next, back]) {
    page.tap(button);
    // Gives the glide time to end before the position is read.
    page.pass(800);
    states.push(state());
  }
  expect(states).toEqual([
    [0, false, true],
    [440, true, true],
    [880, true, false],
    [440, true, true],
  ]);
});

it('needs no buttons for a strip that fits', () => {
  // Four entries take 352 of the 440, so neither side has more to show.
  const { state, control } = makeStrip(4);
  expect(state()).toEqual([0, false, false]);
  control.btnAlwayShow = true;
  expect(state()).toEqual([0, true, true]);
});

it('chooses a page within the last and tells everybody', () => {
  const told: unknown[] = [];
  GG.MessageCenter.addListener(MessageDef.PAGE_BUTTON_UPDATE, (number) => told.push(number), page);
  const pages = page.show(new PageButton());
  const state = () => [pages.pageTxt.text, pages.leftBtn.enabled, pages.rightBtn.enabled];
  pages.setMax(3);
  pages.setPage(1);
  expect(state()).toEqual(['1/3', false, true]);
  page.tap(pages.rightBtn);
  page.pass(100);
  // The list holds a single 2: `setMax` and `setPage` above told nobody, only the tap did.
  expect([state(), told]).toEqual([['2/3', true, true], [2]]);
  pages.setPage(5);
  expect(state()).toEqual(['3/3', true, false]);
  // A maximum of 0 is raised to 1, which also pulls the page back from 3.
  pages.setMax(0);
  expect(state()).toEqual(['1/1', false, false]);
});

function makeChat(count: number): Conversation {
  const scroller = new CScroller();
  scroller.width = 300;
  scroller.height = 400;
  const list = scroller.addChild(new Conversation());
  list.itemRenderer = rowOf(280, 40);
  list.layout = new CVerticalLayout({ gap: 7 });
  list.dataProvider = entries(count);
  page.show(scroller);
  return list;
}

it('begins a short conversation at the top, with the newest line last', () => {
  const list = makeChat(3);
  // The three rows take 3 * 40 + 2 * 7 = 134, so the newest starts at 134 - 40 = 94 and each older
  // one stands 47 higher.
  expect(list.rows.map(({ y }) => y)).toEqual([94, 47, 0]);
});

it('keeps the newest line of a long conversation at the bottom and finds the oldest by scrolling up', () => {
  const list = makeChat(20);
  // Row 8 stands at 360 - 8 * 47 = -16 and is still partly seen; row 9 would end at -23, out of
  // sight.
  expect(list.rows.map(({ data }) => data)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8]);
  expect(list.rows[0]!.y).toBe(360);
  // Pulls far beyond the oldest entry; the time that follows lets the list come back to its limit.
  page.drag(list, 0, 5000, 10);
  page.pass(2000);
  // All 20 rows take 20 * 40 + 19 * 7 = 933, of which 533 do not fit into the 400.
  expect(list.scrollV).toBe(-533);
  expect(list.rows.at(-1)).toMatchObject({ data: 19, y: -533 });
  list.dataProvider = entries(21);
  page.pass(50);
  expect(list.rows.length).toBeLessThan(21);
});

it('leaves out what would be cut at the top, where lines cannot be read in part', () => {
  const list = makeChat(20);
  // Lists the entries of rows made transparent: they keep their place and are not removed.
  const cut = () => list.rows.flatMap(({ data, alpha }) => (alpha ? [] : data));
  expect(cut()).toEqual([]);
  list.showsWholeRows = true;
  // `showsWholeRows` is a plain field, so rows are hidden only at the next layout or scroll.
  list.invalidateLayout();
  page.pass(50);
  expect(cut()).toEqual([8]);
  // Moving towards older entries brings row 8, cut by 16 before, wholly into view.
  page.drag(list, 0, 60, 10);
  page.pass(2000);
  expect(cut()).not.toContain(8);
});
