/*
 * Checks the lookups of skills, effects, skill slots and story lines against small tables held in
 * memory. Before each test the kernel is started anew and the tables are put behind `GG`, where
 * the lookups find them. Many of the cases ask for ids that are absent or rows with gaps, to pin
 * down the plain values that callers get then.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { SkillsConfig } from '../skills/SkillsConfig';
import { DialogDataManager } from './DialogDataManager';

/**
 * The gaps are intended: skill 2 has no icon, effect 8 has a quality of 0, and the second slot
 * holds only the id 0.
 */
const tables = {
  SkillsConfig: {
    1: { skinname: '横扫', desc: '扫', quality: 0, icon: 'a', showImg: 'b', style: 3, isnorattack: 1, useRate: 0 },
    2: { skinname: '空' },
  },
  EffectsConfig: { 7: { skinName: '冰封', desc: '冻', quality: 4, icon: 'c' }, 8: { quality: 0 } },
  SkillsOpenConfig: { 1: { id: [11, 12], level: 5 }, 2: { id: [0], level: 6 } },
  SpecialBuffConfig: { 7: { type: 2, showImg: 'd' } },
  StoryDescConfig: { 3: { id: 3, content: '杀！', nextId: 4, monsterId: 9 }, 4: { id: 4, content: '…' } },
};

beforeEach(() => {
  startKernel();
  GG.initModule({ createModules() {}, config: plainStore(tables) } as unknown as GameParts);
});

it('answers what skills, effects and slots are, and something plain for the unknown', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // Taken off the class and called bare, so these must work without a `this` from the call.
  const { GetSkillQuality, GetSkillIcon, GetSkillUseRate, GetSkillStyle, IsNorAttackSkill } = SkillsConfig;
  // Skill 1 keeps its quality of 0, and 7 is found among the effects. Effect 8, with 0, and the
  // unknown 9 both give 1.
  expect([1, 7, 8, 9].map(GetSkillQuality)).toEqual([0, 4, 1, 1]);
  expect([SkillsConfig.GetSkillName(1), SkillsConfig.GetSkillName(9), SkillsConfig.GetOtherSkillName(7)]).toEqual([
    '横扫',
    '',
    '冰封',
  ]);
  // The use rate of skill 1 is 0 in the table but is answered as 1.
  expect([GetSkillStyle(1), GetSkillStyle(9), GetSkillUseRate(1), IsNorAttackSkill(1)]).toEqual([3, 0, 1, true]);
  expect([GetSkillIcon(1).endsWith('image/skill/a.png'), GetSkillIcon(2)]).toEqual([true, '']);
  expect(log).toHaveBeenCalledWith('can not find icon in SkillsConfig when skillId=2');
  expect([SkillsConfig.GetSpecialBuffType(7), SkillsConfig.GetSpecialBuffType(8)]).toEqual([2, -1]);
  // The first number counts ids from 1, the second counts slots from 0: (2, 0) is the second id of
  // row 1, which is 12. Past the end of the ids, or without a row, the answer is 0.
  expect([SkillsConfig.GetSkillId(2, 0), SkillsConfig.GetSkillId(3, 0), SkillsConfig.GetSkillId(1, 5)]).toEqual([
    12, 0, 0,
  ]);
  // Slot 1 has a row but only the id 0, and slot 2 has no row; both count as locked.
  expect([0, 1, 2].map(SkillsConfig.IsLock)).toEqual([false, true, true]);
  expect([0, 2].map(SkillsConfig.GetOpenLevel)).toEqual([5, 99999]);
});

it('knows who says a line of a story, and what follows', () => {
  const stories = DialogDataManager.ins();
  const [first, last] = [3, 4].map((id) => stories.getStory(id)!);
  expect([first!.isRight(), first!.isPlayer(), first!.isOver()]).toEqual([true, false, false]);
  expect([last!.isRight(), last!.isPlayer(), last!.isOver(), stories.getStory(5)]).toEqual([
    false,
    true,
    true,
    undefined,
  ]);
});
