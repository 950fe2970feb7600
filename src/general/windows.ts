/** The windows of this folder, known by these names to everybody. */

export { StageSkillTipsPanel } from '../shared/general/StageSkillTipsPanel';
export { GeneralBingFuPanel } from './ui/comb/GeneralBingFuPanel';
export { GeneralBingFuSkillItemTipsWin } from './ui/comb/GeneralBingFuSkillItemTipsWin';
export { GeneralChooseCombSkillPanel } from './ui/comb/GeneralChooseCombSkillPanel';
export { GeneralCombSkillAllLevelDescPanel } from './ui/comb/GeneralCombSkillAllLevelDescPanel';
export { GeneralCombSkillInfoPanel } from './ui/comb/GeneralCombSkillInfoPanel';
export { GeneralResolveTipsWin } from './ui/dismiss/GeneralResolveTipsWin';
export { GeneralCampTeXingPanel } from './ui/extra/GeneralCampTeXingPanel';
export { GeneralCampTeXingPanel2 } from './ui/extra/GeneralCampTeXingPanel2';
export { GeneralLimitBreachWin } from './ui/extra/GeneralLimitBreachWin';
export { GeneralMagicCrystalPanel } from './ui/extra/GeneralMagicCrystalPanel';
export { GeneralResetTipWin } from './ui/extra/GeneralResetTipWin';
export { GeneralSharePanel } from './ui/extra/GeneralSharePanel';
export { GeneralYokeInfoWin } from './ui/extra/GeneralYokeInfoWin';
export { GeneralBuyPanel } from './ui/GeneralBuyPanel';
export { GeneralNotActCombinPanel } from './ui/GeneralNotActCombinPanel';
export { GeneralShowPopWin } from './ui/GeneralShowPopWin';
export { GeneralAdvancedShowPanel } from './ui/info/GeneralAdvancedShowPanel';
export { GeneralAdvanceUpPanel } from './ui/info/GeneralAdvanceUpPanel';
export { GeneralHandbookDetailPanel } from './ui/info/GeneralHandbookDetailPanel';
export { GeneralMainInfoWin } from './ui/info/GeneralMainInfoWin';
export { GeneralFormationPanel } from './ui/lineup/GeneralFormationPanel';
export { GeneralZhenRongMainWin } from './ui/lineup/GeneralZhenRongMainWin';
export { GeneralZhenRongRestraintPanel } from './ui/lineup/GeneralZhenRongRestraintPanel';
export { GeneralListAddItemPanel } from './ui/main/GeneralListAddItemPanel';
export { GeneralMainWin } from './ui/main/GeneralMainWin';
export { RecruitGetGeneralPanel } from './ui/RecruitGetGeneralPanel';
export { GeneralRateDetailsWin } from './ui/recruit/GeneralRateDetailsWin';
export { GeneralRateShowWin } from './ui/recruit/GeneralRateShowWin';
export { GeneralRecruitAddedRewardWin } from './ui/recruit/GeneralRecruitAddedRewardWin';
export { GeneralRecruitResultPanel } from './ui/recruit/GeneralRecruitResultPanel';
export { TreasureHuntMainPanel } from './ui/recruit/TreasureHuntMainPanel';
export { VLMLGenrShowPanel } from './ui/recruit/VLMLGenrShowPanel';
export { VLMLRecruitShowPanel } from './ui/recruit/VLMLRecruitShowPanel';
export { GeneralCompDetailsPanel } from './ui/stars/GeneralCompDetailsPanel';
export { GeneralCompTipsPanel } from './ui/stars/GeneralCompTipsPanel';
export { GeneralCompWin } from './ui/stars/GeneralCompWin';

/**
 * Merges the classes exported above into the interface of the window framework, so that one export
 * line is enough to make a window's name and class known to the type checker there. The relative
 * path must lead to the module that declares WindowClasses, since an augmentation adds to an
 * existing module and creates none. This block is types only and leaves nothing behind at run
 * time, so it registers and opens no window; the export lines above do load their modules.
 */
declare module '../ui/framework/windows' {
  // The inner import points back at this very module, so each exported name becomes a key and the
  // class itself, not an instance, its type: the key GeneralMainWin has the type typeof
  // GeneralMainWin. Renaming or removing an export therefore changes the keys too. The body is
  // empty because the members are inherited, and Readonly forbids assigning another class to a
  // key.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
