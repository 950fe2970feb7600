/*
 * Holds what the server has told about the player's god soldier, answers questions about it and
 * sends his requests. The first full message builds m_RoleGSInfo; until then the questions fall
 * back to values such as 0 or false, and partial changes are dropped. Some requests are settled in
 * their reply, while pills and skins are settled by separate server messages. In both cases the
 * state is written first and the event sent afterwards, so listeners read the new values from the
 * model.
 */
import { Checker } from '../../core/checks/Checker';
import type { SentArgs } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { GrowthState } from '../../shared/growth/GrowthLevels';
import { RoleGodSoldierInfo } from '../../shared/growth/RoleGodSoldierInfo';
import { DANTYPE } from '../constants/DANTYPE';

/** The player's god soldiers. */
export class RoleGodSoldierModel extends BaseSystem {
  /** Absent until the server has told. */
  m_RoleGSInfo: RoleGodSoldierInfo | undefined;
  /** The weapon that the player carries; -1 for none. */
  m_WearId = -1;
  /** Whether to buy missing material without asking again. */
  upStageUserYB = false;

  /**
   * The handlers are registered on construction, so the model must exist before the server sends
   * its first full message.
   */
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_roleGodSo_init, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_roleGodSo_skin_update, this._takeSkin);
    this.regNetMsg(S2cProtocol.sc_roleGodSo_skin_adorn, this._takeWorn);
    this.regNetMsg(S2cProtocol.sc_roleGodSo_useZhishengDan, this._takePill);
  }

  get godWeaponSkinList(): readonly number[] {
    return this.m_RoleGSInfo?.skins.listed ?? [];
  }

  /** The weapon that the player carries; 0 for none. */
  GetRoleGSWeapon(): number {
    // Turns the stored -1 into 0, for callers that take 0 as no weapon; an id such as 5 passes
    // unchanged.
    return Math.max(0, this.m_WearId);
  }

  CheckSkinCanAct(skin: number): boolean {
    return this.m_RoleGSInfo?.skins.canActivate(skin) ?? false;
  }

  CheckSkinIconRp(skin: number): boolean {
    return this.m_RoleGSInfo?.skins.isWaiting(skin) ?? false;
  }

  GetRoleGSStage(): number {
    return this.m_RoleGSInfo?.levels.stage ?? 0;
  }

  // What the player can do for the god soldier now

  DoStage(): boolean {
    // Looks at the first entry of the cost alone. Before the server has told, Checker gets
    // undefined.
    return Checker.Data(this.m_RoleGSInfo?.levels.cost?.[0], false);
  }

  DoEquip(): boolean {
    return this.m_RoleGSInfo?.levels.hasBetterPiece() ?? false;
  }

  DoSkill(): boolean {
    return this.m_RoleGSInfo?.levels.canRaiseAnySkill() ?? false;
  }

  DoAttributeDan(): boolean {
    return this.m_RoleGSInfo?.levels.canUseElixir() ?? false;
  }

  CheckAnySkinRp(): boolean {
    return this.m_RoleGSInfo?.skins.isAnyWaiting() ?? false;
  }

  // Requests

  /** With 2 the server buys what is missing. */
  _SendUpStage(autoBuy = 0): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_upStep, { autoBuy }, (reply) => {
      // A reply without steps changes nothing and sends no event.
      if (reply?.steps !== undefined) this._takeStage(reply.steps, reply.stepnum, reply.skillList);
    });
  }

  /** Skills count from 1. */
  _SendUpSkill(skillIndex: number): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_upSkillLevel, { skillIndex }, (reply) => {
      // The reply brings the whole list of skills, which replaces the old one. A missing list is
      // the sign of failure, and here the player is told.
      if (reply?.skillList) this._take({ skills: reply.skillList }, MessageDef.GODSOLDIER_SPIRIT_UPSKILL);
      else GG.UserTips.InfoTip('升级失败');
    });
  }

  _SendWearEquip(itemHandle: number): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_changeEquip, { itemHandle }, (reply) => {
      if (reply?.equipList) this._take({ pieces: reply.equipList }, MessageDef.ROLEGS_WEAREQUIP);
    });
  }

  _SendUserDan(useNum: number): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_UseDrug, { useNum }, (reply) => {
      const elixirs = reply?.drugNum;
      // Compared with undefined, not by truth, because 0 is a valid number of elixirs.
      if (elixirs !== undefined) this._take({ elixirs }, MessageDef.UPDATE_DANNUM, elixirs, DANTYPE.RoleGS);
    });
  }

  SendUseUpDan(danId: number): void {
    // Has no reply handler: the result arrives as sc_roleGodSo_useZhishengDan and goes to
    // _takePill. In the same way the skin requests below are answered through _takeSkin and
    // _takeWorn.
    this.Rpc(C2sProtocol.cs_roleGodSo_useZhishengDan, { danId });
  }

  _SendSkinActive(skinId: number): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_skin_active, { skinId });
  }

  _SendWear(skinId: number): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_skin_adorn, { skinId });
  }

  _SendSkinUpStar(skinId: number): void {
    this.Rpc(C2sProtocol.cs_roleGodSo_skin_upstar, { skinId });
  }

  private _takeAll(push: Sproto['sc_roleGodSo_init_request']): void {
    const { skinList, adornId = -1, steps, stepnum, skillList, equipList, drugNum } = push;
    // A new object replaces the old one, so nothing from before survives a second full message.
    // Other code should read it through the model instead of keeping a reference.
    this.m_RoleGSInfo = new RoleGodSoldierInfo();
    const { levels } = this.m_RoleGSInfo;
    levels.take({ stage: steps, progress: stepnum, skills: skillList, pieces: equipList, elixirs: drugNum });
    this.m_RoleGSInfo.skins.reset(skinList);
    // Without an adornId the weapon goes back to -1. It is set before the event, like the rest,
    // since listeners may ask for it.
    this.m_WearId = adornId;
    GG.MessageCenter.dispatch(MessageDef.ROLEGS_INFO);
  }

  /**
   * Writes a partial change into the levels and then sends one event, whose arguments the type
   * ties to it.
   */
  private _take<Event extends MessageDef>(change: GrowthState, event: Event, ...args: SentArgs<Event>): void {
    if (!this.m_RoleGSInfo) return;
    // Just the keys in the change are written, but a key that holds undefined would overwrite the
    // old value too. That is why _takeStage puts in the present skills when none came.
    Object.assign(this.m_RoleGSInfo.levels, change);
    GG.MessageCenter.dispatch(event, ...args);
  }

  private _takeStage(stage: number, progress = 0, skills = this.m_RoleGSInfo?.levels.skills, isNew = false): void {
    // Has to be worked out before _take, which overwrites the stage it is compared with. At stage
    // 3, a reply of 3 with more progress sends just the first event; a reply of 4 sends both.
    const hasRisen = isNew || stage !== this.GetRoleGSStage();
    this._take({ stage, progress, skills }, MessageDef.ROLEGS_UPDATE_CHANGE);
    if (hasRisen) GG.MessageCenter.dispatch(MessageDef.ROLEGS_UPONESTAGE);
  }

  private _takePill({ level = 0, levelupnum, skillList }: Sproto['sc_roleGodSo_useZhishengDan_request']): void {
    if (!this.m_RoleGSInfo) return;
    // isNew is set, so the event for a risen stage is sent even if the number is the same as
    // before.
    this._takeStage(level, levelupnum, skillList, true);
    GG.MessageCenter.dispatch(MessageDef.UPLVDAN_USE);
  }

  private _takeSkin({ skin }: Sproto['sc_roleGodSo_skin_update_request']): void {
    const skins = this.m_RoleGSInfo?.skins;
    if (!skin || !skins) return;
    // The star is stored before the skin is added, so listeners of either event find it. A skin
    // that add reports as new sends both events, a known one just the second.
    skins.setStar(skin);
    if (skins.add(skin.skinId ?? 0)) GG.MessageCenter.dispatch(MessageDef.ROLEGS_SKINACTIVE);
    GG.MessageCenter.dispatch(MessageDef.ROLEGS_SKINUPSTAR);
  }

  private _takeWorn({ skinId }: Sproto['sc_roleGodSo_skin_adorn_request']): void {
    // A repeated id is ignored, which spares listeners a needless change of the avatar.
    if (skinId === undefined || skinId === this.m_WearId) return;
    this.m_WearId = skinId;
    GG.MessageCenter.dispatch(MessageDef.ROLEGS_WEAR);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }
}
