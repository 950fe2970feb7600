import { expect, it, vi } from 'vitest';
import { ThingType } from '../../battle/constants/things';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GameScene } from '../../scene/map/GameScene';
import { startUi } from '../../ui/testing';
import { GetListData, tapNearby } from './nearby';
import { CityActivity } from './ui/CityActivity';
import { SceneListPanel } from './ui/SceneListPanel';

/**
 * `handler` serves as the npc id too, so one number identifies a thing in all checks below.
 */
const thing = (type: ThingType, handler: number, name = '', isSelf = false) =>
  ({
    type,
    data: { handler, isSelf, source: { npcid: handler, shows: { name, sex: 1 } } },
  }) as unknown as ThingViewBase;
const box = thing(ThingType.BoxCity, 1);
const me = thing(ThingType.PlayerCity, 2, '我', true);
const npc = thing(ThingType.Npc, 3);
const others = [4, 5, 6].map((id) => thing(ThingType.PlayerCity, id, `甲${id}`));

it('lists the boxes and the others, but neither the player himself nor those who live there', () => {
  const names = (limit?: number) => GetListData([me, box, npc, ...others], limit).map(({ name }) => name);
  // The limit counts listed things: the player stands first in the input but takes none of the two
  // places.
  expect([names(), names(2)]).toEqual([
    ['宝箱', '甲4', '甲5', '甲6'],
    ['宝箱', '甲4'],
  ]);
});

it('a tap means the one thing there; among several the player chooses, if they are still there', () => {
  const { toasts, stage, bus } = startUi();
  const done: string[] = [];
  const cityView = {
    updateBoxAutoPick: () => done.push('box'),
    moveRoadsOverToNPC: (id: number) => done.push(`npc ${id}`),
  };
  vi.spyOn(GameScene, 'GetMap').mockReturnValue({ cityView } as never);
  // Closed over by `findDataByID`, so emptying the set later makes everybody leave at once.
  const there = new Set([1, 4, 5, 6]);
  Object.assign(GG, { CityModel: { findDataByID: (id: number) => (there.has(id) ? { isLeave: false } : undefined) } });
  bus.addListener(MessageDef.MAIN_MAP_PLAYER_CLICK, ({ id }) => done.push(`player ${id}`), done);
  const open = vi.spyOn(GG.ViewManager, 'open').mockReturnValue(undefined);
  // The player's own figure is ignored beside a box and does nothing alone, and another player
  // goes before an npc. Four taps therefore give three actions.
  for (const tapped of [[me, box], [npc], [others[0]!, npc], [me]]) tapNearby(tapped);
  // The tap on a player is reported through the bus, so its messages must be delivered before
  // `done` is compared.
  bus.deliverAll();
  expect([done, open.mock.calls]).toEqual([['box', 'npc 3', 'player 4'], []]);

  // A box and three players are four candidates, so the panel opens instead of an action.
  tapNearby([box, ...others]);
  const [[name, things, targets] = []] = open.mock.calls as unknown[][];
  expect(name).toBe('SceneListPanel');
  const panel = stage.show(new SceneListPanel());
  // The panel gets the very arguments that the tap passed to `open`, which joins the two halves of
  // the test.
  panel.DoOpen([things, targets]);
  stage.pass(40);
  // Three of the four are shown at first, and the button offers the rest.
  expect([panel.list.numElements, panel.btnMore.visible]).toEqual([3, true]);
  // The rows stay on screen while their things are gone, so each tap must end in a toast: one for
  // the box, another for the player.
  there.clear();
  stage.tap(panel.list.getElementAt(0)!);
  stage.tap(panel.list.getElementAt(1)!);
  // With three targets everything fits, and the button goes away.
  panel.OnResume(things as ThingViewBase[], (targets as []).slice(0, 3));
  expect([toasts, panel.btnMore.visible]).toEqual([['无法采集', '此人已离开场景'], false]);
  panel.DoClose();
  // The spies sit on shared objects and would otherwise still be there in the tests that follow.
  vi.restoreAllMocks();
});

// Way 1 shows `times` as it is. Way 2003 ignores the 9 and subtracts the escorts made from
// `escortnum`: 3 - 2 = 1 and 3 - 3 = 0. Without `times` the label is hidden.
it.each([
  [1, 5, undefined, '剩余次数：5'],
  [2003, 9, 2, '剩余次数：1'],
  [2003, 9, 3, '剩余次数：0'],
  [1, undefined, undefined, ''],
])('the card of an activity counts what is left', (way, times, escorts, text) => {
  const { stage } = startUi();
  // Two days share the same lunch hours, which the card is expected to name once.
  const lunch = [1, 2].map((day) => [day, '12:00', '13:00'] as const);
  const names = { type: 7, activityname: '护送', nameicon: '护送', icon: '' };
  const row = {
    ...names,
    actime: [...lunch, [0, '18:00', '19:00'] as const],
    acday: '',
    interface: way,
    openlv: 0,
    times,
  };
  setTables({ ActivityListConfig: { 7: row }, EscortBaseConfig: { escortnum: 3, doubletime: [] } });
  Object.assign(GG, { QujingModel: { baseInfo: { mEscortCount: escorts ?? 0 } } });
  const card = stage.show(new CityActivity());
  card.DoOpen([7]);
  expect([card.actTime.text, card.surpCount.visible ? card.surpCount.text : '']).toEqual([
    '12:00-13:00 18:00-19:00',
    text,
  ]);
  card.DoClose();
});
