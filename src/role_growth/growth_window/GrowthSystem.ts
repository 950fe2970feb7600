import type { MessageDef } from '../../core/events/MessageDef';
import type { TagType } from '../../redpoint/constants/TagType';
import type { SkinType } from '../../shared/growth/SkinType';
import type { PageName, WindowName } from '../../ui/framework/windows';
import type { DANTYPE } from '../constants/DANTYPE';
import type { UpLvDanType } from '../constants/UpLvDanType';

/**
 * What the shared windows need to know of a growth system; each has one such record, listed in `growthSystems.ts`.
 * Stages, skills and equipment come from `growthLevelsOf`, looks from `skinSystems`.
 */
export interface GrowthSystem {
  /** Its name in texts for players. */
  name: string;
  type: UpLvDanType;
  elixirs: DANTYPE;
  skin: Exclude<SkinType, SkinType.roleCloth>;
  /** The day of the server on which its pills and offers are shown to everybody. */
  day: number;
  /** The window of its skills, and the page of its skins. */
  skillWindow: WindowName;
  skinPage: PageName;
  tags: { elixirs: TagType; skins: TagType; pills: TagType };
  /** Tells that a stage was reached. */
  rose: MessageDef;
  power(): number;
  /** Whether the next step can be paid. */
  canStep(): boolean;
  /** Whether to buy missing material without asking again. */
  buysUnasked(): boolean;
  buyUnasked(): void;

  // Requests

  /** With 2 the server buys what is missing. */
  step(autoBuy: 0 | 2): void;
  /** Skills count from 1. */
  raiseSkill(skill: number): void;
  wearPiece(handle: number): void;
  useElixirs(count: number): void;
  usePill(pill: number): void;
}
