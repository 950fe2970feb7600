/** The pages of this folder to which others lead, or which they show. */
export { GeneralCombSkillMainPanel } from './ui/comb/GeneralCombSkillMainPanel';
export { GeneralResolvePanel } from './ui/dismiss/GeneralResolvePanel';
export { GeneralMainPotentialPanel } from './ui/extra/GeneralMainPotentialPanel';
export { GeneralRecommendPanel } from './ui/extra/GeneralRecommendPanel';
export { GeneralMainInfoPanel } from './ui/info/GeneralMainInfoPanel';
export { GeneralZhenRongPanel } from './ui/lineup/GeneralZhenRongPanel';
export { GeneralHandbookPanel } from './ui/main/GeneralHandbookPanel';
export { GeneralMainListPanel } from './ui/main/GeneralMainListPanel';
export { GeneralRecruitPanel } from './ui/recruit/GeneralRecruitPanel';
export { VLMLMainPanel } from './ui/recruit/VLMLMainPanel';
export { GeneralCompMainPanel } from './ui/stars/GeneralCompMainPanel';
export { GeneralTransformPanel } from './ui/transform/GeneralTransformPanel';

/**
 * Merges the exports above into `PageClasses`, so that the compiler knows these pages by their
 * exported names. The module refers to its own type, so adding or renaming an export changes the
 * interface without a second edit. This is for types only and leaves nothing at run time.
 */
declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
