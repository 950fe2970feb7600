/** The windows of this folder, known by these names to everybody. */
export { BaGuaPSkillPrePanel } from './bagua/ui/BaGuaPSkillPrePanel';
export { BaGuaPTipsPanel } from './bagua/ui/BaGuaPTipsPanel';
export { BaGuaPWin } from './bagua/ui/BaGuaPWin';
export { NewDunShuDrawExtraRewdPanel } from './dunshu/ui/draw/NewDunShuDrawExtraRewdPanel';
export { NewDunShuDrawRewardPanel } from './dunshu/ui/draw/NewDunShuDrawRewardPanel';
export { NewDunShuTeQuanPanel } from './dunshu/ui/draw/NewDunShuTeQuanPanel';
export { NewDunShuEquipPanel } from './dunshu/ui/NewDunShuEquipPanel';
export { NewDunShuSkillPrePanel } from './dunshu/ui/NewDunShuSkillPrePanel';
export { NewDunShuTipsPanel } from './dunshu/ui/NewDunShuTipsPanel';
export { NewDunShuWin } from './dunshu/ui/NewDunShuWin';
export { NewZhenFaSkillPanel } from './formation/ui/NewZhenFaSkillPanel';
export { SpiritUpSkillPanel } from './god_soldier/ui/SpiritUpSkillPanel';
export { RideMainPanel } from './growth_window/ui/RideMainPanel';
export { RideSoulAttrShowWin } from './growth_window/ui/RideSoulAttrShowWin';
export { UseAttrDan } from './growth_window/ui/UseAttrDan';
export { UseUpLevelDan } from './growth_window/ui/UseUpLevelDan';
export { GuardSkillPanel } from './guard/ui/GuardSkillPanel';
export { ghSkillPanel } from './halo/ui/ghSkillPanel';
export { DunShuActShowPanel } from './holy_sword/ui/DunShuActShowPanel';
export { DunshuWin } from './holy_sword/ui/DunshuWin';
export { RideSkillPanel } from './ride/ui/RideSkillPanel';
export { ComActAndAttrUp } from './ui/ComActAndAttrUp';
export { ComAttrDetailPanel } from './ui/ComAttrDetailPanel';

/**
 * Merges the exports above into the WindowClasses interface, with each exported name as a key and
 * the type of its class as the value. DunshuWin, which DunShuTargetView opens by that name,
 * becomes such a key. A window exported above is therefore typed there without another entry, and
 * renaming an export changes the key that callers have to use.
 */
declare module '../ui/framework/windows' {
  // `typeof import` is used only as a type, so this line loads nothing at run time. The path
  // points back to this very module, which is how the list of exports is taken over whole.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
