import { FntResProxy } from '../assets/FntResProxy';
import { ImgResProxy } from '../assets/ImgResProxy';
import { checkLauncher } from '../core/host/checkLauncher';
import { LocationProperty } from '../core/host/LocationProperty';
import { launcher } from '../core/host/launcher';
import { GG } from '../core/registry/GG';
import { StageEvent } from '../engine/display/Stage';
import { type Engine, startEngine } from '../engine/render/start';
import { AvatarView } from '../scene/animation/AvatarView';
import { DragonBoneFactory } from '../scene/animation/DragonBoneFactory';
import { MovieClip } from '../scene/animation/MovieClip';
import { BaseEuiView } from '../ui/framework/BaseEuiView';
import { registeredWindows } from '../ui/framework/windowClasses';
import type { WindowName } from '../ui/framework/windows';
import { setAvatarMaker } from '../ui/widgets/avatars';
import { setClipMaker } from '../ui/widgets/clips';
import { StartMain } from './StartMain';

export { MainTestLogin } from './MainTestLogin';

/** What the page's tools and tests can reach. */
export interface RunningGame extends Engine {
  GG: typeof GG;
  /** Opens a window by its name. */
  open(name: string, ...args: unknown[]): void;
  windows(): string[];
}

/** The game cannot show this itself: its picture stands still. */
function offerReload(): void {
  launcher().WindowData.alert('画面已停止，请重新加载游戏');
  LocationProperty.Reload();
}

/**
 * Called by the launcher when the player has signed in and chosen a server. Fails when the page lacks something, or the
 * browser what it takes to draw.
 */
export async function startGame(container: HTMLElement): Promise<RunningGame> {
  checkLauncher(launcher());
  const engine = await startEngine({ parent: container });
  engine.stage.addEventListener(StageEvent.CARD_GONE, offerReload);
  ImgResProxy.install();
  FntResProxy.install();
  DragonBoneFactory.ins();
  setClipMaker((isFleeting) => MovieClip.create(isFleeting));
  setAvatarMaker(() => AvatarView.create());
  StartMain.RunGame();
  return {
    ...engine,
    GG,
    open: (name, ...args) => GG.ViewManager.open(name as WindowName, ...args),
    windows: () =>
      [...registeredWindows()].filter(([, cls]) => cls.prototype instanceof BaseEuiView).map(([name]) => name),
  };
}
