import type { Attribute } from '../../../core/attr/AttributeData';
import type { Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { sumOf } from '../../../shared/growth/growthRules';
import type { SwordRow } from '../../tables';
import type { DunshuInfo } from '../DunshuInfo';

/** The ways in which a sword rises, as the page numbers them. */
export enum SwordTrack {
  Level = 1,
  Grade = 2,
  Inject = 3,
}

interface TrackView {
  /** What stands over its attributes, on its button, and on the stamp after the last step. */
  title: string;
  action(sword: DunshuInfo): string;
  full: string;
  /** Which level is on its way, and how far it is; infusing has no steps. */
  level(sword: DunshuInfo): number;
  bar?(sword: DunshuInfo): { value: number; maximum: number };
  hasNext(sword: DunshuInfo): boolean;
  /** Nothing costs nothing. */
  cost(sword: DunshuInfo): readonly Cost[] | undefined;
  now(sword: DunshuInfo): readonly Attribute[];
  next(sword: DunshuInfo): readonly Attribute[];
  canRise(sword: DunshuInfo): boolean;
  rise(id: number): void;
}

const barOf = ({ proexp = 99, exp = 1 }: SwordRow = {}, steps: number) => ({ value: steps * exp, maximum: proexp });

/** Levels and grades count together: either shows what the player has of both. */
export const swordTracks: Readonly<Record<SwordTrack, TrackView>> = {
  [SwordTrack.Level]: {
    title: '基础属性',
    action: () => '自动升级',
    full: 'ui_wj_ymji',
    level: ({ level }) => level,
    bar: ({ levelRow, exp }) => barOf(levelRow, exp),
    hasNext: (sword) => sword.hasNextLevel(),
    cost: ({ levelRow }) => levelRow?.cost,
    now: (sword) => sumOf(sword.GetLevelAttr(), sword.GetGradeAttr()),
    next: (sword) => sumOf(sword.GetLevelAttr(true), sword.GetGradeAttr()),
    canRise: (sword) => sword.CanLevelUp(),
    rise: (id) => GG.DunshuModel.SendLevelUp(id),
  },
  [SwordTrack.Grade]: {
    title: '进阶属性',
    action: () => '自动进阶',
    full: 'ui_wj_ymjie',
    level: ({ grade }) => grade,
    bar: ({ gradeRow, gradeExp }) => barOf(gradeRow, gradeExp),
    hasNext: (sword) => sword.hasNextGrade(),
    cost: ({ gradeRow }) => gradeRow?.cost,
    now: (sword) => sumOf(sword.GetGradeAttr(), sword.GetLevelAttr()),
    next: (sword) => sumOf(sword.GetGradeAttr(true), sword.GetLevelAttr()),
    canRise: (sword) => sword.CanGradeUp(),
    rise: (id) => GG.DunshuModel.SendGradeUp(id),
  },
  [SwordTrack.Inject]: {
    title: '注灵属性',
    action: (sword) => (sword.IsSpriteBreach() ? '突破' : '注灵'),
    full: 'ui_wj_ymchong',
    level: ({ sprite }) => sprite,
    hasNext: (sword) => sword.hasNextSprite(),
    cost: (sword) => (sword.IsSpriteBreach() ? [] : sword.spriteRow?.cost),
    now: (sword) => sword.GetSpriteAttr(),
    next: (sword) => sword.GetSpriteAttr(true),
    canRise: (sword) => sword.CanSpriteUp(),
    rise: (id) => GG.DunshuModel.SendSpriteUp(id),
  },
};
