/*
 * Plays the guide battle through its public methods, from the story to the finished result, on
 * sample tables and a simulated clock. The first test checks that nothing is sent to the server
 * meanwhile; the second starts with the guide done and checks that messages are sent again.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { FightResultType } from '../../battle/constants/battle';
import { FightGuideLv } from '../../battle/constants/kinds';
import { GG } from '../../core/registry/GG';
import { seedRandom } from '../../engine/base/random';
import { GuideFightModel } from './GuideFightModel';
import { startFight, type TestFight } from './testing';

let game: TestFight;
let fight: GuideFightModel;
const guide = { GuideLv: FightGuideLv.Start };

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  guide.GuideLv = FightGuideLv.Start;
  game = startFight(sampleTables, () => new GuideFightModel(guide));
  fight = game.fight as GuideFightModel;
  Object.assign(GG, { GameLogic: { isOpenWclcome: false } });
  // A fixed seed makes the hits the same in each run. The returned function is called by vitest
  // after the test and removes the seed.
  seedRandom(3);
  return () => seedRandom(undefined);
});

const foes = () => fight.getEntitys().filter(({ isSelf, isLeave }) => !isSelf && !isLeave);

it('waits for the story, is fought wave by wave without the server, and is won once', () => {
  fight.startGuide();
  game.advance(200);
  expect([fight.isInMap(), fight.getFightState(), fight.isLeader, fight.storyStart]).toEqual([true, 1, true, -1]);
  expect([fight.getGenerals().length, foes().length]).toEqual([4, 3]);
  fight.startFightScene();
  expect(fight.isFighting()).toBe(false);
  // Only the guide's progress changes here, which shows that the story alone was holding the fight
  // back.
  guide.GuideLv = FightGuideLv.Fight;
  expect(fight.isFighting()).toBe(true);

  const [hero] = fight.getGenerals();
  const seen = new Set<number>();
  // The limit keeps a battle that never ends from hanging the test; the expectations below then
  // fail instead.
  for (let hits = 0; hits < 3000 && !game.told.includes('fightSlow'); hits++) {
    fight.updateAction(hero!, 1, 5, 0, 0, true);
    fight.damage(
      hero!,
      0,
      1,
      1,
      foes().map(({ handler }) => handler),
    );
    // A set, because the same foes are met in many rounds before they fall.
    for (const { handler } of foes()) seen.add(handler);
    // The player's own never fall.
    for (const { handler } of foes()) fight.damage(handler, hero!, 1, 1);
    game.advance(40);
  }
  // The battle is already won, so this second call must not tell of the end again.
  fight.fightOver();
  expect([seen.size, fight.findDataByID(hero!)?.isLeave]).toEqual([7, false]);
  expect(game.told.filter((name) => name === 'fightSlow')).toHaveLength(1);
  expect([fight.getFightState(), game.server.sent]).toEqual([FightResultType.Win, []]);

  fight.finishFight();
  expect([guide.GuideLv, fight.isInMap()]).toEqual([FightGuideLv.Done, false]);
});

it('is like any other battle afterwards', () => {
  guide.GuideLv = FightGuideLv.Done;
  game.enter();
  fight.startFightScene();
  game.advance(150);
  fight.damage(1, 2, 3, 1);
  expect([fight.storyStart, game.server.sent.length]).toEqual([0, 2]);
});
