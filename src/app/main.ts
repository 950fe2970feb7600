import { FntResProxy } from '../assets/FntResProxy';
import { ImgResProxy } from '../assets/ImgResProxy';
import { checkLauncher } from '../core/host/checkLauncher';
import { type Launcher, launcher } from '../core/host/launcher';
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
import { offerReload } from './cannotStart';
import { StartMain } from './StartMain';

export { loadAhead } from './loadAhead';
export { MainTestLogin } from './MainTestLogin';

/** What the page's tools and tests can reach. */
export interface RunningGame extends Engine {
  GG: typeof GG;
  /** Opens a window by its name. */
  open(name: string, ...args: unknown[]): void;
  windows(): string[];
}

async function prepare(container: HTMLElement): Promise<Engine> {
  try {
    checkLauncher(launcher());
    return await startEngine({ parent: container });
  } catch (error) {
    // First, since the page may reload at once.
    console.error(error);
    const { WindowData = {} } = launcher() as Partial<Launcher>;
    if ('alert' in WindowData && 'Reload' in WindowData) offerReload();
    throw error;
  }
}

/**
 * Called by the launcher when the player has signed in and chosen a server. Fails when the page lacks something, or the
 * browser what it takes to draw.
 */
export async function startGame(container: HTMLElement): Promise<RunningGame> {
  const engine = await prepare(container);
  // Shown by the page, since the game cannot draw any more.
  engine.stage.addEventListener(StageEvent.CARD_GONE, () => offerReload('画面已停止，请重新加载游戏'));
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
