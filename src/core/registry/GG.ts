import type { ActivityModel } from '../../activity/ActivityModel';
import type { NewActivityModel } from '../../activity/NewActivityModel';
import type { ActivityKaiFuModel } from '../../activity/open_server/ActivityKaiFuModel';
import type { SevenDayThemeModel } from '../../activity/seven_day/SevenDayThemeModel';
import type { ActorModel } from '../../actor/ActorModel';
import type { ChangedRoleModel } from '../../actor/ChangedRoleModel';
import type { GameLogic } from '../../actor/GameLogic';
import type { RoleSkillData } from '../../actor/RoleSkillData';
import type { SubRoles } from '../../actor/SubRoles';
import type { roleSkinModel } from '../../actor/skin/roleSkinModel';
import type { UserTitle } from '../../actor/skin/UserTitle';
import type { UserEquip } from '../../actor/UserEquip';
import type { UserPosition } from '../../actor/UserPosition';
import type { UserRole } from '../../actor/UserRole';
import type { ActivityCityModel } from '../../battle/models/ActivityCityModel';
import type { HangMapModel } from '../../battle/models/HangMapModel';
import type { MainCityModel } from '../../battle/models/MainCityModel';
import type { BossModel } from '../../boss/BossModel';
import type { CrossPublicBossModel } from '../../boss/CrossPublicBossModel';
import type { DailyModel } from '../../boss/daily/DailyModel';
import type { AnswerController } from '../../boss/quiz/AnswerController';
import type { AnswerManage } from '../../boss/quiz/AnswerManage';
import type { bwqcModel } from '../../boss/sparring/bwqcModel';
import type { VipBossModel } from '../../boss/VipBossModel';
import type { BoPvPModel } from '../../boss/world/BoPvPModel';
import type { ConfigStore } from '../../config/ConfigDef';
import type { ItemConfig } from '../../config/records';
import { reportError } from '../../engine/base/report';
import type { userAchievement } from '../../events/achievements/userAchievement';
import type { ZhanLingModel } from '../../events/battle_pass/ZhanLingModel';
import type { ZhuanZhiModel } from '../../events/class_change/ZhuanZhiModel';
import type { AdventureLogModel } from '../../events/task_events/AdventureLogModel';
import type { DragonTreasureModel } from '../../events/task_events/DragonTreasureModel';
import type { UserFb } from '../../fb/campaign/UserFb';
import type { ExpFbModel } from '../../fb/daily/ExpFbModel';
import type { MaterialFbModel } from '../../fb/daily/MaterialFbModel';
import type { PersonalBossModel } from '../../fb/daily/PersonalBossModel';
import type { WildModel } from '../../fb/daily/WildModel';
import type { JianMenGuanModel } from '../../fb/event/JianMenGuanModel';
import type { NightAttackModel } from '../../fb/event/NightAttackModel';
import type { RankModel } from '../../fb/event/RankModel';
import type { TaoFaMJModel } from '../../fb/event/TaoFaMJModel';
import type { BookTowerModel } from '../../fb/ladder/BookTowerModel';
import type { GGZJModel } from '../../fb/ladder/GGZJModel';
import type { SCYWModel } from '../../fb/ladder/SCYWModel';
import type { ZhuanZhiTowerModel } from '../../fb/ladder/ZhuanZhiTowerModel';
import type { RedCliffModel } from '../../fb/pass/RedCliffModel';
import type { SiShuiGuanModel } from '../../fb/pass/SiShuiGuanModel';
import type { FightModel } from '../../fight/model/FightModel';
import type { RaidModel } from '../../fight/result/RaidModel';
import type { GeneralModel } from '../../general/GeneralModel';
import type { DispatchModel } from '../../general_gear/dispatch/DispatchModel';
import type { MagicWeaponModel } from '../../general_gear/divine_weapon/MagicWeaponModel';
import type { HeroEquipModel } from '../../general_gear/equipment/HeroEquipModel';
import type { NewHandbookModel } from '../../general_gear/handbook/NewHandbookModel';
import type { MingjiangluModel } from '../../general_gear/record/MingjiangluModel';
import type { HeroTreasureModel } from '../../general_gear/treasure/HeroTreasureModel';
import type { GeneralGemModel } from '../../general_growth/gem/GeneralGemModel';
import type { GeneralSoulModel } from '../../general_growth/soul/GeneralSoulModel';
import type { JiangXingDropModel } from '../../general_growth/star/JiangXingDropModel';
import type { JiangXingModel } from '../../general_growth/star/JiangXingModel';
import type { GcldModel } from '../../guild/conquest/GcldModel';
import type { GangMapModel } from '../../guild/GangMapModel';
import type { GangModel } from '../../guild/GangModel';
import type { GangMineTeamModel } from '../../guild/team/GangMineTeamModel';
import type { GuildWarModel } from '../../guild/war/GuildWarModel';
import type { adModel } from '../../hud/adModel';
import type { GuideUtil } from '../../hud/guide/GuideUtil';
import type { KuaFuGuideModel } from '../../hud/guide/KuaFuGuideModel';
import type { Notice } from '../../hud/main/Notice';
import type { UserTask } from '../../hud/quest/UserTask';
import type { DeityEquipModel } from '../../items/deity/DeityEquipModel';
import type { ForgeModel } from '../../items/forge/ForgeModel';
import type { UserBag } from '../../items/UserBag';
import type { Arena } from '../../pvp/arena/Arena';
import type { ArenaWorldModel } from '../../pvp/arena/ArenaWorldModel';
import type { QujingModel } from '../../pvp/escort/QujingModel';
import type { NmrqModel } from '../../pvp/invasion/NmrqModel';
import type { RankingModel } from '../../pvp/ranking/RankingModel';
import type { CrossBattleTeamModel } from '../../pvp/team/CrossBattleTeamModel';
import type { CrossTeamModel } from '../../pvp/team/CrossTeamModel';
import type { GuildTeamModel } from '../../pvp/team/GuildTeamModel';
import type { vlwsModel } from '../../pvp/tournament/vlwsModel';
import type { InviteFriendModel } from '../../recharge/host/InviteFriendModel';
import type { PlatformAwardModel } from '../../recharge/host/PlatformAwardModel';
import type { RechargeModel } from '../../recharge/RechargeModel';
import type { goldSystemModel } from '../../recharge/vip/goldSystemModel';
import type { VipModel } from '../../recharge/vip/VipModel';
import type { FuliModel } from '../../recharge/welfare/FuliModel';
import type { JLMYModel } from '../../recharge/welfare/funds/JLMYModel';
import type { PeopleGroupModel } from '../../recharge/welfare/funds/PeopleGroupModel';
import type { OpenDayGifModel } from '../../recharge/welfare/OpenDayGifModel';
import type { BaGuaPModel } from '../../role_growth/bagua/BaGuaPModel';
import type { NewDunShuModel } from '../../role_growth/dunshu/NewDunShuModel';
import type { NewZhenFaModel } from '../../role_growth/formation/NewZhenFaModel';
import type { RoleGodSoldierModel } from '../../role_growth/god_soldier/RoleGodSoldierModel';
import type { GuardModel } from '../../role_growth/guard/GuardModel';
import type { guanghuanModel } from '../../role_growth/halo/guanghuanModel';
import type { DunshuModel } from '../../role_growth/holy_sword/DunshuModel';
import type { RideModel } from '../../role_growth/ride/RideModel';
import type { AuctionModel } from '../../shop/auction/AuctionModel';
import type { ExchangeModel } from '../../shop/exchange/ExchangeModel';
import type { AdvancedGiftModel } from '../../shop/gift/advancement/AdvancedGiftModel';
import type { GodPieModel } from '../../shop/gift/offers/GodPieModel';
import type { ConditionGiftModel } from '../../shop/gift/packs/ConditionGiftModel';
import type { GrowUpGiftModel } from '../../shop/gift/packs/GrowUpGiftModel';
import type { PetBagModel } from '../../shop/gift/packs/PetBagModel';
import type { ZeroPurchaseModel } from '../../shop/gift/zeroCost/ZeroPurchaseModel';
import type { QZDBModel } from '../../shop/lottery/circle/QZDBModel';
import type { TreasureHuntModel } from '../../shop/lottery/hunt/TreasureHuntModel';
import type { CrazyLuckDrawModel } from '../../shop/lottery/tenDraws/CrazyLuckDrawModel';
import type { LuckturntableModel } from '../../shop/lottery/turntable/LuckturntableModel';
import type { ShopManage } from '../../shop/ShopManage';
import type { Chat } from '../../social/chat/Chat';
import type { FriendModel } from '../../social/friend/FriendModel';
import type { MailModel } from '../../social/mail/MailModel';
import type { PlayerInfoModel } from '../../social/player/PlayerInfoModel';
import type { ViewManager } from '../../ui/framework/ViewManager';
import type { ViewManagerImpl } from '../../ui/framework/ViewManagerImpl';
import type { UserTips } from '../../ui/tips/UserTips';
import type { StageUtils } from '../display/StageUtils';
import type { MessageCenter } from '../events/MessageCenter';
import type { FuncOpenModel } from '../funcopen/FuncOpenModel';
import type { RoleMgr } from '../login/RoleMgr';
import { MONEYCONST_TO_ITEMCOFIG } from '../money/MoneyConst';
import type { SoundManager } from '../sound/SoundManager';
import type { GameServer } from '../time/GameServer';
import type { BaseSystem } from './BaseSystem';
import type { Connection } from './connection';

/** What lies above this folder and is handed in at start-up. */
export interface GameParts {
  /** Fills the members below. */
  createModules(): void;
  createFightModel(): FightModel;
  readonly config: ConfigStore;
}

/** The one place from which the client's managers and models are reached. It knows them by type only. */
export class GG {
  static TreasureHuntModel: TreasureHuntModel;
  static GuideUtil: GuideUtil;
  static Notice: Notice;
  static MessageCenter: MessageCenter;
  static GameServer: GameServer;
  static ViewManager: ViewManager;
  static ViewManagerImpl: ViewManagerImpl;
  static Chat: Chat;
  static actorModel: ActorModel;
  static SubRoles: SubRoles;
  static RoleMgr: RoleMgr;
  static StageUtils: StageUtils;
  static UserFb: UserFb;
  static userAchievement: userAchievement;
  static UserTips: UserTips;
  static GameLogic: GameLogic;
  static RaidModel: RaidModel;
  static UserTask: UserTask;
  static MailModel: MailModel;
  static UserEquip: UserEquip;
  static FuncOpenModel: FuncOpenModel;
  static UserRole: UserRole;
  static ForgeModel: ForgeModel;
  static UserBag: UserBag;
  static ShopManage: ShopManage;
  static UserTitle: UserTitle;
  static NewActivityModel: NewActivityModel;
  static FuliModel: FuliModel;
  static CrossPublicBossModel: CrossPublicBossModel;
  static BossModel: BossModel;
  static GodPieModel: GodPieModel;
  static BoPvPModel: BoPvPModel;
  static VipBossModel: VipBossModel;
  static Arena: Arena;
  static DunshuModel: DunshuModel;
  static AnswerController: AnswerController;
  static AnswerManage: AnswerManage;
  static RechargeModel: RechargeModel;
  static RankingModel: RankingModel;
  static GangModel: GangModel;
  static GangMapModel: GangMapModel;
  static QujingModel: QujingModel;
  static DailyModel: DailyModel;
  static PlayerInfoModel: PlayerInfoModel;
  static VipModel: VipModel;
  static GuildTeamModel: GuildTeamModel;
  static CrossTeamModel: CrossTeamModel;
  static GangMineTeamModel: GangMineTeamModel;
  static CrossBattleTeamModel: CrossBattleTeamModel;
  static ghModel: guanghuanModel;
  static bwqcModel: bwqcModel;
  static roleSkinModel: roleSkinModel;
  static goldSystemModel: goldSystemModel;
  static adModel: adModel;
  static ActivityModel: ActivityModel;
  static ActivityKaiFuModel: ActivityKaiFuModel;
  static FriendModel: FriendModel;
  static ExchangeModel: ExchangeModel;
  static AuctionModel: AuctionModel;
  static OpenDayGifModel: OpenDayGifModel;
  static CityModel: MainCityModel;
  static ActivityCityModel: ActivityCityModel;
  static HangMapModel: HangMapModel;
  static SoundManager: SoundManager;
  static UserPosition: UserPosition;
  static RoleSkillData: RoleSkillData;
  static HeroEquipModel: HeroEquipModel;
  static DeityEquipModel: DeityEquipModel;
  static RideModel: RideModel;
  static ZeroPurchaseModel: ZeroPurchaseModel;
  static RoleGodSoldierModel: RoleGodSoldierModel;
  static GrowUpGiftModel: GrowUpGiftModel;
  static GuardModel: GuardModel;
  static AdvancedGiftModel: AdvancedGiftModel;
  static WildModel: WildModel;
  static GGZJModel: GGZJModel;
  static SCYWModel: SCYWModel;
  static MaterialFbModel: MaterialFbModel;
  static PersonalBossModel: PersonalBossModel;
  static ExpFbModel: ExpFbModel;
  static QZDBModel: QZDBModel;
  static HeroTreasureModel: HeroTreasureModel;
  static JLMYModel: JLMYModel;
  static DispatchModel: DispatchModel;
  static LuckturntableModel: LuckturntableModel;
  static ZhanLingModel: ZhanLingModel;
  static SevenDayThemeModel: SevenDayThemeModel;
  static DragonTreasureModel: DragonTreasureModel;
  static AdventureLogModel: AdventureLogModel;
  static GuildWarModel: GuildWarModel;
  static KuaFuGuideModel: KuaFuGuideModel;
  static ChangeRoleModel: ChangedRoleModel;
  static GcldModel: GcldModel;
  static NewHandbookModel: NewHandbookModel;
  static GeneralModel: GeneralModel;
  static GeneralSoulModel: GeneralSoulModel;
  static JiangXingModel: JiangXingModel;
  static JiangXingDropModel: JiangXingDropModel;
  static NewZhenFaModel: NewZhenFaModel;
  static MingjiangluModel: MingjiangluModel;
  static NmrqModel: NmrqModel;
  static PetBagModel: PetBagModel;
  static PeopleGroupModel: PeopleGroupModel;
  static CrazyLuckDrawModel: CrazyLuckDrawModel;
  static ConditionGiftModel: ConditionGiftModel;
  static TaoFaMJModel: TaoFaMJModel;
  static ArenaWorldModel: ArenaWorldModel;
  static JianMenGuanModel: JianMenGuanModel;
  static BaGuaPModel: BaGuaPModel;
  static vlwsModel: vlwsModel;
  static SiShuiGuanModel: SiShuiGuanModel;
  static bookTowerModel: BookTowerModel;
  static NewDunShuModel: NewDunShuModel;
  static nightAttackModel: NightAttackModel;
  static rankModel: RankModel;
  static PlatformAwardModel: PlatformAwardModel;
  static InviteFriendModel: InviteFriendModel;
  static RedCliffModel: RedCliffModel;
  static MagicWeaponModel: MagicWeaponModel;
  static ZhuanZhiModel: ZhuanZhiModel;
  static ZhuanZhiTowerModel: ZhuanZhiTowerModel;
  static genGemModel: GeneralGemModel;

  static GameSocket: Connection;
  /** Absent until the first map is set up. */
  static FightModel: FightModel | undefined;
  /** Every model, in the order of construction. */
  static readonly AllModule: BaseSystem[] = [];

  private static _parts: GameParts;

  static initModule(parts: GameParts): void {
    GG._parts = parts;
    parts.createModules();
  }

  /** The tables. */
  static get Config(): ConfigStore {
    return GG._parts.config;
  }

  /** The item's row; for a currency that of the item which stands for it. */
  static GetItem(id: number): ItemConfig | undefined {
    return GG.Config.ItemConfig.Get(MONEYCONST_TO_ITEMCOFIG.get(id) ?? id);
  }

  static initFightModel(): void {
    GG.FightModel = GG._parts.createFightModel();
  }

  static getFightModel(): FightModel | undefined {
    return GG.FightModel;
  }

  /** The tables can be read. */
  static InitConfig(): void {
    GG._tellAll('InitConfig');
  }

  /** The open day of the server changed. */
  static OnDayTimer(): void {
    GG._tellAll('OnDayTimer');
  }

  /** The connection closed. */
  static OnSocketClose(): void {
    GG._tellAll('OnSocketClose');
  }

  /** A role enters the game. */
  static beginAnew(): void {
    GG._tellAll('beginAnew');
  }

  /** Reaches models that are constructed meanwhile too. One that fails does not keep the others from it. */
  private static _tellAll(signal: 'InitConfig' | 'OnDayTimer' | 'OnSocketClose' | 'beginAnew'): void {
    for (let i = 0; i < GG.AllModule.length; i++) {
      try {
        GG.AllModule[i][signal]();
      } catch (error) {
        reportError(error, signal);
      }
    }
  }
}
