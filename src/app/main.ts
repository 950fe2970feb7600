import { FntResProxy } from '../assets/FntResProxy';
import { ImgResProxy } from '../assets/ImgResProxy';
import { type Engine, startEngine } from '../engine/render/start';
import { DragonBoneFactory } from '../scene/DragonBoneFactory';
import { StartMain } from './StartMain';

/** Called by the launcher when the player has signed in and chosen a server. */
export async function startGame(container: HTMLElement): Promise<Engine> {
  const engine = await startEngine({ parent: container });
  ImgResProxy.install();
  FntResProxy.install();
  DragonBoneFactory.ins();
  StartMain.RunGame();
  return engine;
}
