import { compactField, type SkillRow } from '../../config/compact';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { HashObject } from '../../engine/base/identity';
import { FightActionManager } from '../actions/FightActionManager';
import { FightSkillType } from '../constants/battle';
import { findSoul } from './souls';

export type SkillConfig = Readonly<Pick<SkillRow, 'actionid' | 'actionkey' | 'cd' | 'style' | 'icon' | 'useRate'>> & {
  readonly isnorattack: number;
};

/** What battles need of a skill's row; nothing for an unknown skill. */
export function findSkillConfig(id: number): SkillConfig | undefined {
  const { SkillsConfig, SkillsConfig_keys } = GG.Config;
  if (!SkillsConfig[id]) return undefined;
  const read = <Name extends keyof SkillRow>(name: Name) => compactField(SkillsConfig, SkillsConfig_keys, id, name);
  return {
    actionid: read('actionid') ?? 0,
    actionkey: read('actionkey') ?? '',
    cd: read('cd') ?? 0,
    style: read('style') ?? FightSkillType.None,
    isnorattack: read('isnorattack') ?? 0,
    icon: read('icon') ?? '',
    useRate: read('useRate') || 1,
  };
}

/** A skill of one fighter, and when it can be used again. Times are server milliseconds. */
export class ThingSkillInfo extends HashObject {
  /** Last use; 0 for never. */
  cd = 0;
  unLock = true;
  /** How long it takes to be ready again. */
  cdTime: number;

  constructor(
    readonly id: number,
    readonly config: SkillConfig,
  ) {
    super();
    this.cdTime = config.cd;
    if (FightActionManager.instance.getPlayerFightInfo(config.actionid)?.hasAction(config.actionkey)) return;
    const action = ` actionID:${config.actionid} actionKey:"${config.actionkey}"`;
    Output.print(OutputType.Error, `SkillID:${id}${action} not find it !!!`);
  }

  /** The avatar that has its action. */
  get actionID(): number {
    return this.config.actionid;
  }

  get actionKey(): string {
    return this.config.actionkey;
  }

  /** Whether it still cools. */
  checkIsCoolCD(now: number): boolean {
    return this.cd + this.cdTime > now;
  }

  get isCoolCD(): boolean {
    return this.checkIsCoolCD(serverClock.milliseconds);
  }

  hasCD(): boolean {
    return this.cdTime > 0;
  }

  getCoolTime(): number {
    const now = serverClock.milliseconds;
    return this.cd > now ? this.cd - now : Math.max(0, this.cd + this.cdTime - now);
  }

  /** The part of the cooldown that is left. */
  getRadio(): number {
    return Math.min(1, this.getCoolTime() / this.cdTime);
  }

  get isNorAttack(): boolean {
    return this.config.isnorattack === 1;
  }

  get isNorSkill(): boolean {
    return this.config.style === FightSkillType.Nor;
  }

  get isBigSkill(): boolean {
    return this.config.style === FightSkillType.Big;
  }

  get isJointSkill(): boolean {
    return this.config.style === FightSkillType.Joint;
  }

  get isSprint(): boolean {
    return this.config.style === FightSkillType.Sprint;
  }

  get isDunshu(): boolean {
    return this.config.style === FightSkillType.DUNSHU_SKILL;
  }

  get isHolySword(): boolean {
    return this.config.style === FightSkillType.HOLYSWORD_SKILL;
  }

  get isBaGuaSkill(): boolean {
    return this.config.style === FightSkillType.BAGUA_SKILL;
  }

  get isChopSkill(): boolean {
    return this.config.style === FightSkillType.CHOP_SKILL;
  }

  /** Whether a soul gives it, whatever its style. */
  get isSoulEvo(): boolean {
    return findSoul(this.id) !== undefined;
  }

  getIcon(): string {
    return this.config.icon;
  }
}
