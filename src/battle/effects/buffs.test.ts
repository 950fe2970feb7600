/*
 * Checks how buffs on a figure become states, special effects, forced actions and a change of
 * side. A small EffectsConfig replaces the sample's table, so a test chooses a case by the buff's
 * number. Each test gets a new battle with general 1, and what his buff record announces is
 * collected in `told`. Announcements are gathered and come as battle time runs, so tests change
 * buffs first and then advance.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { sampleTables } from '../../../sample/build';
import type { GameEvent } from '../../engine/base/events';
import { FightActionState, FightSpecialState } from '../constants/actions';
import { ThingCamp } from '../constants/things';
import { ThingInfo } from '../records/ThingInfo';
import type { TestBattle } from '../testing';
import { ThingBuffInfo } from './ThingBuffInfo';

const { Confusion, Seal, Silent } = FightSpecialState;
/**
 * Rows 4 and 7 show the same effect, but only 4 also seals and asks for the action 'taunt'. Row 6
 * asks for 'swim', an action the figures in these tests do not have.
 */
const EffectsConfig = {
  1: { isBuff: 1, state: 'chaoba' },
  2: { isBuff: 1 },
  3: { isBuff: 1, state: 'po' },
  4: { isBuff: 1, special: Seal, actionKey: 'taunt', effectId: 40103, effectKey: 'steady' },
  5: { isBuff: 1, special: Confusion },
  6: { isBuff: 1, special: Silent, actionKey: 'swim' },
  7: { isBuff: 1, effectId: 40103, effectKey: 'steady' },
};

let battle: TestBattle;
let data: ThingInfo;
let told: unknown[];

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  battle = sampleBattle({ tables: { ...sampleTables, EffectsConfig } });
  data = battle.add(general(1, 200, 200)).data!;
  told = [];
  // Both kinds go into one array, so their order can be checked too: the list of buffs comes
  // before the special.
  for (const type of [ThingBuffInfo.BUFF_CHANGE, ThingBuffInfo.BUFF_SPECIAL]) {
    data.buff.addEventListener(type, (event: GameEvent) => told.push(event.data));
  }
});

function take(...buffs: number[]): void {
  for (const buff of buffs) data.buff.add(buff, 9);
  battle.advance(120);
}

it('of several buffs the later one counts, and armour breakers are apart', () => {
  take(1, 2, 3);
  // Buff 2 came after 1 and has no state, so `state` is None; the 'po' of buff 3 shows only in
  // `toState`. Once 1 is removed and added again it is the latest, and its state counts.
  expect([data.buff.state, data.buff.toState]).toEqual([FightActionState.None, FightActionState.Broken]);
  data.buff.del(1);
  take(1);
  expect(data.buff.state).toBe(FightActionState.SuperDam);
});

it('changes that come together are told once, and a buff that came and went not at all', () => {
  take(4);
  expect(told).toMatchObject([[{ buffId: 4, id: 40_103, sender: 9 }], Seal]);
  told.length = 0;
  data.buff.add(5, 9);
  data.buff.del(5);
  data.buff.del(4);
  battle.advance(120);
  // The special is told by the same value when it begins and when it ends, so Seal here means that
  // buff 4 is over.
  expect(told).toEqual([[], Seal]);
});

it('sealed means no skills and no blows, and doing what the buff wants', () => {
  take(4);
  const thing = battle.ctl.atr.findFighter(1)!;
  expect([data.buff.isShieldSkill, data.buff.isShieldNorAtk, thing.curActionInfo?.key]).toEqual([true, true, 'taunt']);
  data.buff.del(4);
  battle.advance(200);
  expect(thing.isSteady).toBe(true);
});

it('a buff for which the avatar has no action does nothing, whoever has it', () => {
  take(6);
  const player = battle.add(general(2, 300, 200, { type: 0, cfgid: undefined })).data!;
  player.buff.add(6, 9);
  battle.advance(120);
  expect([data.buff.isShieldSkill, player.buff.isShieldSkill, told]).toEqual([false, false, []]);
});

it.each([
  ['makes it do something', 4, 'taunt'],
  ['is only seen', 7, 'steady'],
])('a figure that comes after a buff, or changes its shape, has it too: one that %s', (_, buff, action) => {
  const record = ThingInfo.create(general(2, 300, 200));
  battle.model.addThingInfo(record);
  record.buff.add(buff, 9);
  battle.advance(120);
  battle.ctl.atr.addAvatars([record]);
  const thing = battle.ctl.atr.findFighter(2)!;
  // Comparing the parent shows that the buff hangs on this very figure, and the single entry that
  // a new shape does not double it.
  const seen = () => [thing.getBuffs().map(({ parent }) => parent === thing), thing.curActionInfo?.key];
  battle.advance(120);
  expect(seen()).toEqual([[true], action]);
  thing.updateAvatar();
  battle.advance(120);
  expect(seen()).toEqual([[true], action]);
});

it('the confused change sides, those without a side do not', () => {
  const stranger = battle.add(monster(2, 600, 200, { camp: ThingCamp.Neutral })).data!;
  stranger.buff.add(5, 1);
  take(5);
  // Only `camp` turns from Blue to Red; `realCamp` keeps the original side.
  expect([data.camp, data.realCamp, stranger.camp]).toEqual([ThingCamp.Red, ThingCamp.Blue, ThingCamp.Neutral]);
});
