/*
 * Checks how server records and table rows turn into things on a map, and how monster records are
 * cached. Each test starts with a fresh sample battle whose player table is replaced by a small
 * one. The cases then go through the `ThingInfo` factories and read back avatar, speed, hit state,
 * skills, resources and position, so they also cover the fallbacks in `fighterData`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { sampleTables } from '../../../sample/build';
import { FightActionState } from '../constants/actions';
import { FightType } from '../constants/FightType';
import { RoleShowType, ThingCamp, ThingType } from '../constants/things';
import { own } from '../testing';
import { MonsterDataManager } from './MonsterDataManager';
import { ThingInfo } from './ThingInfo';

let log: string[];

beforeEach(() => {
  log = [];
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
  // Both rows have `ms: 0`, so the speed has to come from elsewhere: sex 0 takes 360 from its
  // attribute of type 4, sex 1 has no attributes and gets the usual 300.
  const playerBiographyConfig = {
    0: { actionid: 10_001, stanceactionid: 10_001, ms: 0, attrs: [{ type: 4, value: 360 }], skill: [11], attack: [1] },
    1: { actionid: 10_002, stanceactionid: 10_002, ms: 0, skill: [], attack: [1] },
  };
  sampleBattle({ tables: { ...sampleTables, playerBiographyConfig } });
});

describe('a fighter', () => {
  // Speeds are pixels a millisecond, a thousandth of the table value. The last two cases are
  // fallbacks: type 9 is no known kind but still gets the looks of monster 1004, and monster 5 has
  // no record, so it gets the substitute avatar and 300 / 1000 = 0.3.
  it.each([
    ['the player', { type: 0, playerid: own }, ThingType.Player, '10001', 0.36],
    ['another sex', { type: 0, shows: { sex: 1 } }, ThingType.Player, '10002', 0.3],
    ['a general', general(1, 0, 0), ThingType.General, '31101', 0.32],
    ['a general in a skin', general(1, 0, 0, { cfgid: 1102, heroSkin: 110101 }), ThingType.General, '31101', 0.28],
    ['a monster', monster(1, 0, 0), ThingType.Monster, '20001', 0.2],
    ['of an unknown kind', { type: 9, monid: 1004 }, ThingType.None, '20004', 0.2],
    ['nobody knows', { type: 2, monid: 5 }, ThingType.Monster, '20001', 0.3],
  ])('%s', (_, entity, type, avatar, speed) => {
    const thing = ThingInfo.create(entity);
    expect([thing.type, thing.avatarId, thing.moveSpeed]).toEqual([type, avatar, speed]);
  });

  it('takes hits as its kind does, else by its armour', () => {
    // Monster 7 exists only through this call. Its `state` becomes the thing's `keepState`, which
    // takes precedence over armour.
    MonsterDataManager.ins().addConfigs([{ id: 7, actionid: 20_001, state: 2 }]);
    const states = [monster(1, 0, 0, { superarmor: 5 }), monster(1, 0, 0), monster(1, 0, 0, { monid: 7 })].map(
      (entity) => ThingInfo.create(entity).buff.state,
    );
    expect(states).toEqual([FightActionState.Dam, FightActionState.None, FightActionState.Invincible]);
  });

  it('needs its own animations, those of its ride, and with a skill those of all hurt', () => {
    const shows = { shows: [1001] };
    const plain = ThingInfo.create({ type: 0, shows });
    expect(plain.getResList()).toEqual(expect.arrayContaining(['nanzhujue', 'horse_1']));
    // Without skills no hurt animations are listed, although any fighter can be hit.
    expect(plain.getResList()).not.toContain('eft_zhuiji');
    const skilled = ThingInfo.create({ type: 0, shows, skills: [{ id: 11 }] }).getResList();
    expect(skilled.filter((name) => name === 'eft_zhuiji')).toHaveLength(1);
    // The skill and the hurt effects may ask for the same animation, and the shared `seen` set
    // must keep it from being listed twice.
    expect(new Set(skilled).size).toBe(skilled.length);
  });
});

it('things of the other maps', () => {
  const { General, Player, PlayerActivity, PlayerCityMax } = ThingType;
  const { Blue, Red } = ThingCamp;
  const hero = ThingInfo.createHang(0, Blue, 10, 20, Player, { handler: own, shows: { shows: [] } });
  const shows: number[] = [];
  // Leaves a sparse array, as only the fashion slot matters: the general's skin is read from there
  // and not from `heroSkin`.
  shows[RoleShowType.Fashion] = 110101;
  const helper = ThingInfo.createHang(1102, Blue, 10, 20, General, { shows: { shows } });
  const foe = ThingInfo.createHangMonster(5, { monid: 1001 }, 2, 3);
  expect([hero.handler, hero.type, hero.buff.state, hero.skill!.findSkill(11)?.id]).toEqual([own, Player, 4, 11]);
  // No handler was given, so the general's kind, 1102, serves as one.
  expect([helper.handler, helper.avatarId, helper.isSelf, helper.skill!.attackSpace]).toEqual([
    1102,
    '31101',
    true,
    150,
  ]);
  // Cells 2 and 3 become the pixels of their centres: 2 * 64 + 32 = 160 and 3 * 64 + 32 = 224.
  expect([foe.initX, foe.initY, foe.camp, foe.isSelf]).toEqual([160, 224, Red, false]);
  const city = { playerid: 8, x: 1, y: 2, shows: { sex: 1 } };
  expect(ThingInfo.createActivity(city, FightType.Nmrq)).toMatchObject({ type: PlayerActivity, scaleX: 0.5 });
  // The statue has its own handler, 3, but keeps the player's id, 8.
  expect(ThingInfo.createMaxCity(3, 1, 1, { dbid: 8, sex: 0 })).toMatchObject({
    handler: 3,
    playerID: 8,
    initX: 96,
    type: PlayerCityMax,
  });
});

describe('monsters', () => {
  it('keep their record when they change, and one faulty record does not keep out the others', () => {
    const monsters = MonsterDataManager.ins();
    const known = monsters.GetMonInfo(1003)!;
    // Scales come in hundredths: 301 is refused as 3.01, while 300 is accepted as 3. The faulty
    // record comes first, so the other two show that the loop goes on after it.
    const records = [{ id: 1003, scale: 301, name: 'x' }, { id: 1003, scale: 300, hp: 5 }, { id: 9 }];
    expect(() => monsters.addConfigs(records)).toThrow('id=1003 scale=3.01');
    // The object fetched before the update must be the same one afterwards, with the new values in
    // it. Monster 9 came without `hp` and has 100.
    expect([monsters.GetMonInfo(1003) === known, known.scale, known.hp, monsters.GetMonInfo(9)?.hp]).toEqual([
      true,
      3,
      5,
      100,
    ]);
    expect(monsters.GetMonInfo(123)).toBeUndefined();
  });
});
