/*
 * Keeps the client's picture of the player's guild and updates it from server messages. The
 * constructor registers the handlers; requests go out through Rpc and leave the fields alone,
 * except that the guild count is taken in its own callback. Handlers write the fields first and
 * dispatch a MessageDef event afterwards, so listeners read the new state. mGangId decides whether
 * there is a guild at all, and a move from one guild to another clears the old data before the new
 * is stored.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ApplicantInfo } from '../ApplicantInfo';
import { GangConst } from '../GangConst';
import { GangInfo } from '../GangInfo';
import { GangMemberInfo } from '../GangMemberInfo';
import { GangRecordInfo } from '../GangRecordInfo';
import { MyGangInfo } from '../MyGangInfo';

/** The player's guild: who belongs to it, who wants to, and how it is led. */
export class Membership extends BaseSystem {
  /** 0 without a guild. */
  mGangId = 0;
  /**
   * Set by guild info, a guild change or a rename. resetInfo leaves it as it is.
   */
  mGangName = '';
  /**
   * resetInfo puts a new object here, so read it through this system each time; a reference kept
   * elsewhere would go on showing the former guild.
   */
  mMyGangInfo = new MyGangInfo();
  /** All guilds; nothing before the server has told. */
  mGangList: GangInfo[] | undefined;
  /** Guilds to which the player has applied. */
  readonly mAppliedMap = new Set<number>();
  /**
   * Length of the list in the server's message, so an id sent twice would count twice here but
   * once in mAppliedMap.
   */
  mAppliedCount = 0;
  /** Who applies to the player's guild; nothing before the server has told. */
  mApplicantList: ApplicantInfo[] | undefined;
  /**
   * Empty until the server sends the members, so an empty list doesn't prove that the guild has
   * nobody.
   */
  mMemberList: GangMemberInfo[] = [];
  gangRecordInfo = new GangRecordInfo();
  /** Donations of today. */
  mCoutributeCount = 0;
  /** How many guilds there are. */
  hasCreateNum = 0;

  /**
   * Handlers are registered once for the life of the object. Sign-in and resetInfo replace only
   * data, so nothing has to be registered again.
   */
  constructor() {
    super();
    this._hearOfGuilds();
    this._hearOfMembers();
    this._hearOfLeading();
  }

  /**
   * Undefined means not told yet, an empty array means that the server named no guild. After
   * resetInfo it is undefined again.
   */
  get gangList(): GangInfo[] | undefined {
    return this.mGangList;
  }

  get myGangInfo(): MyGangInfo {
    return this.mMyGangInfo;
  }

  get applicantList(): ApplicantInfo[] | undefined {
    return this.mApplicantList;
  }

  get memberList(): GangMemberInfo[] {
    return this.mMemberList;
  }

  /**
   * Rests on mGangId alone, which is already set while name, level and members may still be on
   * their way.
   */
  HasGang(): boolean {
    return this.mGangId > 0;
  }

  getGangLv(): number {
    return this.mMyGangInfo.mLevel;
  }

  IsApplied(guild: number): boolean {
    return this.mAppliedMap.has(guild);
  }

  /** Whether the player may accept new members. */
  get mayExamine(): boolean {
    // Goes by the office last stored in mMyGangInfo, so it follows a change of office as soon as
    // that message is handled.
    return GangConst.GetAuditingRight(this.mMyGangInfo.mOffice);
  }

  /** Whether someone waits whom the player could accept. */
  HasApplicant(): boolean {
    // A list that hasn't arrived gives undefined and an empty one gives 0; Boolean turns both into
    // false.
    return (
      this.HasGang() && this.mMyGangInfo.mOffice !== GangConst.MEMBER_OFFICE && Boolean(this.mApplicantList?.length)
    );
  }

  /**
   * Undefined both for a stranger and for a member whose list hasn't been received yet.
   */
  GetMemberInfoByPlayerId(id: number): GangMemberInfo | undefined {
    return this.mMemberList.find(({ mPlayerId }) => mPlayerId === id);
  }

  /**
   * Counted afresh from the loaded list, so it is 0 until the members have arrived.
   */
  GetDeputyCount(): number {
    return this.mMemberList.filter(({ mOffice }) => mOffice === GangConst.DEPUTY_OFFICE).length;
  }

  /** Removes an applicant about whom the player has decided. */
  HandleApplicant(playerid: number): void {
    // A list not yet received gives -1, the same as an applicant who isn't in it. The assertion
    // below is therefore reached only when the list exists.
    const at = this.mApplicantList?.findIndex(({ mPlayerId }) => mPlayerId === playerid) ?? -1;
    if (at >= 0) this.mApplicantList!.splice(at, 1);
    // The splice changed the array in place, so mApplicantList still holds the same reference.
    // Both signals go out even if nobody was removed.
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_APPLICANT_LIST);
  }

  /** The guild's own window; without a guild, the list of all. */
  OpenGangView(): void {
    if (this.HasGang()) GG.ViewManager.openUI('GangMainWin', 'GangInfoMainPanel');
    else GG.ViewManager.open('GangListWin');
  }

  /** Forgets everything of a guild that the player has left. */
  resetInfo(): void {
    // mGangId and mGangName are left to the caller: _changeGuild has already stored the new ones
    // when it gets here, and clearing them would lose the new guild.
    this.mMyGangInfo = new MyGangInfo();
    this.mGangList = undefined;
    this.mApplicantList = undefined;
    this.mAppliedMap.clear();
    this.mMemberList = [];
    this.gangRecordInfo = new GangRecordInfo();
  }

  protected override OnSignIn(): void {
    // With the id at 0, the first guild info after signing in counts as a first one and doesn't
    // pass through _changeGuild.
    this.mGangId = 0;
    this.resetInfo();
  }

  override OnDayTimer(): void {
    // The count covers a single day, so it starts again at 0 without a question to the server, and
    // listeners are told as for any other value.
    this._setDonations(0);
  }

  // Requests

  SendGetGangBaseInfo(): void {
    this.Rpc(C2sProtocol.cs_guild_getinfo);
  }

  SendGetMemberList(): void {
    this.Rpc(C2sProtocol.cs_guild_getmembers);
  }

  SendGetGangList(): void {
    this.Rpc(C2sProtocol.cs_guild_getlist);
  }

  /** Founds a guild of level 1 or 2. */
  SendCreateGang(level: number, name: string): void {
    // The request carries the level in its field `id`. The id of the new guild comes back with
    // sc_guild_create_ret.
    this.Rpc(C2sProtocol.cs_guild_create, { id: level, name });
  }

  SendExit(): void {
    this.Rpc(C2sProtocol.cs_guild_quit);
  }

  /** Applies to a guild; type 1 to one that has the player's application already. */
  SendJoinGang(id: number, type: number): void {
    this.Rpc(C2sProtocol.cs_guild_join, { id, type });
  }

  SendGetApplicantList(): void {
    this.Rpc(C2sProtocol.cs_guild_getapply);
  }

  /** Answers whether the request went out. */
  SendSetApply(playerid: number, accept: boolean): boolean {
    // The applicant stays in mApplicantList; HandleApplicant is what removes him, and the returned
    // value lets a caller do so only if the request was sent.
    return this.Rpc(C2sProtocol.cs_guild_setapply, { playerid, result: accept ? 1 : 0 });
  }

  SendExchangOffice(playerid: number, office: number): void {
    this.Rpc(C2sProtocol.cs_guild_change_office, { playerid, office });
  }

  SendKickOutMember(playerid: number): void {
    this.Rpc(C2sProtocol.cs_guild_kick, { playerid });
  }

  reqGuildCount(): void {
    // The default of -1 marks an answer without a count and is dropped, whereas a real 0 is stored
    // and announced.
    this.Rpc(C2sProtocol.cs_guild_getsize, undefined, ({ count = -1 }) => {
      if (count < 0) return;
      this.hasCreateNum = count;
      GG.MessageCenter.dispatch(MessageDef.GUILD_COUNT);
    });
  }

  SendModifyNotice(text: string): void {
    this.Rpc(C2sProtocol.cs_guild_change_notice, { text });
  }

  SendGetPlayerInfo(): void {
    this.Rpc(C2sProtocol.cs_guild_getplayerinfo);
  }

  /** `auto` 1 accepts everybody who has the power. */
  SendAutoJoin(auto: number, power: number): void {
    this.Rpc(C2sProtocol.cs_guild_setautoadd, { auto, power });
  }

  sendChangeName(guildName: string): void {
    this.Rpc(C2sProtocol.cs_guild_rename, { guildName });
  }

  /** Guilds that the player has asked to take him. */
  SendGetApplyList(): void {
    this.Rpc(C2sProtocol.cs_guild_apply_list);
  }

  /** Donates what a row of `GuildDonateConfig` names. */
  SendGetJuanXuanList(id: number): void {
    this.Rpc(C2sProtocol.cs_guild_donate, { id });
  }

  SendRecruitMember(): void {
    this.Rpc(C2sProtocol.cs_guild_member_recruit);
  }

  // What the server tells

  private _hearOfGuilds(): void {
    this.regNetMsg(S2cProtocol.sc_guild_info, this._takeInfo);
    this.regNetMsg(S2cProtocol.sc_guild_list, ({ guilds = [] }) => {
      // The second argument is the position counted from 1, so the first guild in the message gets
      // 1 and the third gets 3. The order of the message therefore matters.
      this.mGangList = guilds.map((guild, at) => filled(new GangInfo(), guild, at + 1));
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_LIST);
    });
    // Here 0 means success, and a missing result counts as 0. In sc_guild_notice_apply it is the
    // other way round: there any value but 0 means acceptance.
    this.regNetMsg(S2cProtocol.sc_guild_create_ret, ({ result = 0, id = 0 }) => {
      if (result === 0) this._enter(id);
    });
    this.regNetMsg(S2cProtocol.sc_guild_apply_list, ({ guilds = [] }) => {
      // The message carries the whole list, so ids from an earlier one have to go first, or they
      // would still count as applied to.
      this.mAppliedMap.clear();
      for (const { id = 0 } of guilds) this.mAppliedMap.add(id);
      this.mAppliedCount = guilds.length;
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_APPLIED_LIST);
    });
    this.regNetMsg(S2cProtocol.sc_guild_notice_apply, this._hearOfApplication);
    this.RegNetMsgs(S2cProtocol.player_guild_change, this._changeGuild);
  }

  private _hearOfMembers(): void {
    const tellMembers = () => GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_MEMBER_LIST);
    // Shared by the full member list and by a dismissal, so that the stored number and the event
    // about it stay together.
    const count = (members: number) => {
      this.mMyGangInfo.mMemberCount = members;
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_BASE_INFO);
    };
    // The arrow function looks up mMyGangInfo when the message arrives, not when it is registered,
    // and so reaches the object that resetInfo has put there since.
    this.regNetMsg(S2cProtocol.sc_guild_playerinfo, (info) => this.mMyGangInfo.UpdateOtherInfo(info));
    this.regNetMsg(S2cProtocol.sc_guild_apply, ({ applyinfo = [] }) => {
      this.mApplicantList = applyinfo.map((applicant) => filled(new ApplicantInfo(), applicant));
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_APPLICANT_LIST);
    });
    // Nothing is read from this message; it only prompts a fresh request for the applicants, and
    // only while there is a guild.
    this.regNetMsg(S2cProtocol.sc_guild_join_info, () => {
      if (this.HasGang()) this.SendGetApplicantList();
    });
    this.regNetMsg(S2cProtocol.sc_guild_members, ({ members = [] }) => {
      this.mMemberList = members.map((member) => filled(new GangMemberInfo(), member));
      tellMembers();
      count(members.length);
    });
    this.regNetMsg(S2cProtocol.sc_guild_change_office_ret, ({ playerid = 0, office = 0 }) => {
      // The player's own office is held twice, in mMyGangInfo and in his row of the member list.
      // Both must change, or his rights and the list would disagree.
      if (playerid === GG.actorModel.actorID) this.mMyGangInfo.mOffice = office;
      const member = this.GetMemberInfoByPlayerId(playerid);
      // There is no such row while the member list hasn't been loaded.
      if (member) member.mOffice = office;
      tellMembers();
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_MEMBER_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_guild_kick_ret, ({ playerid = 0 }) => {
      this.mMemberList = this.mMemberList.filter(({ mPlayerId }) => mPlayerId !== playerid);
      tellMembers();
      // Counts down from the stored number, not from the list's length, so it also works before
      // the members are loaded: 30 becomes 29 even if mMemberList is empty.
      count(this.mMyGangInfo.mMemberCount - 1);
    });
  }

  private _hearOfLeading(): void {
    const tellBase = () => GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_BASE_INFO);
    this.regNetMsg(S2cProtocol.sc_guild_autoadd_ret, ({ autoJoin, needPower }) => {
      this.mMyGangInfo.UpdateAutoJoinInfo(autoJoin, needPower);
      GG.UserTips.InfoTip('设置成功');
      tellBase();
    });
    this.regNetMsg(S2cProtocol.sc_guild_fund, ({ fund = 0 }) => {
      this.mMyGangInfo.mCapital = fund;
      tellBase();
    });
    this.regNetMsg(S2cProtocol.sc_guild_change_notice_ret, ({ text = '' }) => {
      this.mMyGangInfo.mNotice = text;
      tellBase();
    });
    this.regNetMsg(S2cProtocol.sc_guild_rename_ret, this._rename);
    this.regNetMsg(S2cProtocol.sc_guild_record_data, this._takeHistory);
    this.regNetMsg(S2cProtocol.sc_guild_record_add, this._addRecord);
    this.regNetMsg(S2cProtocol.sc_guild_donate_ret, ({ result, totalNum = 0 }) => {
      if (!result) return;
      GG.UserTips.InfoTip('捐献成功');
      // The server's total replaces the count and isn't added to it, so the same message twice
      // doesn't count a donation twice.
      this._setDonations(totalNum);
    });
    this.regNetMsg(S2cProtocol.sc_guild_donate_info, ({ totalNum = 0 }) => this._setDonations(totalNum));
  }

  private _takeInfo({ id = 0, name = '', summary, variable }: Sproto['sc_guild_info_request']): void {
    // Another guild may have accepted the player while the connection was lost.
    if (this.HasGang() && id !== this.mGangId) this._changeGuild({ guildID: id });
    // If the guild was 5 and the message names 7, _changeGuild has by now cleared the data of 5.
    // If it was 0 or already 7, nothing was cleared.
    this.mGangId = id;
    this.mGangName = name;
    // Must come after the possible reset above, which replaces mMyGangInfo; filled earlier, the
    // new data would be thrown away with the old object.
    this.mMyGangInfo.UpdateInfo(summary, variable);
    GG.MessageCenter.dispatch(MessageDef.GANG_INIT);
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_BASE_INFO);
  }

  /**
   * The id is stored at once, so HasGang holds before the details arrive. Guild info with this
   * same id then doesn't count as a change of guild.
   */
  private _enter(guild: number): void {
    this.mGangId = guild;
    this.SendGetGangBaseInfo();
  }

  /** A late refusal is ignored if another guild has accepted the player meanwhile. */
  private _hearOfApplication({ result = 0, id = 0 }: Sproto['sc_guild_notice_apply_request']): void {
    if (result !== 0) this._enter(id);
    else if (!GG.actorModel.HasGuild()) {
      this.mGangId = 0;
      GG.ViewManager.close('GangListWin');
    }
  }

  private _changeGuild({ guildID = 0, guildName = '' }: Sproto['player_guild_change_request']): void {
    // Has to be read before mGangId is overwritten. Leaving guild 5 for 0 clears the data, while
    // joining 7 from 0 clears nothing.
    const hadGuild = this.HasGang();
    this.mGangId = guildID;
    this.mGangName = guildName;
    if (hadGuild) this.resetInfo();
    // Goes out for each such message, on joining too, so a listener has to ask HasGang which of
    // the two happened.
    GG.MessageCenter.dispatch(MessageDef.GANG_EXIT_NOTICE);
  }

  private _rename({ errorInfo, newGuildName = '' }: Sproto['sc_guild_rename_ret_request']): void {
    // Any text here means that the new name was refused; it is shown as it came and the old name
    // stays.
    if (errorInfo) {
      GG.UserTips.InfoTip(errorInfo);
      return;
    }
    // Three places hold the name, and all are set before the events so that no view mixes old and
    // new.
    this.mGangName = this.mMyGangInfo.mGangName = GG.actorModel.guildName = newGuildName;
    // The name also lives on actorModel, an object of its own, so its change is noted separately.
    noteChange(GG.actorModel);
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_BASE_INFO);
    GG.MessageCenter.dispatch(MessageDef.GANG_CHANGE_NAME);
  }

  private _takeHistory({ records = [] }: Sproto['sc_guild_record_data_request']): void {
    for (const record of records) this.gangRecordInfo.addRecordToString(record);
    // Picks the content of chat records. Anything else yields an empty array, which flatMap drops:
    // a chat record with content and a history record together give one line.
    const lines = records.flatMap(({ type, chatRecord }) => (type === GangRecordInfo.Chat && chatRecord) || []);
    if (lines.length) GG.Chat.DoGuildMessagess(lines);
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATA_RECORD);
  }

  private _addRecord({ record = {} }: Sproto['sc_guild_record_add_request']): void {
    const { type, chatRecord } = record;
    if (type === GangRecordInfo.Chat && chatRecord) GG.Chat.DoGuildMessages(chatRecord);
    // A chat record has done its work by now. Only history goes on into gangRecordInfo and is
    // announced; other types are dropped.
    if (type !== GangRecordInfo.History) return;
    this.gangRecordInfo.addRecordToString(record);
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATA_RECORD);
  }

  /**
   * The day's end, a donation and the server's report all pass through here, so the count never
   * changes without its event.
   */
  private _setDonations(count: number): void {
    this.mCoutributeCount = count;
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_CONTRIBUTECOUNT);
  }
}

/** A new record with what the server told. */
function filled<Info extends { UpdateInfo(...told: never[]): void }>(
  info: Info,
  ...told: Parameters<Info['UpdateInfo']>
): Info {
  // Each info class has its own parameters for UpdateInfo, and never[] in the constraint admits
  // them all. The cast loses nothing for callers, whose arguments are checked against the class's
  // own method.
  info.UpdateInfo(...(told as never[]));
  return info;
}
