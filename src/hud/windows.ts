/** The windows of this folder, known by these names to everybody. */
export { CityActivity } from './city/ui/CityActivity';
export { GameCityPanel } from './city/ui/GameCityPanel';
export { NewMainCity } from './city/ui/NewMainCity';
export { NpcDialogPopWin } from './city/ui/NpcDialogPopWin';
export { SceneAllListPanel } from './city/ui/SceneAllListPanel';
export { SceneListPanel } from './city/ui/SceneListPanel';
export { TheFirstPlayerTipWin } from './city/ui/TheFirstPlayerTipWin';
export { TianJiangBox } from './city/ui/TianJiangBox';
export { PlayFunView } from './field/ui/PlayFunView';
export { VlHelperPanel } from './field/ui/VlHelperPanel';
export { BecomeStrongPanel } from './guide/ui/BecomeStrongPanel';
export { StoryDialogBaseView } from './guide/ui/StoryDialogBaseView';
export { WelComeLandingPanel } from './guide/ui/WelComeLandingPanel';
export { BagMenuPanel } from './icons/BagMenuPanel';
export { GameSceneView } from './main/ui/GameSceneView';
export { MainBottomPanel } from './main/ui/MainBottomPanel';
export { MainSupensionPanel } from './main/ui/MainSupensionPanel';
export { MainTop2Panel } from './main/ui/MainTop2Panel';
export { MainTopPanel } from './main/ui/MainTopPanel';
export { NoticeView } from './main/ui/NoticeView';
export { HangKssdWarnWin } from './sweep/ui/HangKssdWarnWin';
export { MainHangKssdShowPanel } from './sweep/ui/MainHangKssdShowPanel';
export { MainHangKssdTipPanel } from './sweep/ui/MainHangKssdTipPanel';
export { MainHangKssdWin } from './sweep/ui/MainHangKssdWin';
export { OfflineRewardWin } from './sweep/ui/OfflineRewardWin';
export { FateMainPanel } from './ui/FateMainPanel';
export { FuncOpenPreview } from './ui/FuncOpenPreview';
export { StartStory } from './ui/StartStory';

/**
 * Merges into the interface that the framework declares, so the framework's types know these
 * windows without its module having to import them. This is type information only and adds no
 * import when the program runs.
 */
declare module '../ui/framework/windows' {
  // The members come from this module's own exports, so an export added above becomes a key
  // without a second list to maintain. For example, `StartStory` gets the type of the class
  // itself, not of an instance. Renaming an export renames the key, and code that uses the old
  // name through this interface stops compiling.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
