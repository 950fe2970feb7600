import type { Models } from '../core/registry/GG';

/**
 * The order in which models are constructed. Signals of the registry reach them in this order, and so do pushes that
 * several take. It need not name new ones: they follow these.
 */
// biome-ignore format: one name a line would be a long way to read
export const modelOrder: readonly (keyof Models)[] = [
  'TreasureHuntModel', 'GuideUtil', 'Notice', 'MessageCenter', 'GameServer', 'ViewManager', 'ViewManagerImpl', 'Chat',
  'GameLogic', 'actorModel', 'SubRoles', 'RoleMgr', 'StageUtils', 'UserFb', 'userAchievement', 'UserTips',
  'RaidModel', 'UserTask', 'MailModel', 'UserEquip', 'FuncOpenModel', 'UserRole', 'ForgeModel', 'UserBag',
  'ShopManage', 'UserTitle', 'NewActivityModel', 'FuliModel', 'CrossPublicBossModel', 'BossModel', 'GodPieModel',
  'BoPvPModel', 'VipBossModel', 'Arena', 'DunshuModel', 'AnswerController', 'AnswerManage', 'RechargeModel',
  'RankingModel', 'GangModel', 'GangMapModel', 'QujingModel', 'DailyModel', 'PlayerInfoModel', 'VipModel',
  'GuildTeamModel', 'CrossTeamModel', 'GangMineTeamModel', 'CrossBattleTeamModel', 'ghModel', 'bwqcModel',
  'roleSkinModel', 'goldSystemModel', 'adModel', 'ActivityModel', 'ActivityKaiFuModel', 'FriendModel',
  'ExchangeModel', 'AuctionModel', 'OpenDayGifModel', 'CityModel', 'ActivityCityModel', 'HangMapModel',
  'SoundManager', 'UserPosition', 'RoleSkillData', 'HeroEquipModel', 'DeityEquipModel', 'RideModel',
  'ZeroPurchaseModel', 'RoleGodSoldierModel', 'GrowUpGiftModel', 'GuardModel', 'AdvancedGiftModel', 'WildModel',
  'GGZJModel', 'SCYWModel', 'MaterialFbModel', 'PersonalBossModel', 'ExpFbModel', 'QZDBModel', 'HeroTreasureModel',
  'JLMYModel', 'DispatchModel', 'LuckturntableModel', 'ZhanLingModel', 'SevenDayThemeModel', 'DragonTreasureModel',
  'AdventureLogModel', 'GuildWarModel', 'KuaFuGuideModel', 'ChangeRoleModel', 'GcldModel', 'NewHandbookModel',
  'GeneralModel', 'GeneralSoulModel', 'JiangXingModel', 'JiangXingDropModel', 'NewZhenFaModel', 'MingjiangluModel',
  'NmrqModel', 'PetBagModel', 'PeopleGroupModel', 'CrazyLuckDrawModel', 'ConditionGiftModel', 'TaoFaMJModel',
  'ArenaWorldModel', 'JianMenGuanModel', 'BaGuaPModel', 'vlwsModel', 'SiShuiGuanModel', 'bookTowerModel',
  'NewDunShuModel', 'nightAttackModel', 'rankModel', 'PlatformAwardModel', 'InviteFriendModel', 'RedCliffModel',
  'MagicWeaponModel', 'ZhuanZhiModel', 'ZhuanZhiTowerModel', 'genGemModel',
];
