/*
 * Keeps the halo state of the player on the client and turns server messages into that state and
 * into events for the windows. `levels` holds stage, skills, pieces and elixirs, `skins` holds the
 * owned halos with their stars, and the worn id stands apart in `_worn`; the read methods mostly
 * pass questions on to these. Requests leave local state alone until the server answers. The
 * handlers registered in the constructor then store what came and dispatch events, and the one for
 * the full state compares old with new before it overwrites anything.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { haloClips } from '../../scene/animation/adornments';
import { GrowthLevels } from '../../shared/growth/GrowthLevels';
import { GrowthSkins } from '../../shared/growth/GrowthSkins';
import { firstChance } from '../../shared/growth/growthRules';
import { gainsFromGrowth, powerOfGrowth } from '../../shared/growth/growthSums';
import { DANTYPE } from '../constants/DANTYPE';

/** Titles of this kind make the halos stronger. */
const titleKind = 48;

/** The player's halo. */
export class guanghuanModel extends BaseSystem {
  /** Whether to buy missing material without asking again. */
  isNotTips = false;
  /**
   * The id as the server last told it, kept even while halos are locked. Read it through
   * `currentRingId`, which applies the lock.
   */
  private _worn = 0;
  /**
   * The tables are handed over as a function, so `GG.Config` is read when that function runs and
   * not while the model is being built.
   */
  readonly skins = this.perSignIn(
    new GrowthSkins(() => ({
      rows: GG.Config.HaloSkinConfig,
      stars: GG.Config.HaloSkinLevelConfig,
      countsListed: true,
    })),
  );
  /**
   * With `firstChance`, a piece with `riderandom` 2 and chance entries of 10 and 5 gives 20 of the
   * first entry and nothing of the second. Without a base row the skill limit is 0.
   */
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.HaloAttrsConfig,
    skills: GG.Config.HaloSkillConfig,
    base: GG.Config.HaloBaseConfig,
    pieces: ItemType.GH_EQUIP,
    needsOpenSkills: true,
    lastSkillLevel: GG.Config.HaloBaseConfig?.maxskill ?? 0,
    wantsPower: true,
    chanceOf: firstChance,
  }));

  /**
   * The handlers use `this` but are passed unbound, so they rely on `regNetMsg` to call them on
   * this model.
   */
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_lightRing_info, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_lightRing_skin_update, this._takeSkin);
    this.regNetMsg(S2cProtocol.sc_lightRing_adornskin, this._takeWorn);
    this.regNetMsg(S2cProtocol.sc_lightRing_useZhishengDan, this._takePill);
  }

  /** The halo that the player wears; 0 for none, and as long as halos are locked. */
  get currentRingId(): number {
    // The stored id is hidden here, not cleared, so the halo appears as soon as the check passes,
    // without another push.
    return Deblocking.Check(DeblockingType.TYPE_1035, true) ? this._worn : 0;
  }

  get haloSkinList(): readonly number[] {
    return this.skins.listed;
  }

  CheckGHSkinIsAct(halo: number): boolean {
    return this.skins.isOwned(halo);
  }

  GetHaloSkinStarLv(halo: number): number {
    return this.skins.starOf(halo);
  }

  CheckSkinStarIsMax(halo: number): boolean {
    return this.skins.isAtTop(halo);
  }

  getSkinAttr(halo: number, star?: number): Attribute[] {
    return this.skins.attributesOf(halo, star);
  }

  /** What a halo adds, as rich text. */
  GetRideSkinAddiText(halo: number, factor?: number): string {
    return this.skins.bonusText(halo, factor);
  }

  getGhSingleSkinsPower(halo: number): number {
    return this.skins.powerOf(halo);
  }

  getGhSkinsPower(): number {
    return this.skins.totalPower();
  }

  getActiveSkinCount(): number {
    return this.skins.ownedCount;
  }

  CheckGHSkinCanAct(halo: number): boolean {
    return this.skins.canActivate(halo);
  }

  ghSkinRed(halo: number): boolean {
    return this.skins.isWaiting(halo);
  }

  /** The stage. */
  getGHSteps(): number {
    return this.levels.stage;
  }

  // What the player can do for the halos now. Slots count from 1

  ghStepRed(): boolean {
    // Only the first cost entry is checked. Without a base row the limit is Infinity, and the cost
    // alone decides.
    const { stage, cost } = this.levels;
    return stage < (GG.Config.HaloBaseConfig?.maxlevel ?? Infinity) && Checker.Data(cost?.[0], false);
  }

  ghSkillRed(slot: number): boolean {
    // `levels` counts from 0, so slot 1 asks about index 0. `upSkillLevel` below sends its number
    // unchanged.
    return this.levels.canRaiseSkill(slot - 1);
  }

  ghEquipRed(slot: number): boolean {
    return this.levels.betterPiece(slot - 1) !== undefined;
  }

  ghAttrDanRp(): boolean {
    return this.levels.canUseElixir();
  }

  ghAllSkinRed(): boolean {
    return this.skins.isAnyWaiting();
  }

  getGhPower(): number {
    // The title kind goes in here but not into `GetAdditionAttr`, so the two results do not rest
    // on the same inputs.
    return powerOfGrowth(this.levels, this.skins, titleKind);
  }

  /** What the halos give to the generals. */
  GetAdditionAttr(): Attribute[] {
    return gainsFromGrowth(this.levels, this.skins);
  }

  /** The clips of a halo. */
  getGhSkinName(halo: number): { upSkin: string; downSkin: string } | undefined {
    return haloClips(halo);
  }

  // Requests. Only that for elixirs has a reply; all others are answered by pushes

  /** With 2 the server buys what is missing. */
  upSteps(autoBuy: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_upSteps, { autoBuy });
  }

  /** Skills count from 1. */
  upSkillLevel(skillIdx: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_upSkillLevel, { skillIdx });
  }

  changeEquip(itemHandle: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_changeEquip, { itemHandle });
  }

  activeRing(ringId: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_activeRing, { ringId });
  }

  adornRing(ringId: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_adornRing, { ringId });
  }

  SendHaloSkinUpStar(ringId: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_skin_upstar, { ringId });
  }

  UseHaloAttrDan(useNum: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_UseDrug, { useNum }, ({ drugNum }) => {
      // A reply without a count changes nothing and tells nobody. Otherwise the number replaces
      // the stored count; it is not added to it.
      if (drugNum === undefined) return;
      this.levels.elixirs = drugNum;
      GG.MessageCenter.dispatch(MessageDef.UPDATE_DANNUM, drugNum, DANTYPE.Halo);
    });
  }

  SendUseUpDan(danId: number): void {
    this.Rpc(C2sProtocol.cs_lightRing_useZhishengDan, { danId });
  }

  /** Comes with each connection, and after whatever the player has done for his halos. */
  private _takeAll(push: Sproto['sc_lightRing_info_request']): void {
    const { levels, skins } = this;
    const { adornId = 0, ringList = [], skinData, isOpen = 0, steps = 0, stepsNum, skillList, equipList } = push;
    // Taken before `take` overwrites them below. A 0 means that nothing was known yet, so the
    // first state announces no gain: stage 0 to 5 is silent, while 5 to 6 dispatches
    // UPDATE_STEP_GH. Owned halos work alike: from none to one is silent, from one to two is news.
    const [stage, rings] = [levels.stage, skins.owned.length];
    if (stage && steps > stage) GG.MessageCenter.dispatch(MessageDef.UPDATE_STEP_GH);
    if (rings && ringList.length > rings) GG.MessageCenter.dispatch(MessageDef.ACTIVE_RING_GH);
    // A missing or zero count keeps the known one: after 2 elixirs, a push without `drugNum`
    // leaves 2.
    const elixirs = push.drugNum || levels.elixirs;
    // The push counts as a whole state, not as a change, so progress falls to 0 when `stepsNum` is
    // left out.
    levels.take({ stage: steps, progress: stepsNum, skills: skillList, pieces: equipList, elixirs });
    this._worn = adornId;
    // A star of 0 in `skinData` does not lower a known one: halo 1 at star 2 stays at 2.
    skins.take(skinData, ringList);
    // Comes after `_worn` is set, so that whoever redraws the player reads the new halo.
    if (isOpen > 0) GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_DATA_GH);
  }

  private _takePill({
    level = 0,
    levelupnum = 0,
    skillList = [],
  }: Sproto['sc_lightRing_useZhishengDan_request']): void {
    // Writes just these three fields, because the push says nothing of pieces or elixirs, which
    // must keep their values. A missing number counts as 0 and a missing list as empty.
    Object.assign(this.levels, { stage: level, progress: levelupnum, skills: skillList });
    // Sent without comparing stages, unlike in `_takeAll`.
    GG.MessageCenter.dispatch(MessageDef.UPDATE_STEP_GH);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_DATA_GH);
    GG.MessageCenter.dispatch(MessageDef.UPLVDAN_USE);
  }

  private _takeSkin({ skin }: Sproto['sc_lightRing_skin_update_request']): void {
    if (!skin) return;
    // The star is stored before any event goes out, so listeners already find it. ACTIVE_RING_GH
    // is sent only if `add` answers true; UPDATE_SKINSTAR_GH follows either way.
    this.skins.setStar(skin);
    if (this.skins.add(skin.skinId ?? 0)) GG.MessageCenter.dispatch(MessageDef.ACTIVE_RING_GH);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_SKINSTAR_GH);
  }

  /** 0 takes the halo off. */
  private _takeWorn({ adornId = 0 }: Sproto['sc_lightRing_adornskin_request']): void {
    // A repeated id is no news. With halo 2 worn, another 2 is silent, while a push without an id
    // counts as 0 and sends both events.
    if (adornId === this._worn) return;
    this._worn = adornId;
    GG.MessageCenter.dispatch(MessageDef.UPDATE_WEAR_GH);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }
}
