/*
 * Drives the announcements from the server's message to the strip on the screen, with a real chat,
 * a real notice system and a real view on a test stage. The setup in start() replaces the map
 * host, so that a test can change the map, and hands out the view and the chat's lines. Time moves
 * only by stage.pass.
 */
import { expect, it } from 'vitest';
import { noteChange, noteRead } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import { Chat } from '../../social/chat/Chat';
import { FullView } from '../../ui/framework/FullView';
import { GameMapChildType, setMapHost } from '../../ui/framework/mapHost';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi } from '../../ui/testing';
import { Notice } from './Notice';
import { NoticeView } from './ui/NoticeView';

function start() {
  const ui = startUi();
  let map = GameMapChildType.Hang;
  const getCurMap = () => {
    // Reading and changing the map are noted under the same key, which lets a view that has read
    // the map hear of enter().
    noteRead(ui);
    return map;
  };
  setMapHost({ setActive: () => {}, getCurMap });
  registerWindowClass('NoticeView', NoticeView);
  Object.assign(GG, { Chat: new Chat(), Notice: new Notice() });
  const view = () => GG.ViewManager.getView('NoticeView')!;
  const enter = (next: GameMapChildType) => {
    map = next;
    noteChange(ui);
    ui.stage.pass(100);
  };
  return { ...ui, view, enter, lines: () => GG.Chat.minichatList.source.map(({ str }) => str) };
}

it('records of the world stand in the chat, the newest first; what matters passes over the screen', () => {
  const { server, lines, view } = start();
  const add = (str: string, type: number, kind = 1) => {
    // Two types are at play: the outer one is the kind of record, the inner one decides whether
    // the text also scrolls. The time grows with the list, so a new record counts as later.
    server.push(S2cProtocol.sc_record_add, { type: kind, record: { str, time: 10 + lines().length, type } });
  };
  server.push(S2cProtocol.sc_record_datas, { type: 2, record: [{ str: 'guild' }] });
  server.push(S2cProtocol.sc_record_datas, {
    type: 1,
    record: [{ str: 'b', time: 2 }, { str: 'a' }, { str: 'c', time: 3 }],
  });
  add('d', 2);
  add('x', 1, 2);
  // Neither the records of kind 2 nor x arrive, and d has type 2, which is not important, so no
  // view has been opened yet.
  expect([lines(), view()]).toEqual([['d', 'c', 'b', 'a'], undefined]);
  add('e', 3);
  expect([lines()[0], view().text.text]).toEqual(['e', 'e']);
  for (let count = 5; count < 30; count++) add('more', 2);
  expect(lines()).toHaveLength(30);
  add('last', 2);
  // The chat holds 30 lines; one more cuts it back to 16, with the newest still in front.
  expect([lines().length, lines()[0]]).toEqual([16, 'last']);
});

it('over a full window announcements pass above its title', () => {
  const { manager, stage, view } = start();
  GG.Notice.Notice('一');
  const place = () => {
    stage.pass(20);
    return [view().strip.top, view().strip.height];
  };
  const besideMoney = place();
  const window = manager.open(
    class extends FullView {
      override OnOpen(): void {}
    },
  )!;
  expect([besideMoney, place()]).toEqual([
    [120, 40],
    [0, 26],
  ]);
  manager.close(window);
  expect(place()).toEqual(besideMoney);
});

it('announcements pass one after the other, each as long as it is, and come out of a horn in the city', () => {
  const { stage, view, enter } = start();
  const texts = ['一二三四五六七八九十', '二', '三'];
  for (const text of texts) GG.Notice.Notice(text);
  const { text, strip, imgHorn } = view();
  const seen = () => [strip.visible && text.text, imgHorn.visible];
  // The text starts at 720, just beyond the right edge.
  expect([seen(), text.x]).toEqual([['一二三四五六七八九十', false], 720]);
  const wayOfFirst = 25 * text.textWidth;
  stage.pass(wayOfFirst / 2);
  enter(GameMapChildType.MainCity);
  expect([seen(), text.x < 400]).toEqual([['一二三四五六七八九十', true], true]);
  // Half the way, the 100 that enter() passes and this come to 40 less than the whole way, so the
  // first text is still there. The next 80 lead 40 beyond it.
  stage.pass(wayOfFirst / 2 - 140);
  expect(text.text).toBe('一二三四五六七八九十');
  stage.pass(80);
  expect(seen()).toEqual(['二', true]);
  stage.pass(25 * text.textWidth);
  expect(seen()).toEqual(['三', true]);
  stage.pass(25 * text.textWidth + 40);
  expect(strip.visible).toBe(false);
});
