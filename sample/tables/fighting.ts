import type { Sample } from '../types';

type Actions = Sample<'ActionDesConfig'>;
type Action = Actions[string][string];

const body = { hit1: { x: -30, y: -140, w: 60, h: 140 } };
const reach = (w: number) => ({ tohit1: { x: 0, y: -150, w, h: 160 } });

/** The actions of one avatar, in the order of its list. */
function avatar(id: number, res: string, actions: Record<string, Action>): Actions[string] {
  const common = { id, res, viewName: 'armatureName', scale: 1, timeScale: 1, hitRangs: body };
  return Object.fromEntries(
    Object.entries(actions).map(([key, action], index) => [key, { ...common, key, index, actionKey: key, ...action }]),
  );
}

const attack: Action = {
  rounds: 1,
  isLock: 1,
  playPriority: 2,
  toHitRangs: reach(160),
  triggerInfos: { trigger1: [{ type: 'shanghai', isHit: 1, wind: 1, followHut: 1 }] },
};

/** What every fighter must be able to do. */
const basics: Record<string, Action> = {
  steady: { rounds: 0 },
  run: { rounds: 0, isMove: 1 },
  attack1_1: attack,
  beating: { rounds: 1, isLock: 1, playPriority: 3 },
  floating1: { rounds: 1, isLock: 1, playPriority: 4, upKey: 'getup' },
  getup: { rounds: 1, isLock: 1, playPriority: 3 },
  death: { rounds: 1, isLock: 1, playPriority: 9, unAotuSteady: 1 },
  victory: { rounds: 0 },
};

export const ActionDesConfig: Actions = {
  10001: avatar(10001, 'nanzhujue', { ...basics, skill1: { ...attack, toHitRangs: reach(260) } }),
  10002: avatar(10002, 'nvzhujue', { ...basics, skill1: { ...attack, toHitRangs: reach(260) } }),
  20001: avatar(20001, 'huangjin', basics),
};

export const MonstersConfig: Sample<'MonstersConfig'> = Object.fromEntries(
  ['黄巾力士', '黄巾弓手', '黄巾头目', '张宝'].map((name, index) => {
    const id = 1001 + index;
    const isBoss = index === 3;
    return [
      id,
      {
        ...{ id, name, type: isBoss ? 2 : 1, level: 1 + 2 * index, hp: 500 * 4 ** index, ms: 200, ptime: 1000 },
        ...{ head: String(id), actionid: 20001, actionkey: 'steady', scale: isBoss ? 140 : 100, skill: [1] },
      },
    ];
  }),
);

export const SkillsConfig: Sample<'SkillsConfig'> = {
  1: {
    isnorattack: 1,
    actionkey: 'attack1_1',
    cd: 800,
    actions: [[101]],
    skinname: '普通攻击',
    quality: 1,
    useRate: 1,
  },
  2: {
    ...{ actionkey: 'skill1', cd: 6000, actions: [[102]], skinname: '横扫千军', quality: 3, useRate: 1, icon: '2' },
    ...{ desc: '横扫前方的敌人，造成200%伤害。', showImg: '2' },
  },
};

export const SkillsExeConfig: Sample<'SkillsExeConfig'> = {
  101: { args: { id: [1], a: 1, b: 0 } },
  102: { args: { id: [1, 2], a: 2, b: 50 } },
};

export const EffectsConfig: Sample<'EffectsConfig'> = {
  1: { isBuff: 0, desc: '造成伤害' },
  2: { isBuff: 1, group: 1, overlayType: 1, state: 'pu', skinName: '破甲', desc: '防御降低', quality: 3, icon: '2' },
};

export const InstanceConfig: Sample<'InstanceConfig'> = {
  1: { name: '黄巾之乱', desc: '苍天已死，黄天当立。', jbutton: 0, SelectTarget: 0 },
};

export const ChaptersConfig: Sample<'ChaptersConfig'> = Object.fromEntries(
  Array.from({ length: 30 }, (_, index) => [
    index + 1,
    { challengelevel: 1 + index, desc: `第${index + 1}关`, goldEff: 100 + 20 * index, zhanli: 1000 * (index + 1) },
  ]),
);
