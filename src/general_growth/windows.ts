/** The windows of this folder, known by these names to everybody. */
export { GeneralGemDressPanel } from './gem/ui/GeneralGemDressPanel';
export { GeneralGemResolvePanel } from './gem/ui/GeneralGemResolvePanel';
export { GeneralGemTips } from './gem/ui/GeneralGemTips';
export { GeneralGemMainWin } from './gem/ui/training/GeneralGemMainWin';
export { GeneralGemStarChoosePanel } from './gem/ui/training/GeneralGemStarChoosePanel';
export { GeneralSoulCastSoulDetailPanel } from './soul/ui/GeneralSoulCastSoulDetailPanel';
export { GeneralSoulMainWin } from './soul/ui/GeneralSoulMainWin';
export { GeneralSoulSkillTipsPanel } from './soul/ui/GeneralSoulSkillTipsPanel';
export { GeneralSoulStoneSuitWin } from './soul/ui/GeneralSoulStoneSuitWin';
export { JiangXingChoosePanel } from './star/ui/JiangXingChoosePanel';
export { JiangXingMainPanel } from './star/ui/JiangXingMainPanel';
export { JiangXingPreview } from './star/ui/JiangXingPreview';
export { JiangXingResolvePanelPanel } from './star/ui/JiangXingResolvePanelPanel';
export { JXNewStrengthPanel } from './star/ui/JXNewStrengthPanel';
export { JXResloveTipPanel } from './star/ui/JXResloveTipPanel';
export { JXStrengthAddMaterialPanel } from './star/ui/JXStrengthAddMaterialPanel';
export { JXTipsPanel } from './star/ui/JXTipsPanel';
export { JxAttrsShowWin } from './star/ui/JxAttrsShowWin';
export { JxGetRewardPanel } from './star/ui/JxGetRewardPanel';
export { StarSoulResonPanel } from './star/ui/StarSoulResonPanel';
export { StarSoulPanel } from './star/ui/soul/StarSoulPanel';

/**
 * Merges the exports above into the shared `WindowClasses` interface, so that a window's export
 * name becomes a key and its class the type of that key. This exists for the type checker alone
 * and registers nothing at run time.
 */
declare module '../ui/framework/windows' {
  // The import names this very module, so a new export line above is enough to make a window
  // known, and renaming one changes its key for everybody. Another folder that merges a different
  // class under the same name breaks the compilation.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
