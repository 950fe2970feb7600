/*
 * Checks who is let onto a map, how those there are sorted, and how they leave it. Each test has a
 * new battle on a small map of the type Hang, with a screen that only records its calls. Leaving
 * is tested most, because several places must agree afterwards: the handler's lists, the model's
 * records, the locks on figures and the screen. Many ways out take time, so tests look both before
 * and after the end.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { MessageDef } from '../../core/events/MessageDef';
import { Rectangle } from '../../engine/display/geometry';
import { defaultFloating } from '../actions/FightTriggerInfo';
import { FightActionState } from '../constants/actions';
import { SceneViewType } from '../constants/kinds';
import { FightDelType, ThingAvatarType, ThingCamp } from '../constants/things';
import type { FightScreen } from '../contracts';
import { ThingInfo } from '../records/ThingInfo';
import { own, type TestBattle } from '../testing';
import type { PlayerView } from '../things/fighters';

let battle: TestBattle;
let log: string[];
/**
 * `playExit` reports its end at once, so whatever waits for an exit goes on without any time
 * passing.
 */
const screen = {
  thingAdded: vi.fn(),
  thingRemoved: vi.fn(),
  thingsSorted: vi.fn(),
  setCloseUp: vi.fn(),
  showProtect: vi.fn(),
  playExit: vi.fn((_thing: unknown, onEnd: () => void) => onEnd()),
};

beforeEach(() => {
  log = [];
  // Forgets the calls but keeps what `playExit` does.
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
  // The '~' marks a spot where things are hidden by the scenery; a figure at 96, 96 stands on it.
  const map = ['................', '.~..............', '................', '................'];
  battle = sampleBattle({ map, type: SceneViewType.Hang, screen: screen as unknown as FightScreen });
});

const { Blue, Neutral, Red, Yellow } = ThingCamp;

it.each([
  [Blue, false, true],
  [Red, undefined, false],
  [Red, true, true],
  [Neutral, undefined, true],
  [Neutral, false, false],
])('side %i, told to look right: %s', (camp, told, isRight) => {
  const thing = battle.ctl.atr.addEntity(ThingInfo.create(monster(5, 100, 100, { camp })), told)!;
  const { teamList, enemyList } = battle.ctl.atr;
  // Blue looks right even when told otherwise. The others do as they are told, and without that
  // Red looks left and Neutral right. Neutral things are in neither list.
  expect([thing.isRight, teamList.has(thing), enemyList.has(thing)]).toEqual([isRight, camp === Blue, camp === Red]);
});

it('whoever is refused holds nothing', () => {
  const { atr } = battle.ctl;
  const first = battle.add(monster(5, 100, 100));
  // One has a handler that is taken, one a type of which no figure is made, and one a side beyond
  // Red.
  const refused = [monster(5, 9, 9), monster(6, 9, 9, { type: 8 }), monster(7, 9, 9, { camp: Yellow })];
  for (const entity of refused) expect(atr.addEntity(ThingInfo.create(entity))).toBeUndefined();
  // The single lock is that of the first monster: locks are taken only after all the checks.
  expect([atr.mapElements.list, battle.figures.locks.size]).toEqual([[first], 1]);
  expect(log.some((line) => line.includes('repate handler : 5 FightMapType: Hang'))).toBe(true);
});

it('who is seen stands in order, and fades behind things or when nobody can hit him', () => {
  // The view ends at 400 and things count as seen up to 80 beyond it, so 480 is just inside and
  // 481 just outside.
  battle.ctl.rect = new Rectangle(0, 0, 400, 300);
  const back = battle.add(general(1, 96, 96));
  const front = battle.add(general(2, 480, 200));
  const same = battle.add(general(3, 20, 200));
  const away = battle.add(general(4, 481, 200));
  same.updateFightState(FightActionState.Invincible, 9999);
  battle.ctl.atr.sortLayer();
  // `front` and `same` stand at the same height, so they keep the order in which they were added.
  expect(screen.thingsSorted).toHaveBeenLastCalledWith([back, front, same]);
  expect([back, front, same].map(({ isFaded }) => isFaded)).toEqual([true, false, true]);
  expect(away.visible).toBe(false);
});

it('the camera follows whoever takes the place of the player’s figure', () => {
  const { atr } = battle.ctl;
  const [figure, other] = [battle.add(general(1, 96, 96)), battle.add(general(2, 96, 96))];
  expect(atr.centerAvatar).toBe(figure);
  atr.delEntity(1);
  // Given back last, this figure is the first the pool hands out again, so the new general 1 is
  // the object that was general 2.
  atr.delEntity(2);
  expect([atr.hasAvatar, atr.centerAvatar]).toEqual([false, undefined]);
  expect(battle.add(general(1, 96, 96))).toBe(other);
  expect(atr.centerAvatar).toBe(other);
});

it('a boss who speaks until his flight is over gets up again', () => {
  const attacker = battle.add(general(1, 100, 100));
  attacker.updateSkillID(11);
  const boss = battle.add(monster(5, 160, 100, { monid: 1004, type: 3 }));
  battle.ctl.floatingAction(attacker, boss, 'floating1');
  battle.ctl.eft.floating(boss, attacker, { ...defaultFloating, time: 700 }, true, 'floating1');
  expect(boss.tempState.isLock).toBe(true);
  battle.advance(5000);
  // The lock set at the start of the flight must have been released by now, or he could not stand.
  expect(boss.isSteady).toBe(true);
});

describe('leaving', () => {
  const leave = (type: FightDelType) => battle.ctl.atr.delEntity(5, type);

  // The numbers are a time at which the monster is still there and one at which it is gone; 0
  // means that it goes within the call.
  it.each([
    ['at once', FightDelType.Del, 0, 50],
    ['by dying', FightDelType.Dea, 1000, 1600],
    ['by fading', FightDelType.Tween, 2900, 3100],
  ])('%s', (_, type, before, after) => {
    const profit = vi.fn();
    battle.kernel.bus.addListener(MessageDef.HANG_PROFIT_PLAY, profit, {});
    const thing = battle.add(monster(5, 100, 100));
    const { data } = thing;
    // The record is answered right away, even when the figure stays for its death or fading.
    expect(leave(type)).toBe(data);
    battle.advance(before);
    expect(battle.ctl.atr.hasEntity(5)).toBe(before > 0);
    battle.advance(after - before);
    expect([battle.ctl.atr.hasEntity(5), thing.isClean, data!.isLeave, battle.model.hasData(5)]).toEqual([
      false,
      true,
      true,
      false,
    ]);
    expect([battle.figures.locks.size, screen.thingRemoved.mock.calls.length]).toEqual([0, 1]);
    // Only a death pays; being removed or fading does not.
    expect(profit.mock.calls.length).toBe(type === FightDelType.Dea ? 1 : 0);
  });

  it('in the air: dies when he lands', () => {
    const thing = battle.add(monster(5, 100, 100));
    battle.ctl.floatingAction(undefined, thing, 'floating1');
    leave(FightDelType.Dea);
    // Death is put off while he is in the air, so he still floats here and is not yet dying.
    expect(thing.isFloating).toBe(true);
    battle.ctl.floatingAction(undefined, thing, 'floating1', true);
    battle.advance(100);
    expect(thing.isDea).toBe(true);
  });

  it('tossed while he falls: is gone all the same', () => {
    const thing = battle.add(monster(5, 100, 100));
    leave(FightDelType.Dea);
    // The toss breaks off the action of dying, so the removal must not depend on that action being
    // played to its end.
    battle.ctl.floatingAction(undefined, thing, 'floating1');
    expect(thing.isFloating).toBe(true);
    battle.advance(4000);
    expect(battle.ctl.atr.hasEntity(5)).toBe(false);
  });

  it('a player who loses the shape of a soul comes down where he was, and dies as he would', () => {
    const figure = { handler: own, playerid: own, type: 0, camp: Blue, x: 300, y: 200, attrs: [9, 9] };
    const player = battle.add(figure) as PlayerView;
    battle.ctl.eft.floating(player, undefined, defaultFloating, true, 'floating1');
    battle.advance(500);
    // The shape changes in mid-flight; he must come back to the height of 200 at which he started.
    player.changeAvatar(undefined);
    battle.advance(4000);
    expect([player.y, player.isSteady]).toEqual([200, true]);
    battle.ctl.atr.delEntity(own, FightDelType.Dea);
    // Changing shape while dying must not bring him back to standing.
    player.changeAvatar(undefined);
    battle.advance(3000);
    expect(battle.ctl.atr.hasEntity(own)).toBe(false);
  });

  it('someone who fades and is gone before that does not take another with him', () => {
    battle.add(monster(5, 100, 100));
    leave(FightDelType.Tween);
    battle.advance(1000);
    // At 1000 the fading is far from over. Whatever is still pending for it must not remove the
    // next monster, which has the same handler 5.
    battle.ctl.atr.clean();
    battle.model.resetEntitys();
    const next = battle.add(monster(5, 100, 100));
    battle.advance(5000);
    expect([battle.ctl.atr.findEntity(5), next.isClean]).toEqual([next, false]);
  });
});

it('pictures on the map can be tapped, never walk, and only belong to nobody', () => {
  const { Dynamics } = ThingAvatarType;
  const fire = ThingInfo.createElement(8, Dynamics, 'fire', '', 100, 100);
  battle.ctl.atr.addElementEntity(fire);
  const thing = battle.ctl.atr.findEntity(8)!;
  // This would make a fighter walk; the picture has to stay at 100.
  thing.playerLeftOrRight = 2;
  battle.advance(500);
  expect([thing.x, battle.ctl.atr.hitTest(0, -10)]).toEqual([100, [thing]]);
  battle.ctl.atr.delEntity(8, FightDelType.Special);
  expect(battle.ctl.atr.hasEntity(8)).toBe(false);
});

it.each([
  ['for a moment', () => battle.advance(2600)],
  ['until it is left: the next one does not begin so', () => battle.ctl.atr.clean()],
])('a won battle runs slowly %s', (_, end) => {
  battle.ctl.atr.fightSlow();
  expect(battle.ctl.clock.timeScale).toBe(0.25);
  // 2600 is enough only because the end is timed at normal speed: 2500 slowed to a quarter would
  // take 10000.
  end();
  expect([battle.ctl.stcl.PlaySpeed, screen.setCloseUp.mock.calls]).toEqual([1, [[true], [false]]]);
  battle.advance(2600);
  // After leaving the map early, the old timer must not end the close-up a second time.
  expect(screen.setCloseUp).toHaveBeenCalledTimes(2);
});
