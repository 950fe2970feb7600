import { HashObject } from '../../engine/base/identity';
import { Rectangle } from '../../engine/display/geometry';
import { FightActionManager } from '../actions/FightActionManager';
import { addNew } from '../actions/resourceNames';
import { ActionKey, type FightActionState } from '../constants/actions';
import { type AttributeType, ThingAvatarType, ThingCamp, ThingType } from '../constants/things';
import { ThingBuffInfo } from '../effects/ThingBuffInfo';
import type { ThingSkillHandler } from '../skills/ThingSkillHandler';
import { AvatarInfo } from './AvatarInfo';
import type { Hinder } from './MonsterCF';
import type { ThingParam, ThingSource } from './records';
import { listResources } from './resources';

export const NOBODY = -1;
/** The default for things that never walk. */
const noSpeed = 300;
const swapped: Partial<Record<ThingCamp, ThingCamp>> = {
  [ThingCamp.Blue]: ThingCamp.Red,
  [ThingCamp.Red]: ThingCamp.Blue,
};

/** What is known of one thing on a map, and of what it can do. */
export class ThingRecord extends HashObject {
  /** The handle of the fighter at the root of a chain of owners, or its own. */
  rootHandler = 0;
  playerID = 0;
  /** Whether it belongs to this client's player. */
  isSelf = false;
  type = ThingType.None;
  realCamp = ThingCamp.Neutral;
  initX = 0;
  initY = 0;
  scaleX = 1;
  scaleY = 1;
  readonly avatar = AvatarInfo.create();
  /** The action that it begins with. */
  avatarKey: string = ActionKey.Steady;
  atrtp = ThingAvatarType.Dragonbones;
  param: ThingParam | undefined;
  source: ThingSource | undefined;
  skill: ThingSkillHandler | undefined;
  readonly buff = new ThingBuffInfo(() => this.avatarId);
  /** Pixels a millisecond. */
  moveSpeed = noSpeed;
  upSpeed = 0;
  /** How it always takes hits. */
  keepState: FightActionState | undefined;
  /** It blocks cells, counted from its own. */
  isHinder = false;
  readonly hinderRect = new Rectangle();
  isLeave = false;
  showName = false;
  showHP = false;
  parentHandler = NOBODY;
  isFollowParent = false;
  /** Stays when the parent begins its next action. */
  isFollowParentVitro = false;
  /** Goes when its action is over. */
  isAutoDel = false;
  /** The skill that an effect belongs to. */
  followSkillID = -1;
  /** 1 drops in from above. */
  effectEnterType = 0;
  /** 1 stands in the middle of what is seen of the map. */
  adaptVal = 0;
  private _handler = 0;
  private _avatarId: string | undefined;
  /** Resources of the buffs that it gave to others: all that were seen, and those that are kept loaded for it. */
  private readonly _seenBuffRes = new Set<string>();
  private readonly _buffRes = new Set<string>();

  get handler(): number {
    return this._handler;
  }

  setHandler(handler: number): void {
    this._handler = this.buff.handler = handler;
  }

  setRootHandler(handler: number): void {
    this.rootHandler = handler;
  }

  /** Its side for the moment: confusion makes enemies of friends. */
  get camp(): ThingCamp {
    return (this.buff.isConfusion && swapped[this.realCamp]) || this.realCamp;
  }

  get avatarId(): string | undefined {
    return this.avatar.getAvatar(this._avatarId);
  }

  setAvatar(id: string, key: string = ActionKey.Steady): void {
    this._avatarId = id;
    this.avatarKey = key;
  }

  getAttr(type: AttributeType): number {
    return this.source?.attrs?.[type] ?? 0;
  }

  /** The buff that this thing stands for. */
  get buffId(): number | undefined {
    return this.type === ThingType.Buff ? this.source?.buffId : undefined;
  }

  setHinder(hinder: Hinder | undefined): void {
    if (!hinder) return;
    this.isHinder = true;
    this.hinderRect.set(hinder.x, hinder.y, hinder.w, hinder.h);
  }

  /** Pixels a second. */
  updateMoveSpeed(speed: number): void {
    this.moveSpeed = speed / 1000;
    this.upSpeed = this.getMoveUpSpeed(this.moveSpeed);
  }

  getMoveUpSpeed(speed: number): number {
    return speed;
  }

  getHorizonSpeed(milliseconds: number): number {
    return milliseconds * this.moveSpeed;
  }

  getUpSpeed(milliseconds: number): number {
    return milliseconds * this.upSpeed;
  }

  get isImmobilized(): boolean {
    return this.moveSpeed === 0;
  }

  isPlayer(): boolean {
    return [ThingType.Player, ThingType.PlayerCity, ThingType.PlayerActivity].includes(this.type);
  }

  updateGodEffect(weapon: number): void {
    this.avatar.updateWeapon(weapon);
  }

  /** Adds the skeletal animations that it needs, but for those that were seen already. */
  getResList(list: string[] = [], seen = new Set<string>()): string[] {
    if (this.atrtp !== ThingAvatarType.Dragonbones) return list;
    const actionSet = FightActionManager.instance.getPlayerFightInfo(this.avatarId);
    if (!actionSet) return list;
    listResources(this, actionSet, list, seen);
    addNew(this._buffRes, list, seen);
    return list;
  }

  /** Answers true the first time that a buff of this thing needs the resource. */
  checkBuffRes(name: string): boolean {
    if (this._seenBuffRes.has(name)) return false;
    this._seenBuffRes.add(name);
    return true;
  }

  /** From now on the resource is held for as long as this thing is there. Answers false when it was already. */
  addBuffRes(name: string): boolean {
    if (this._buffRes.has(name)) return false;
    this._buffRes.add(name);
    return true;
  }

  clean(): void {
    this.source = this.param = this.keepState = undefined;
    this.skill?.clean();
    this.skill = undefined;
    this._seenBuffRes.clear();
    this._buffRes.clear();
  }
}
