import type { RewardEntry } from '../core/helpers/Util';
import { attrs, float, int, json, long, reward, short, text } from './fields';

/** What using an item asks for; which members are there depends on the item. */
export interface UseTerms {
  count?: number;
  relatetype?: string;
  relateid?: number;
  timelimit?: string;
  [other: string]: unknown;
}

/** Of these things the player chooses one. They have no terms. */
interface UseChoices extends ReadonlyArray<RewardEntry> {
  count?: undefined;
  relatetype?: undefined;
  relateid?: undefined;
  timelimit?: undefined;
}

/** `items/useArg.ts` tells them apart. */
export type ItemUseArg = UseTerms | UseChoices;

/** The tables whose rows are binary records, each with the fields of a row in stored order. */
export const recordLayouts = {
  /** One action of an avatar. */
  ActionDesConfig: {
    id: int,
    key: text,
    index: short,
    res: text,
    viewName: text,
    actionKey: text,
    stateEvents: json(),
    toStateEvents: json(),
    triggerToInfos: json(),
    triggerInfos: json(),
    autoNext: short,
    nextActionid: int,
    nextActionKey: text,
    rounds: short,
    triggerEffects: json(),
    toHitRangs: json(),
    hitRangs: json(),
    ignoreTriggers: json(),
    unAotuSteady: short,
    isLock: short,
    playPriority: short,
    actionPriority: short,
    isToOffset: short,
    isOffset: short,
    isEffectAction: short,
    hitOver: short,
    isFollowAction: short,
    isMove: short,
    scale: float,
    timeScale: float,
    isTimeScaleAtt: short,
    diffX: int,
    diffY: int,
    upKey: text,
    isCircle: short,
    isBehind: short,
    emitter: int,
    nameX: int,
    nameY: int,
    isGod: short,
    godNum: short,
    godIsEqu: short,
    dirToLeft: short,
    followType: short,
    soundEft: json(),
    followEfts: json(),
  },

  MonstersConfig: {
    id: int,
    name: text,
    type: short,
    level: int,
    atttype: short,
    HPquantity: short,
    skill: json<number[]>(),
    ms: int,
    ptime: int,
    head: text,
    actionid: int,
    actionkey: text,
    hinder: text,
    hp: long,
    gt: short,
    gl: short,
    scale: short,
    state: short,
  },

  /** Attributes that strengthening gives one piece of equipment at one level. */
  EnhanceAttrConfig: { index: int, posId: int, level: int, attr: attrs },

  /** Attributes that refining gives one piece of equipment at one level. */
  RefineAttrConfig: { index: int, posId: short, level: int, attr: attrs },

  ItemConfig: {
    id: int,
    type: short,
    subType: short,
    job: short,
    quality: short,
    star: short,
    RedDot: short,
    icon: text,
    level: int,
    name: text,
    desc: text,
    useType: short,
    useArg: json<ItemUseArg>(),
    chatid: int,
    needyuanbao: int,
    invalidtime: int,
    pid: int,
    itemeff: short,
    param: text,
    relationsys: short,
    relationid: int,
    relationcount: reward,
    view: json<RewardEntry[]>(),
    synthesis: short,
    stuntid: int,
    openwindow: int,
    particleeff: text,
  },

  /** Income and drops of one player level. */
  ChapterRewardConfig: {
    level: int,
    expEff: int,
    goldEff: int,
    expEff1: int,
    dropID: int,
    times: int,
    qingBao: int,
  },
};

export type RecordTable = keyof typeof recordLayouts;

/** How many keys deep the rows of a table lie: avatars have several actions each. */
export const depthOf = (table: RecordTable): number => (table === 'ActionDesConfig' ? 2 : 1);
