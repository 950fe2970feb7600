/*
 * Holds the client's side of a mount or formation: requests go out through the Send methods, and
 * pushes from the server bring the new state. Handlers store what came in levels, skins and the
 * two fields for looks, then dispatch messages, so listeners that read the model find the values
 * already in place. A subclass supplies the levels, the skins, the elixir type and the messages to
 * dispatch. The getters and checks pass questions on to levels and skins.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import type { PlainEvent } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { GrowthLevels } from '../../shared/growth/GrowthLevels';
import type { GrowthSkins } from '../../shared/growth/GrowthSkins';
import { beginningOf, lookOf } from '../../shared/growth/growthRules';
import { gainsFromGrowth, powerOfGrowth } from '../../shared/growth/growthSums';
import type { DANTYPE } from '../constants/DANTYPE';
import type { GrowthBaseRow } from '../tables';

/**
 * A subclass fills in its own messages here, so that the shared handlers reach the listeners of
 * its family. They are dispatched without arguments; listeners read the new state from the model.
 */
interface Events {
  init: PlainEvent;
  /** A stage was reached. */
  rose: PlainEvent;
  /** A step was taken. */
  stepped: PlainEvent;
  skill: PlainEvent;
  piece: PlainEvent;
  activated: PlainEvent;
  worn: PlainEvent;
  star: PlainEvent;
  /** Anything that makes the player stronger. */
  changed: PlainEvent;
}

/** What mounts and formations have in common: their messages have the same fields. */
export abstract class SteedModel extends BaseSystem {
  /** What the player shows; 0 for nothing. */
  ridingId = 0;
  /** What the server calls open; whenever it is told, the player's looks are made anew. */
  isOpen = 0;
  /** Whether to buy missing material without asking again. */
  isNotTips = false;
  abstract readonly skins: GrowthSkins;
  abstract readonly levels: GrowthLevels;
  protected abstract readonly events: Events;
  protected abstract readonly elixirType: DANTYPE;
  /** Titles of this kind raise the power. */
  protected readonly titleKind: number | undefined;

  /**
   * The family completes the message names: with 'ride' the first one is sc_ride_init_data. This
   * runs before the fields of a subclass are set, so the handlers must not touch levels, skins or
   * events until a message comes. An override of takeAll or takeUpdate has to be a method, since a
   * function kept in a field would not exist yet.
   */
  constructor(private readonly _family: 'ride' | 'zhenfa') {
    super();
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_init_data`], this.takeAll);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_update_data`], this.takeUpdate);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_upLevel`], this._takeStep);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_upSkillLevel`], this._takeSkillRise);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_changeEquip`], this._takePieces);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_activeskin`], this._takeActivated);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_adornskin`], this._takeWorn);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_skin_update`], this._takeStar);
    this.RegNetMsgs(S2cProtocol[`sc_${_family}_useZhishengDan`], this._takePill);
  }

  protected override OnSignIn(): void {
    // Needed because takeAll prefers levels it already knows. Without this, a level 5 from an
    // earlier sign-in would hide a level 2 that the server tells now.
    this.levels.skills = [];
  }

  // Requests

  /** With 2 the server buys what is missing. */
  SendRideUpLevel(autoBuy = 0): void {
    this.Rpc(C2sProtocol[`cs_${this._family}_upLevel`], { autoBuy });
  }

  /** Skills count from 1. */
  SendRideUpSkill(skillIndex: number): void {
    this.Rpc(C2sProtocol[`cs_${this._family}_upSkillLevel`], { skillIndex });
  }

  SendRideEquipWear(itemHandle: number): void {
    this.Rpc(C2sProtocol[`cs_${this._family}_changeEquip`], { itemHandle });
  }

  SendSkinActive(skinId: number): void {
    this.Rpc(C2sProtocol[`cs_${this._family}_activeskin`], { skinId });
  }

  SendHorseRide(skinId: number): void {
    this.Rpc(C2sProtocol[`cs_${this._family}_adornskin`], { skinId });
  }

  SendRideSkinUpStar(skinId: number): void {
    this.Rpc(C2sProtocol[`cs_${this._family}_skin_upstar`], { skinId });
  }

  SendUseAttrDan(useNum: number): void {
    // The new count comes in the reply to this request, while the other requests here leave their
    // results to the registered pushes.
    this.Rpc(C2sProtocol[`cs_${this._family}_usedrug`], { useNum }, (reply) => {
      // A reply that is missing or has no count leaves the old one in place; the messages below go
      // out all the same.
      this.levels.elixirs = reply?.drugNum ?? this.levels.elixirs;
      // Carries the total used so far, not the amount of this request, and the type by which
      // listeners tell the growth systems apart.
      GG.MessageCenter.dispatch(MessageDef.UPDATE_DANNUM, this.levels.elixirs, this.elixirType);
      this._tellChange();
    });
  }

  SendUseUpDan(danId: number): void {
    // The new stage comes back as a push, which _takePill handles.
    this.Rpc(C2sProtocol[`cs_${this._family}_useZhishengDan`], { danId });
  }

  // Stages

  get mRideLv(): number {
    return this.levels.stage;
  }

  get upLvTime(): number {
    return this.levels.progress;
  }

  get rideMaxLv(): number {
    return this.levels.topStage;
  }

  get rideAttrDan(): number {
    return this.levels.elixir;
  }

  get mDrugNum(): number {
    return this.levels.elixirs;
  }

  GetRideSumLevel(): number {
    return this.levels.stage;
  }

  CheckIsUpMax(): boolean {
    return this.levels.isAtTop;
  }

  /** What a stage looks like; 0 for a stage that does not exist. */
  GetRideIdByLv(stage: number): number {
    return lookOf(this.levels.rowOf(stage));
  }

  // Skins

  get allRideSkinList(): readonly number[] {
    return this.skins.listed;
  }

  get mRideSkinActList(): readonly number[] {
    return this.skins.owned;
  }

  CheckRideSkinIsAct(skin: number): boolean {
    return this.skins.isOwned(skin);
  }

  GetRideSkinStarLv(skin: number): number {
    return this.skins.starOf(skin);
  }

  CheckSkinStarIsMax(skin: number): boolean {
    return this.skins.isAtTop(skin);
  }

  GetRideSkinAttr(skin: number, star?: number): Attribute[] {
    return this.skins.attributesOf(skin, star);
  }

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor?: number): string {
    return this.skins.bonusText(skin, factor);
  }

  GetRideSkinPower(skin: number): number {
    return this.skins.powerOf(skin);
  }

  GetActRideSkinPower(): number {
    return this.skins.totalPower();
  }

  CheckIsCanActive(skin: number): boolean {
    return this.skins.canActivate(skin);
  }

  CheckSkinRedPoint(skin: number): boolean {
    return this.skins.isWaiting(skin);
  }

  // What the player can do for it now

  CheckAnyCanUpLv(): boolean {
    return Checker.Datas(this.levels.cost, false);
  }

  CheckIsHasEquip(): boolean {
    return this.levels.hasBetterPiece();
  }

  CheckAnySKillCanUp(): boolean {
    return this.levels.canRaiseAnySkill();
  }

  CheckIsHasAttrDan(): boolean {
    return this.levels.canUseElixir();
  }

  CheckAnyCanActive(): boolean {
    return this.skins.isAnyWaiting();
  }

  // What it gives

  /** What a stage gives from its beginning. */
  GetLevelAttr(stage: number): readonly Attribute[] {
    return beginningOf(this.levels.rowOf(stage));
  }

  /** The present stage, after so many of its steps. */
  GetRideLevelAttr(steps?: number): Attribute[] {
    return this.levels.stageAttributes(steps);
  }

  GetRideSkillAttr(): Attribute[] {
    return this.levels.skillAttributes();
  }

  GetRideEquipAttr(): Attribute[] {
    return this.levels.pieceAttributes();
  }

  GetAttrDanAddAttr(): Attribute[] {
    return this.levels.elixirAttributes();
  }

  GetAllActRideSkinAttr(): Attribute[] {
    return this.skins.attributes();
  }

  GetRideSumPower(): number {
    return powerOfGrowth(this.levels, this.skins, this.titleKind);
  }

  /** To the generals. */
  GetAdditionAttr(): Attribute[] {
    return gainsFromGrowth(this.levels, this.skins);
  }

  // Pushes

  /** The state comes again with each connection; known levels of skills are kept then. */
  protected takeAll(push: Sproto['sc_ride_init_data_request']): void {
    const { levels, skins } = this;
    // A push without a skin list keeps the skins already owned, but one without a worn skin or an
    // open state sets these to 0. In takeUpdate a missing skin leaves the worn one alone.
    const { adornId = 0, skinList = skins.owned, skinData, level, levelupnum, drugNum, isOpen = 0 } = push;
    // For skills, a known level other than 0 wins over the pushed one: known [3, 0] and pushed [2,
    // 1] give [3, 1]. Skills and pieces that are not in the push stay as they are.
    levels.take({
      stage: level,
      progress: levelupnum,
      skills: push.skillList?.map((next, slot) => levels.skills[slot] || next) ?? levels.skills,
      pieces: push.equipList ?? levels.pieces,
      elixirs: drugNum,
    });
    this.isOpen = isOpen;
    this.ridingId = adornId;
    skins.take(skinData, skinList);
    // Comes last, so that listeners find levels, skins and looks complete.
    GG.MessageCenter.dispatch(this.events.init);
  }

  protected takeUpdate({ skillList, drugNum, isOpen = 0, adornId }: Sproto['sc_ride_update_data_request']): void {
    // _takeSkills stores and tells the list if a level has risen. Otherwise it is stored here
    // without a message, so [2, 0] can replace [3, 0] silently.
    if (skillList && !this._takeSkills(skillList)) this.levels.skills = skillList;
    // A count of 0 is treated like a missing one and does not reset the elixirs.
    if (drugNum) this.levels.elixirs = drugNum;
    this.isOpen = isOpen;
    if (adornId) this.ridingId = adornId;
    // Goes out for every update with an open state above 0, even if the worn skin is the same as
    // before.
    if (isOpen > 0) GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }

  private _takeStep({ level = 0, levelupnum = 0, adornId, skillList }: Sproto['sc_ride_upLevel_request']): void {
    // Has to be read before the assignment below, or the comparison would find no rise.
    const before = this.levels.stage;
    Object.assign(this.levels, { stage: level, progress: levelupnum });
    // From stage 3 to 4 this is told; a further step within stage 4 tells just the step. The rise
    // goes out before the messages for looks and skills, and the step follows them.
    if (level > before) GG.MessageCenter.dispatch(this.events.rose);
    this._takeWorn({ adornId });
    this._takeSkills(skillList);
    GG.MessageCenter.dispatch(this.events.stepped);
    this._tellChange();
  }

  /**
   * Unlike _takeStep, this tells a rise without comparing stages, and tells it after the step. The
   * closing message is the one for used pills, not the general change.
   */
  private _takePill({ level = 0, levelupnum = 0, skillList }: Sproto['sc_ride_useZhishengDan_request']): void {
    Object.assign(this.levels, { stage: level, progress: levelupnum });
    this._takeSkills(skillList);
    GG.MessageCenter.dispatch(this.events.stepped);
    GG.MessageCenter.dispatch(this.events.rose);
    GG.MessageCenter.dispatch(MessageDef.UPLVDAN_USE);
  }

  private _takeSkillRise({ skillList }: Sproto['sc_ride_upSkillLevel_request']): void {
    this._takeSkills(skillList);
    this._tellChange();
  }

  /** Takes levels of which one has risen, and answers whether one has. */
  private _takeSkills(next: readonly number[] = []): boolean {
    const { skills } = this.levels;
    // A missing or empty list answers false, and a slot not known yet counts as level 0. With [2,
    // 1] known, [2, 2] is a rise, while [1, 1] is not and leaves the levels untouched.
    if (!next.some((level, slot) => level > (skills[slot] ?? 0))) return false;
    // The list is taken whole, so a level that fell in the same push is taken over as well.
    this.levels.skills = next;
    GG.MessageCenter.dispatch(this.events.skill);
    return true;
  }

  private _takePieces({ equipList = [] }: Sproto['sc_ride_changeEquip_request']): void {
    const { pieces } = this.levels;
    if (equipList.some((piece, slot) => piece !== pieces[slot])) {
      // A shorter list replaces just the first slots: [11, 12, 13, 14] with a push of [11, 20]
      // becomes [11, 20, 13, 14].
      this.levels.pieces = [...equipList, ...pieces.slice(equipList.length)];
      GG.MessageCenter.dispatch(this.events.piece);
    }
    // Told even when no slot differs; the message for pieces needs a difference.
    this._tellChange();
  }

  /** The server puts on a skin that was just activated. */
  private _takeActivated({ skinList = [], adornId }: Sproto['sc_ride_activeskin_request']): void {
    // The pushed list replaces the owned one; it is not added to it.
    this.skins.owned = skinList;
    // Without a worn skin in the push, neither the activation nor the wearing is told, just the
    // general change. With one, the activation comes first.
    if (adornId) GG.MessageCenter.dispatch(this.events.activated);
    this._takeWorn({ adornId });
    this._tellChange();
  }

  private _takeWorn({ adornId }: Sproto['sc_ride_adornskin_request']): void {
    // Steps and activations pass their skin through here too, and it may be missing. Then the
    // present one stays on and no looks are made anew.
    if (!adornId) return;
    this.ridingId = adornId;
    GG.MessageCenter.dispatch(this.events.worn);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }

  private _takeStar({ skin }: Sproto['sc_ride_skin_update_request']): void {
    if (!skin) return;
    // Sets the stars of this one skin and leaves the list of owned skins alone.
    this.skins.setStar(skin);
    GG.MessageCenter.dispatch(this.events.star);
  }

  private _tellChange(): void {
    // Callers store the new state and send their specific messages first, so this is the last
    // message of a handler that uses it.
    GG.MessageCenter.dispatch(this.events.changed);
  }
}

/** Their skills open in the order of the slots, however the table lists the stages. */
export const inOrder = (base: GrowthBaseRow | undefined): GrowthBaseRow => ({
  ...base,
  openskilllv: [...(base?.openskilllv ?? [])].sort((a, b) => a - b),
});
