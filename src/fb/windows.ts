/** The windows of this folder, known by these names to everybody. */

export { CustomDetailtPanle } from './campaign/ui/chapters/CustomDetailtPanle';
export { CustomEMeypPanle } from './campaign/ui/chapters/CustomEMeypPanle';
export { NewCustomMain } from './campaign/ui/chapters/NewCustomMain';
export { NewCustomMainOld } from './campaign/ui/chapters/NewCustomMainOld';
export { FightBossRewardPanel } from './campaign/ui/FightBossRewardPanel';
export { fightBossInfoView } from './campaign/ui/fightBossInfoView';
export { NewMapMain } from './campaign/ui/map/NewMapMain';
export { GuanQiaRankPanel } from './campaign/ui/ranks/GuanQiaRankPanel';
export { mapRankPanle } from './campaign/ui/ranks/mapRankPanle';
export { ExpBossP } from './daily/ui/experience/ExpBossP';
export { ExpFbPanel } from './daily/ui/experience/ExpFbPanel';
export { TimeReadyPanel } from './daily/ui/experience/TimeReadyPanel';
export { FbLayer } from './daily/ui/hub/FbLayer';
export { WildFbPanel } from './daily/ui/hunt/WildFbPanel';
export { AdvancedFbPanel } from './daily/ui/materials/AdvancedFbPanel';
export { MaterialFbPanel } from './daily/ui/materials/MaterialFbPanel';
export { SyqjFbPanel } from './daily/ui/materials/SyqjFbPanel';
export { JianMenGuanBoxShowPanel } from './event/ui/expedition/JianMenGuanBoxShowPanel';
export { JianMenGuanChoosePanel } from './event/ui/expedition/JianMenGuanChoosePanel';
export { JianMenGuanFormationPanel } from './event/ui/expedition/JianMenGuanFormationPanel';
export { JianMenGuanMainPanel } from './event/ui/expedition/JianMenGuanMainPanel';
export { JianMenGuanPreviewPanel } from './event/ui/expedition/JianMenGuanPreviewPanel';
export { NightAttackRankAwardWin } from './event/ui/night/NightAttackRankAwardWin';
export { NightAttackRecordPanle } from './event/ui/night/NightAttackRecordPanle';
export { NightAttackRobPanle } from './event/ui/night/NightAttackRobPanle';
export { TaoFaFirstPassPanel } from './event/ui/team/TaoFaFirstPassPanel';
export { TaoFaMJChallengeWin } from './event/ui/team/TaoFaMJChallengeWin';
export { TaoFaMJWin } from './event/ui/team/TaoFaMJWin';
export { ScywRewardWin } from './ladder/ui/drill/ScywRewardWin';
export { GGZJLotteryWin } from './ladder/ui/heaven/GGZJLotteryWin';
export { GGZJRankPanel } from './ladder/ui/heaven/GGZJRankPanel';
export { GGZJRewardWin } from './ladder/ui/heaven/GGZJRewardWin';
export { BookTowerActPanel } from './ladder/ui/towers/BookTowerActPanel';
export { BookTowerRankAwardWin, ZhuanZhiTowerRankAwardWin } from './ladder/ui/towers/TowerRankAwardWin';
export { BookTowerRankPanel, ZhuanZhiTowerRankPanel } from './ladder/ui/towers/TowerRankPanel';
export { BookTowerRewardWin, ZhuanZhiTowerRewardWin } from './ladder/ui/towers/TowerRewardWin';
export { ZzLayer } from './ladder/ui/ZzLayer';
export { RedCliffShopBuy } from './pass/ui/armory/RedCliffShopBuy';
export { RedCliffShopPanel } from './pass/ui/armory/RedCliffShopPanel';
export { RedCliffFightPanel } from './pass/ui/redCliff/RedCliffFightPanel';
export { RedCliffRankPanel } from './pass/ui/redCliff/RedCliffRankPanel';
export { RedCliffSecretPanel } from './pass/ui/redCliff/RedCliffSecretPanel';
export { RedCliffSweepPanel } from './pass/ui/redCliff/RedCliffSweepPanel';
export { RedCliffSweepResultPanel } from './pass/ui/redCliff/RedCliffSweepResultPanel';
export { SiShuiBuffTipsPanel } from './pass/ui/sishui/SiShuiBuffTipsPanel';
export { SiShuiGuanWin } from './pass/ui/sishui/SiShuiGuanWin';
export { SiShuiPassRewardPanel } from './pass/ui/sishui/SiShuiPassRewardPanel';
export { SiShuiRankPanel } from './pass/ui/sishui/SiShuiRankPanel';
export { SiShuiSeckillPanel } from './pass/ui/sishui/SiShuiSeckillPanel';
export { SiShuiSelectGenrPanel } from './pass/ui/sishui/SiShuiSelectGenrPanel';
export { SiShuiShopPanel } from './pass/ui/sishui/SiShuiShopPanel';
export { SiShuiYaoShuiPanel } from './pass/ui/sishui/SiShuiYaoShuiPanel';

/**
 * Makes the exports above known to the type checker as members of `WindowClasses`, which is
 * declared in the framework. The block is types only and leaves nothing behind at run time; what
 * loads the classes is whoever imports this module. The path is relative to this folder and has to
 * go on naming the module that declares the interface, or the merge no longer reaches it. An
 * export added above becomes a key without any change here, and one that is renamed or removed
 * changes the keys for everybody who uses them.
 */
declare module '../ui/framework/windows' {
  // `./windows` is this very module, so the interface is derived from its own list of exports: the
  // key is the exported name and the value is the type of the class itself, not of an instance.
  // `ExpBossP`, for example, becomes a read-only key that holds the constructor type of that
  // class. Two classes exported from one source, such as the two of `TowerRankPanel`, get a key
  // each. Names must not clash with those that other declarations merge into the same interface:
  // one key with two different types is a compile error.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
