/** The windows of this folder, known by these names to everybody. */
export { DispatchDetail } from './dispatch/ui/DispatchDetail';
export { DispatchTipsPanel } from './dispatch/ui/DispatchTipsPanel';
export { HeroDispatch } from './dispatch/ui/HeroDispatch';
export { MagicWeaponMainWin } from './divine_weapon/ui/MagicWeaponMainWin';
export { MagicWeaponSkillPreWin } from './divine_weapon/ui/MagicWeaponSkillPreWin';
export { MagicWeaponZiZhiMainPanel } from './divine_weapon/ui/MagicWeaponZiZhiMainPanel';
export { MagicWeaponZZAttrsTipsWin } from './divine_weapon/ui/MagicWeaponZZAttrsTipsWin';
export { GeneralEquipAwakePanel } from './equipment/ui/GeneralEquipAwakePanel';
export { GeneralEquipRecastPanel } from './equipment/ui/GeneralEquipRecastPanel';
export { GeneralEquipWin } from './equipment/ui/GeneralEquipWin';
export { HeroEquipChoose } from './equipment/ui/HeroEquipChoose';
export { HeroEquipBerebornChoose } from './equipment/ui/hall/HeroEquipBerebornChoose';
export { HeroEquipBerebornReward } from './equipment/ui/hall/HeroEquipBerebornReward';
export { HeroEquipDetailMain } from './equipment/ui/hall/HeroEquipDetailMain';
export { HeroEquipDetailPanel } from './equipment/ui/hall/HeroEquipDetailPanel';
export { HeroEquipGildSkillPanel } from './equipment/ui/hall/HeroEquipGildSkillPanel';
export { HeroEquipMain } from './equipment/ui/hall/HeroEquipMain';
export { NewHandbookMainWin } from './handbook/ui/NewHandbookMainWin';
export { NewHandbookSuitPanel } from './handbook/ui/NewHandbookSuitPanel';
export { NewHandbookUpStarPanel } from './handbook/ui/NewHandbookUpStarPanel';
export { MjlAllShowPanel } from './record/ui/MjlAllShowPanel';
export { MjlSwAttrsShowPanel } from './record/ui/MjlSwAttrsShowPanel';
export { MjlUpLvPanel } from './record/ui/MjlUpLvPanel';
export { HeroBwAttrsPreviewPanel } from './treasure/ui/HeroBwAttrsPreviewPanel';
export { HeroBwChoose } from './treasure/ui/HeroBwChoose';
export { HeroBwDetail } from './treasure/ui/HeroBwDetail';
export { HeroBwSkillPreviewPanel } from './treasure/ui/HeroBwSkillPreviewPanel';
export { HeroTreasureWin } from './treasure/ui/HeroTreasureWin';
export { RecoinSkillTips } from './treasure/ui/RecoinSkillTips';
export { HeroBwUpQuaCampChoosePanel } from './treasure/ui/workshop/HeroBwUpQuaCampChoosePanel';
export { HeroBwUpQuaChoosePanel } from './treasure/ui/workshop/HeroBwUpQuaChoosePanel';
export { HeroBwWishSkillChoosePanel } from './treasure/ui/workshop/HeroBwWishSkillChoosePanel';

/**
 * Adds to the `WindowClasses` interface of the framework by declaration merging. This exists for
 * the type checker alone and leaves nothing at run time, so it does not itself register or load a
 * window.
 */
declare module '../ui/framework/windows' {
  // `typeof import('./windows')` is the type of this very module, with one property for each
  // exported value, so the export list above is the single place to maintain. An added export
  // becomes a member of `WindowClasses` with no change here, and a renamed one changes its key:
  // exporting `RecoinSkillTips` yields the key 'RecoinSkillTips', the same string with which the
  // wish panel opens that window. The body is empty because the members all come through
  // `extends`.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
