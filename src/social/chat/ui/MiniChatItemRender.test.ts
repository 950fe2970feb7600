/*
 * Checks how a chat record becomes the linked runs of one row, and how the strip copes with rows
 * of different heights. The first test fills a renderer on its own; the second puts two lines into
 * a whole panel and lets the stage run before it reads the rows. Both set GG.Chat beforehand,
 * because a row asks it for the link of its line.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { Sproto } from '../../../net/schema';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { startUi } from '../../../ui/testing';
import { ChatType } from '../../constants/ChatType';
import { Chat } from '../Chat';
import { ChatInfoData } from '../ChatInfoData';
import { MiniChatItemRender } from './MiniChatItemRender';
import { MiniChatPanel } from './MiniChatPanel';

const [me, other] = [7, 20];
const name = '<b>|T:云|';
const share = { shareId: 9 };

// The last column has one entry per run of text. With a share, '<i>', the coloured 红 and the link
// 【加入】 are three runs after the name, hence four entries.
test.each<[string, Sproto['chat_data'], string, (string | undefined)[]]>([
  ['as it was typed', { id: other, str: '<i>|T:x|' }, `[${name}]<i>|T:x|`, ['event:20', undefined]],
  ['of the player himself, without a link', { id: me, str: '<i>' }, `[${name}]<i>`, [undefined, undefined]],
  [
    'with something that is shown',
    { id: other, str: '<i>|C:1&T:红|', share },
    `[${name}]<i>红【加入】`,
    ['event:20', undefined, undefined, 'event:9'],
  ],
  ['of the server, in its colours', { type: ChatType.Public, str: '|C:1&T:红|' }, '红', [undefined]],
])('the strip shows a line %s', (_, record, text, links) => {
  startUi();
  setTables({ ChatTipsConfig: { 9: { des: '【加入】' } } });
  GG.actorModel = { actorID: me } as typeof GG.actorModel;
  GG.Chat = new Chat();
  const row = new MiniChatItemRender();
  // The record is spread last, so the fourth case turns Normal into Public, and the name passed in
  // is not shown.
  row.data = ChatInfoData.ofChat({ type: ChatType.Normal, name, ...record });
  const { label } = row.roleNameTxt;
  expect([label.text, label.textFlow.map(({ style }) => style?.href)]).toEqual([text, links]);
});

test('a message of two lines leaves room for another one in the strip', () => {
  const { stage } = startUi();
  GG.actorModel = { actorID: me } as typeof GG.actorModel;
  GG.Chat = new Chat();
  const strip = new MiniChatPanel();
  strip.width = 720;
  LayerManager.UI_Popup.addChild(strip);
  // Forty wide characters do not fit on one line at this width, which makes the second row the
  // taller one.
  const lines = ['短', '长'.repeat(40)].map((str) => ChatInfoData.ofChat({ type: ChatType.Normal, name, str }));
  strip.list.dataProvider = new ArrayCollection(lines);
  stage.pass(50);
  const [short, long] = strip.list.rows;
  expect(long!.height).toBeGreaterThan(short!.height);
  expect(long!.alpha).toBe(1);
});
