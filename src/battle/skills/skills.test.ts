/*
 * Checks which skill a ThingSkillHandler offers next and how cooldowns decide it, on a small
 * SkillsConfig made here. Before each test a new battle installs that table and sets the server
 * clock, and only then is the handler created, since learning skills reads both. The cases fill
 * the handler and ask it; the last one also reads the skills of fighters who were added to the
 * battle.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { sampleTables } from '../../../sample/build';
import { serverClock } from '../../core/time/serverClock';
import type { TestBattle } from '../testing';
import { ThingSkillHandler } from './ThingSkillHandler';
import { findSkillConfig } from './ThingSkillInfo';

const style = { plain: 1, sprint: 4, book: 5, sword: 7 };
const row = { actionid: 10001, actionkey: 'skill1', cd: 10_000, style: style.plain };
const SkillsConfig = {
  1: { ...row, isnorattack: 1, actionkey: 'attack1_1', cd: 0 },
  2: { ...row, isnorattack: 1, actionkey: 'attack1_2', style: style.sprint },
  11: row,
  12: row,
  13: row,
  21: { ...row, style: style.book },
  22: { ...row, style: style.book },
  23: { ...row, style: style.book },
  31: { ...row, style: style.sword, useRate: 1 },
};

let battle: TestBattle;
let skills: ThingSkillHandler;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  battle = sampleBattle({ tables: { ...sampleTables, SkillsConfig } });
  skills = ThingSkillHandler.create('10001');
});

/** Skills whose id is below 0 cool down. */
function learn(...ids: number[]): void {
  for (const id of ids) {
    const config = findSkillConfig(Math.abs(id))!;
    // The third argument is when the skill was last used: -12 becomes skill 12, used just now and
    // blocked for its 10 seconds, while 12 starts at 0 and is ready.
    skills.addSkill(skills.createSkill(Math.abs(id), config, id < 0 ? serverClock.milliseconds : 0));
  }
}

/**
 * Nothing marks the chosen skills as used, so a change between two picks comes from the handler's
 * own turn and not from a cooldown.
 */
const choose = (times: number) => Array.from({ length: times }, () => skills.getNextSkill(0)?.id);

describe('the next skill', () => {
  it.each([
    ['in turn, without those that cool down', [11, -12, 13, 1], [11, 13, 11, 13]],
    ['a blow at the end of a round', [-11, 12, -13, 1], [12, 1, 12, 1]],
    ['always a blow for who has nothing else', [1], [1, 1]],
    ['a sword before the others', [11, 31, 1], [31, 31]],
    ['nothing', [-11], [undefined]],
  ])('is %s', (_, known, chosen) => {
    learn(...known);
    expect(choose(chosen.length)).toEqual(chosen);
  });

  it('is a book when the one before it was used long enough ago', () => {
    const begin = battle.model.beginTime;
    const [first, second] = [21, 22].map((id, slot) => {
      const book = skills.createSkill(id, findSkillConfig(id)!);
      skills.addSkill(book, slot + 1);
      return book;
    });
    // Seconds count from the start of the battle, and the same start is passed on.
    const at = (seconds: number) => skills.randomDunshuSkill(begin + seconds * 1000, begin)?.id;
    expect([at(9), at(10)]).toEqual([undefined, 21]);
    // Used after 12 seconds, it holds up the next one until 32.
    first!.cd = begin + 12_000;
    // With 60 seconds from second 12, the first book is itself blocked until 72, so only the
    // second can be chosen at 32.
    first!.cdTime = 60_000;
    expect([at(31), at(32)]).toEqual([undefined, 22]);
    first!.cd = 0;
    // An endless cooldown keeps the first book out, and as it has no use on record the second
    // waits for second 30.
    first!.cdTime = Infinity;
    expect([at(29), at(30)]).toEqual([undefined, 22]);
    expect(second!.isDunshu).toBe(true);
  });
});

it('a normal attack that is a sprint counts as one', () => {
  learn(2);
  expect([skills.norAtks, skills.sprint?.id, skills.findSkillIDByKey('attack1_2')]).toEqual([[], 2, 2]);
});

it('cooldowns: the server shortens them, and tells the end of some of the own ones', () => {
  const now = serverClock.milliseconds;
  const config = findSkillConfig(11)!;
  // A cooldown of 5000 from the server replaces the 10000 of the row, but 15000 is cut to 10000.
  expect([5000, 15_000].map((cd) => skills.createSkill(11, config, 0, true, cd).cdTime)).toEqual([5000, 10_000]);
  const skill = { id: 21, cd: now + 4000, cdtime: 6000, index: 1 };
  const mine = battle.add(general(1, 200, 200, { skills: [skill] })).data!.skill!.findSkill(21)!;
  const other = battle.add(monster(2, 600, 200, { skills: [skill] })).data!.skill!.findSkill(21)!;
  expect([mine.getCoolTime(), other.cd]).toEqual([4000, now + 4000]);
  battle.advance(5000);
  expect([mine.getCoolTime(), mine.isCoolCD, mine.isSoulEvo]).toEqual([0, false, false]);
});
