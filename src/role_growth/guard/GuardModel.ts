/*
 * Keeps what the server tells of the player's guards, answers questions about it for windows and
 * red dots, and sends the player's requests. Stage, progress, skills, equipment and elixirs live
 * in levels, the owned guards and their stars in skins, and most methods pass straight through to
 * one of the two. State changes when a reply or push arrives, not when a request is sent. Handlers
 * store the new values first and then dispatch messages, so listeners find the model up to date.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { ItemCostType, ItemType } from '../../items/constants/itemKinds';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { guardClip } from '../../scene/animation/adornments';
import { GrowthLevels } from '../../shared/growth/GrowthLevels';
import { GrowthSkins } from '../../shared/growth/GrowthSkins';
import { gainsFromGrowth, powerOfGrowth } from '../../shared/growth/growthSums';
import { DANTYPE } from '../constants/DANTYPE';

/** Titles of this kind make the guards stronger. */
const titleKind = 47;

/** The player's guards. */
export class GuardModel extends BaseSystem {
  /** The guard at the player's side; 0 for none. */
  curGuardId = 0;
  /** What the server calls open; whenever it is told, the player's looks are made anew. */
  isOpen = 0;
  /** Whether to buy missing material without asking again. */
  isNotTips = false;
  /**
   * The tables are passed as a function, so GG.Config is read when GrowthSkins calls it and is not
   * captured here.
   */
  readonly skins = this.perSignIn(
    new GrowthSkins(() => ({
      rows: GG.Config.GuardSkinConfig,
      stars: GG.Config.GuardSkinLevelConfig,
    })),
  );
  /**
   * Holds the five values that _takeAll fills together; later replies and pill pushes replace some
   * of them.
   */
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.GuardAttrsConfig,
    skills: GG.Config.GuardSkillConfig,
    base: GG.Config.GuardBaseConfig,
    pieces: ItemType.GUARD_EQUIP,
    needsOpenSkills: true,
  }));

  get guardSkinList(): readonly number[] {
    return this.skins.listed;
  }

  CheckIsActGuard(guard: number): boolean {
    return this.skins.isOwned(guard);
  }

  GetGuardSkinStarLv(guard: number): number {
    return this.skins.starOf(guard);
  }

  CheckSkinStarIsMax(guard: number): boolean {
    return this.skins.isAtTop(guard);
  }

  GetGuardBaseAttr(guard: number, star?: number): Attribute[] {
    return this.skins.attributesOf(guard, star);
  }

  /** What a guard adds, as rich text. */
  GetRideSkinAddiText(guard: number, factor?: number): string {
    return this.skins.bonusText(guard, factor);
  }

  GetSingleGuardSkinPower(guard: number): number {
    return this.skins.powerOf(guard);
  }

  GetGuardSkinPower(): number {
    return this.skins.totalPower();
  }

  GetSkinActCount(): number {
    return this.skins.ownedCount;
  }

  /**
   * Only guards of module 1 in the table can light up as ready to activate, even if the skins
   * would allow another.
   */
  CheckSkinCanAct(guard: number): boolean {
    return GG.Config.GuardSkinConfig?.[guard]?.module === 1 && this.skins.canActivate(guard);
  }

  /**
   * Covers both reasons for a dot on a guard's icon: it can be activated, or its star can rise.
   */
  CheckSkinIconRp(guard: number): boolean {
    return this.CheckSkinCanAct(guard) || this.skins.canRise(guard);
  }

  /** The stage. */
  GetGuardLv(): number {
    return this.levels.stage;
  }

  // What the player can do for the guards now

  CheckUpLvRp(): boolean {
    // Looks at the first entry of the stage's cost and no further.
    return Checker.Data(this.levels.cost?.[0], false);
  }

  CheckAnySkillRp(): boolean {
    return this.levels.canRaiseAnySkill();
  }

  CheckAnyEquipRp(): boolean {
    return this.levels.hasBetterPiece();
  }

  CheckAttrDanRp(): boolean {
    return this.levels.canUseElixir();
  }

  CheckAnySkinRp(): boolean {
    return this.skins.isAnyWaiting();
  }

  /**
   * The title kind is passed for the power only; GetAdditionAttr gives the attributes without it.
   */
  GetGuardPower(): number {
    return powerOfGrowth(this.levels, this.skins, titleKind);
  }

  /** What the guards give to the generals. */
  GetAdditionAttr(): Attribute[] {
    return gainsFromGrowth(this.levels, this.skins);
  }

  /** The guard's clip. */
  GetGuardEffect(guard: number): string | undefined {
    return guardClip(guard);
  }

  // Requests. A refused one is answered with an empty reply

  /** With 2 the server buys what is missing. */
  SendGuardUpLv(autoBuy = 0): void {
    this.Rpc(C2sProtocol.cs_guardianship_upStep, { autoBuy }, this._takeStep);
  }

  /** Slots count from 0. */
  SendGuardUpSkill(slot: number): void {
    // The server counts skills from 1, so slot 0 is sent as 1.
    this.Rpc(C2sProtocol.cs_guardianship_upSkillLevel, { skillIndex: slot + 1 }, ({ skillList }) => {
      if (!skillList) return;
      this.levels.skills = skillList;
      GG.MessageCenter.dispatch(MessageDef.GUARD_SKILLUP);
    });
  }

  SendWearGuardEquip(itemHandle: number): void {
    this.Rpc(C2sProtocol.cs_guardianship_changeEquip, { itemHandle }, ({ equipList }) => {
      if (!equipList) return;
      this.levels.pieces = equipList;
      GG.MessageCenter.dispatch(MessageDef.GUARD_EQUIPCHANGE);
    });
  }

  /**
   * This request and the next two take no reply here. Their results come as pushes, handled by
   * _takeSkin and _takeWorn.
   */
  SendActiveGuard(gsId: number): void {
    this.Rpc(C2sProtocol.cs_guardianship_activeGship, { gsId });
  }

  SendWearGuard(gsId: number): void {
    this.Rpc(C2sProtocol.cs_guardianship_adornGship, { gsId });
  }

  SendGuardSkinUpStar(skinId: number): void {
    this.Rpc(C2sProtocol.cs_guardianship_skin_upstar, { skinId });
  }

  SendUseAttrDan(useNum: number): void {
    this.Rpc(C2sProtocol.cs_guardianship_UseDrug, { useNum }, ({ drugNum }) => {
      // Compared with undefined, since a count of 0 is a valid answer that a plain truth test
      // would drop.
      if (drugNum === undefined) return;
      this.levels.elixirs = drugNum;
      // Elixir windows of other systems share this message, so the type tells them whose count it
      // is.
      GG.MessageCenter.dispatch(MessageDef.UPDATE_DANNUM, drugNum, DANTYPE.Guard);
    });
  }

  /**
   * The outcome arrives as a push and is handled by _takePill.
   */
  SendUseUpDan(danId: number): void {
    this.Rpc(C2sProtocol.cs_guardianship_useZhishengDan, { danId });
  }

  protected override Init(): void {
    GG.UserBag.AddListenerItem(ItemCostType.GUARD_UPLVITEM, MessageDef.GUARD_UPLVITEM);
    // The windows of all elixirs wait for the second one.
    GG.UserBag.AddListenerItem(ItemCostType.GUARD_ATTRDAN, MessageDef.GUARD_ATTRDAN);
    GG.UserBag.AddListenerItem(ItemCostType.GUARD_ATTRDAN, MessageDef.RIDE_DANUSE);
    // Only pushes are registered here; replies are handled where the request is sent.
    this.regNetMsg(S2cProtocol.sc_guardianship_init, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_guardianship_skin_update, this._takeSkin);
    this.regNetMsg(S2cProtocol.sc_guardianship_skin_adorn, this._takeWorn);
    this.regNetMsg(S2cProtocol.sc_guardianship_useZhishengDan, this._takePill);
  }

  /** Comes again with each connection. */
  private _takeAll(push: Sproto['sc_guardianship_init_request']): void {
    // A push without adornId means that no guard is worn, so curGuardId falls back to 0.
    const { isOpen = 0, adornId = 0, skinData, steps, stepnum, skillList, equipList, drugNum } = push;
    this.levels.take({ stage: steps, progress: stepnum, skills: skillList, pieces: equipList, elixirs: drugNum });
    this.isOpen = isOpen;
    this.curGuardId = adornId;
    this.skins.take(skinData);
    // Comes after curGuardId is set, because the looks depend on the guard that is worn.
    if (isOpen > 0) GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
    GG.MessageCenter.dispatch(MessageDef.GUARD_INFO);
  }

  private _takeStep({ steps, stepnum = 0, skillList = [] }: Sproto['cs_guardianship_upStep_response']): void {
    // A refused step has no stage and must leave everything as it was.
    if (steps === undefined) return;
    // Must be read before the assignment below, or a rise could no longer be told from mere
    // progress. Going from stage 1 to 1 dispatches GUARD_UPLEVEL alone; going from 1 to 2
    // dispatches GUARD_UPONELEVEL first.
    const before = this.levels.stage;
    Object.assign(this.levels, { stage: steps, progress: stepnum, skills: skillList });
    if (steps > before) GG.MessageCenter.dispatch(MessageDef.GUARD_UPONELEVEL);
    GG.MessageCenter.dispatch(MessageDef.GUARD_UPLEVEL);
    // At the last stage, windows that wait for the next one are told to stop.
    if (this.levels.isAtTop) GG.MessageCenter.dispatch(MessageDef.GUARD_UPONELEVEL);
  }

  /**
   * Unlike _takeStep, this does not compare stages: each push counts as a rise. Fields that are
   * left out become 0 or an empty list.
   */
  private _takePill({
    level = 0,
    levelupnum = 0,
    skillList = [],
  }: Sproto['sc_guardianship_useZhishengDan_request']): void {
    Object.assign(this.levels, { stage: level, progress: levelupnum, skills: skillList });
    GG.MessageCenter.dispatch(MessageDef.GUARD_UPLEVEL);
    GG.MessageCenter.dispatch(MessageDef.GUARD_UPONELEVEL);
    GG.MessageCenter.dispatch(MessageDef.UPLVDAN_USE);
  }

  private _takeSkin({ skin }: Sproto['sc_guardianship_skin_update_request']): void {
    if (!skin) return;
    this.skins.setStar(skin);
    // A guard that was not owned before is announced as activated; the star message follows for
    // new and known guards alike.
    if (this.skins.add(skin.skinId ?? 0)) GG.MessageCenter.dispatch(MessageDef.GUARD_ACTIVE);
    GG.MessageCenter.dispatch(MessageDef.GUARD_SKINUPSTAR);
  }

  private _takeWorn({ adornId = 0 }: Sproto['sc_guardianship_skin_adorn_request']): void {
    // Neither 0 nor the guard already worn changes anything, so this push cannot take a guard off;
    // only _takeAll can set 0.
    if (!adornId || adornId === this.curGuardId) return;
    this.curGuardId = adornId;
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
    GG.MessageCenter.dispatch(MessageDef.GUARD_CHANGE);
  }
}
