/*
 * Checks what a client reports about a battle, and what it does with reports from the server.
 * `listen` builds a sample battle with a real `MapProtocolController` but a model whose reporting
 * methods only write down their arguments, so most tests compare lists of calls. The joint skill
 * test instead spies on the handler that plays actions, and the batching test drives
 * `FightEventAssist` by moving the clock by hand.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { serverClock } from '../../core/time/serverClock';
import { clock } from '../../engine/time/clock';
import { FightPlayerDirection } from '../constants/actions';
import { EntityAction } from '../constants/battle';
import { SCFightType, SceneViewType } from '../constants/kinds';
import { own, type TestBattle } from '../testing';
import { FightEventAssist } from './FightEventAssist';
import { MapProtocolController } from './MapProtocolController';
import { Verdicts } from './Verdicts';

const { Wait, Move, Attack, Beating, Floating } = EntityAction;

// Whatever the battle code logs is swallowed, so it stays out of the test output.
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

/** A battle whose model only notes what is reported to it. */
function listen(type = SceneViewType.Fight, isLeader = true) {
  const reports: unknown[][] = [];
  // Each row starts with the name of the note, followed by the arguments just as the controller
  // passed them.
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      reports.push([name, ...args]);
  const battle: TestBattle = sampleBattle({ type, parts: { reports: (ctl) => new MapProtocolController(ctl) } });
  // The notes are laid over the model's own methods, so nothing behind them runs. `damage` is
  // replaced on the idle field's model too, which is why its hits show up in `reports`.
  Object.assign(battle.model, {
    isLeader,
    updateAction: note('action'),
    damage: note('damage'),
    updateSkillCDTime: note('cooldown'),
  });
  const hero = battle.add(general(101, 300, 300));
  const foe = battle.add(monster(201, 500, 300));
  // Adding fighters may already cause reports. The array is emptied in place because the notes
  // hold on to this very array.
  reports.length = 0;
  return { reports, battle, hero, foe, ptl: battle.ctl.ptl };
}

// Expected actions come in the order hero, then foe. Wait appears as Move, which gives two Moves
// per fighter. The leader's list has no Attack, since `checkAI` accepts neither fighter there; the
// other client still tells the hero's steps because he is its own.
it.each([
  ['the leader', true, false, [Move, Move, Beating, Move, Move, Beating]],
  ['another client', false, false, [Move, Move]],
  ['another client with the foe to lead', false, true, [Move, Move, Move, Move, Attack]],
])('%s reports what it controls', (_, isLeader, leadsFoe, expected) => {
  const { reports, battle, hero, foe, ptl } = listen(SceneViewType.Fight, isLeader);
  // Decides what `checkAI` answers for the foe, and with it whether his attacks are told.
  battle.model.updateAIHandler(201, leadsFoe);
  for (const thing of [hero, foe]) {
    for (const action of [Wait, Move, Beating]) ptl.actionChange(thing, undefined, action, false);
    ptl.actionChange(thing, undefined, Attack, false, 1);
    // Flagged as coming from outside, so it must add nothing to any of the three lists.
    ptl.actionChange(thing, undefined, Move, true);
  }
  // An action row is name, handler, action and so on; the third entry is the one compared.
  expect(reports.filter(([name]) => name === 'action').map(([, , action]) => action)).toEqual(expected);
  // The cooldown begins before the attack is told.
  if (leadsFoe) expect(reports.at(-2)).toEqual(['cooldown', 201, 1]);
});

it('one trigger is one report of everyone whom it reached', () => {
  const { reports, battle, hero, foe, ptl } = listen();
  const other = battle.add(monster(202, 520, 300));
  reports.length = 0;
  hero.updateSkillID(11);
  ptl.damageLock(true);
  for (const target of [foe, other, foe]) ptl.damage(hero, target, 2);
  ptl.damageLock(false);
  // A lock without hits between opening and closing must leave no report, so only two rows are
  // expected in the end.
  ptl.damageLock(true);
  ptl.damageLock(false);
  // With the lock closed again, a hit is told at once and carries no list of targets.
  ptl.damage(hero, other, 1);
  expect(reports).toEqual([
    ['damage', 101, 201, 11, 2, [201, 202, 201]],
    ['damage', 101, 202, 11, 1],
  ]);
});

it('the idle field decides about hits itself, and the city hears only of changed directions', () => {
  const hang = listen(SceneViewType.Hang);
  hang.ptl.actionChange(hang.hero, undefined, Move, false);
  hang.ptl.damage(hang.hero, hang.foe, 1);
  // The skill is 0 because the hero has not used any yet.
  expect(hang.reports).toEqual([['damage', 101, 201, 0, 1]]);

  const city = listen(SceneViewType.City);
  const player = city.battle.add(general(own, 100, 100));
  const tell = (action: EntityAction) => city.ptl.actionChange(player, undefined, action, false);
  tell(Wait);
  player.playerLeftOrRight = FightPlayerDirection.Right;
  // Floating lies beyond Move and is ignored in the city, the first Move tells direction 6, and
  // the second is dropped as unchanged. The foe's step after them is dropped because he is not the
  // own player.
  for (const action of [Floating, Move, Move]) tell(action);
  city.ptl.actionChange(city.foe, undefined, Move, false);
  expect(city.reports).toEqual([
    ['action', 5, 100, 100],
    ['action', 6, 100, 100],
  ]);
});

it('the server reports a joint skill like a normal attack', () => {
  const { battle, hero } = listen();
  const skill = hero.data!.skill!.findSkill(11)!;
  // The key joins handler and skill id, so skill 11 of fighter 101 is found as a joint skill while
  // 12 stays a normal attack.
  battle.model.getSkillJoint = () => new Map([['101_11', { handler: 101, skill }]]);
  const played = vi.spyOn(battle.ctl.hth, 'actionHandler');
  const verdicts = new Verdicts(battle.ctl);
  for (const param of [11, 12]) verdicts.actionChange({ handler: 101, type: SCFightType.Attack, param });
  expect(played.mock.calls.map(([{ type, param }]) => [type, param])).toEqual([
    [SCFightType.Joint, skill],
    [SCFightType.Attack, 12],
  ]);
});

it('reports go out together, at most every 100 ms, or at once with the fifth reaction', () => {
  sampleBattle();
  serverClock.set(1000);
  const sent: number[] = [];
  const reports = new FightEventAssist((list) => sent.push(list.length));
  reports.Start();
  const act = (after: number, type: EntityAction) => {
    clock.advance(after);
    reports.AddFightEvent({ handler: 1, type });
  };
  // The batch starts at 1000. Reports at 1040 and 1090 wait; the one at 1150 is more than 100 ms
  // after the start and takes both along, which makes 3.
  act(40, Move);
  act(50, Move);
  expect(sent).toEqual([]);
  act(60, Move);
  expect(sent).toEqual([3]);
  // Four reactions and one damage report wait together, as damage does not count as a reaction.
  // Floating is the fifth reaction and sends all 6 only 5 ms after the last batch.
  for (const _ of [1, 2, 3, 4]) act(1, Beating);
  reports.AddDamageEvent({ handler: 1, target: 2 });
  expect(sent).toEqual([3]);
  act(1, Floating);
  expect(sent).toEqual([3, 6]);
  act(1, Move);
  // Starting anew throws away the Move that still waits, so the next batch holds 1 report and not
  // 2.
  reports.Start();
  act(200, Move);
  expect(sent).toEqual([3, 6, 1]);
});
