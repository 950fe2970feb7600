/*
 * Tests the idle field, from single waves up to a whole fight that runs by itself. Before a test,
 * a new model gets a small map with three places for monsters, and a listener gathers in `added`
 * what the model announces. One call of `init` announces the player's side first and then the
 * wave, so `added` starts with those two groups and grows by one with each later wave or newcomer.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { sampleBattle } from '../../../sample/battle';
import type { SentArgs } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { HangAICtl } from '../ai/HangAICtl';
import { SceneViewType } from '../constants/kinds';
import { FightDelType, ThingType } from '../constants/things';
import { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { MapData } from '../map/MapData';
import { drawMap } from '../map/testing';
import type { ThingInfo } from '../records/ThingInfo';
import { Verdicts } from '../reports/Verdicts';
import { own, standInForPlayer, type TestBattle } from '../testing';
import { HangMapModel } from './HangMapModel';
import { type HangListener, HangNotify } from './HangNotify';
import { chooseKinds, SiteWalk } from './waves';

let battle: TestBattle;
let model: HangMapModel;
let map: MapData;
let added: ThingInfo[][];
const listener = {
  addHangEntitys: (things) => added.push(things),
  delHangEntity: vi.fn(),
} satisfies Partial<HangListener>;
/**
 * The shared `actionid` serves only the list of figures to preload; a monster's looks follow from
 * its `id`, as the expected 20001 to 20003 show.
 */
const wave = [1001, 1002, 1003].map((id) => ({ id, actionid: 20001 }));
/**
 * Least and most are equal, so the size of a wave depends only on how many points its place has.
 */
const stage = (more = {}) => ({ cid: 1, waveMonsterId: wave, minunm: 3, maxnum: 3, ...more });
const cells = (...columns: number[]) => columns.map((x) => ({ x, y: 3 }));
/**
 * A general's handler is his kind times 100 plus the player's id: 1101 gives 110100 + `own`. The
 * model finds a general by the same sum when his skin changes.
 */
const lineUp = (...kinds: number[]) =>
  standInForPlayer({
    describePlayer: () => ({ handler: own, playerid: own, shows: { shows: [1] } }),
    generals: () => kinds,
    describeGeneral: (kind) => ({ handler: kind * 100 + own }),
  });

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  battle = sampleBattle({ type: SceneViewType.Hang });
  lineUp(1101, 1102);
  map = drawMap(Array(8).fill('.'.repeat(32)));
  // Places of four, one and three points: the first holds a full wave of three, the second cuts it
  // to one.
  map.monsterSites
    .set(1, cells(12, 14, 16, 18))
    .set(2, cells(20))
    .set(3, cells(24, 26, 28));
  added = [];
  HangNotify.n.register(listener);
  model = new HangMapModel();
});

describe('the field of a stage', () => {
  it('has the generals, the player and a wave', () => {
    model.init(map, stage());
    const [side, monsters] = added;
    expect(side?.map(({ handler, isSelf }) => [handler, isSelf])).toEqual([
      [110100 + own, true],
      [110200 + own, true],
      [own, true],
    ]);
    expect([model.getMainGeneral(), side?.[2]?.avatar.Ride]).toEqual([own, 1]);
    // Monsters stand in the middle of their cells: column 12 gives 12.5 * 64 = 800. The fourth
    // point, column 18, stays unused.
    expect(monsters?.map(({ avatarId, initX }) => [avatarId, initX])).toEqual([
      ['20001', 12.5 * 64],
      ['20002', 14.5 * 64],
      ['20003', 16.5 * 64],
    ]);
  });

  it('a wave is as large as its place, and the server hears of that size', () => {
    model.init(map, stage());
    // The loop needs a copy, because a leaving monster is cut out of `monsters`. The last one to
    // leave calls the next wave, which has one monster at the second place.
    for (const handler of [...model.monsters]) model.onHangEntityLeave(handler);
    expect([model.monsters.length, added.length]).toEqual([1, 3]);
    model.requestRefHang();
    expect(battle.kernel.server.sent.at(-1)).toMatchObject({
      id: C2sProtocol.cs_raid_wave_complete,
      record: { killCount: 1 },
    });
  });

  it('a new wave comes when nobody can be reached, but not at once', () => {
    model.init(map, stage());
    const first = [...model.monsters];
    // `init` has just started the wave, so less than 8000 has passed and the call does nothing.
    // After exactly 8000 it is let through.
    model.resetMonster();
    expect(model.monsters).toEqual(first);
    battle.advance(8000);
    model.resetMonster();
    expect(model.monsters).toHaveLength(1);
    // They are removed as `Del` and not as dead, without a refill in between, so only one new wave
    // follows.
    expect(listener.delHangEntity.mock.calls).toEqual(first.map((handler) => [handler, FightDelType.Del]));
  });

  it('stays empty when no place is fit for monsters, or none are known', () => {
    map.monsterTrapTags.set(1, 1).set(2, 1).set(3, 1);
    model.init(map, stage());
    expect(model.monsters).toEqual([]);
    // Now the places are fit again, but the list of monsters is empty. Both calls of `init`
    // announce just the player's side, hence 2.
    map.monsterTrapTags.clear();
    model.init(map, stage({ waveMonsterId: [] }));
    expect([model.monsters, added.length]).toEqual([[], 2]);
  });
});

it('places are used to and fro, without traps', () => {
  const walk = new SiteWalk();
  const seen = () => Array.from({ length: 8 }, () => walk.next(map) && walk.monsterIndex);
  // At either end the walk turns and uses the same place twice, so the third place comes twice
  // before the second returns.
  expect(seen()).toEqual([1, 2, 3, 3, 2, 1, 1, 2]);
  walk.reset();
  map.monsterTrapTags.set(2, 1);
  // The trapped second place is passed over in both directions, while the turning at the ends
  // stays the same.
  expect(seen()).toEqual([1, 3, 3, 1, 1, 3, 3, 1]);
});

it('a wave has everyone of its list first', () => {
  expect(chooseKinds([1, 2, 3], 3)).toEqual([1, 2, 3]);
  // Only the first three are certain; the two that fill up the wave are left open.
  expect(chooseKinds([1, 2, 3], 5).slice(0, 3)).toEqual([1, 2, 3]);
  expect(chooseKinds([1, 2, 3], 2)).toHaveLength(2);
  expect(chooseKinds([], 2)).toEqual([]);
});

describe('hits', () => {
  it('monsters fall, the player never', () => {
    model.init(map, stage());
    const [monster = 0] = model.monsters;
    // Blows after the monster's death find no record of the target and change nothing, so a
    // surplus does no harm.
    for (let blow = 0; blow < 12; blow++) model.damage(own, monster, 1);
    expect(listener.delHangEntity).toHaveBeenCalledWith(monster, FightDelType.Dea);
    // Damage to somebody with `isSelf` is announced but not taken from his life, however many
    // blows land.
    for (let blow = 0; blow < 500; blow++) model.damage(model.monsters[0]!, own, 1);
    expect(model.hasData(own)).toBe(true);
  });
});

describe('changes of the player’s side', () => {
  // Time moves on after the message, so that work put off by it is done before the checks.
  const change = <Event extends MessageDef>(event: Event, ...args: SentArgs<Event>) => {
    GG.MessageCenter.dispatch(event, ...args);
    battle.advance(100);
  };

  it('other generals take the field', () => {
    model.init(map, stage());
    lineUp(1103);
    change(MessageDef.PET_BATTLE);
    // The player kept his place in the set while both old generals left, so he now comes before
    // the new one.
    expect(model.getGenerals()).toEqual([own, 110300 + own]);
  });

  it('who dresses anew appears anew where he arrived', () => {
    model.init(map, stage());
    const before = model.findDataByID(own);
    change(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
    change(MessageDef.PET_UPDATESKIN, 110100);
    // 0 plus the player's id is the player's own handler, which belongs to no general, so nobody
    // appears for this message.
    change(MessageDef.PET_UPDATESKIN, 0);
    expect(added.slice(2).map(([thing]) => thing?.handler)).toEqual([own, 110100 + own]);
    // The model makes a new record instead of changing the old one, which is marked as having
    // left.
    expect([model.findDataByID(own) === before, before?.isLeave]).toEqual([false, true]);
  });
});

it('the field fights wave after wave by itself, and nobody is left over', () => {
  const ctl = new FightCtrlInfo({ type: SceneViewType.Hang, visible: true, x: 0, y: 0 }, model, {
    figures: battle.figures,
  });
  ctl.hth.init();
  ctl.updateMapData(map);
  // These listeners must be there before `init`, or the figures of the side and the first wave
  // would be missed.
  HangNotify.n.register({
    addHangEntitys: (things) => ctl.atr.addAvatars(things),
    delHangEntity: (handler, type) => void ctl.atr.delEntity(handler, type),
  });
  HangNotify.n.register(new Verdicts(ctl));
  // One kind is enough: it is repeated until the wave has its size.
  model.init(map, stage({ waveMonsterId: wave.slice(0, 1) }));
  ctl.addEvents();
  new HangAICtl(ctl).start();
  // 3000 steps of 20, with the controller's clock and the battle's moved on equally.
  for (let time = 0; time < 60_000; time += 20) {
    ctl.advanceClock(20);
    battle.advance(20);
  }
  // One group is the player's side, so more than 8 means at least eight waves.
  expect(added.length).toBeGreaterThan(8);
  expect(
    ctl.atr.teamList.list.filter(({ type }) => type === ThingType.General || type === ThingType.Player),
  ).toHaveLength(3);
  // Figures whose record has left may still be in the list, so they are not counted against the
  // model.
  expect(model.getEntitys().length).toBe(ctl.atr.mapElements.list.filter(({ data }) => !data?.isLeave).length);
});
