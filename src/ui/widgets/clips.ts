import { DisplayObject } from '../../engine/display/DisplayObject';

/** A frame animation in a window. Its pictures load by themselves; it takes no touches. */
export interface UiClip extends DisplayObject {
  /** Plays an interface effect once, or without end. */
  loadUIEft(name: string): void;
  loadUIEftLoop(name: string): void;
  /** Plays the animation at a path without extension; -1 is without end. `onReady` comes once it is to be seen. */
  loadFile(path: string, autoPlay?: boolean, playCount?: number, onReady?: () => void, owner?: unknown): void;
  /** Takes the clip off the screen, for others to use. */
  destory(): void;
}

/** Nothing to be seen: for tests without pictures. */
class NoClip extends DisplayObject implements UiClip {
  loadUIEft(): void {}
  loadUIEftLoop(): void {}
  loadFile(): void {}
  destory(): void {
    this.removeFromParent();
  }
}

let make: (autoDestroy: boolean) => UiClip = () => new NoClip();

/** The clips lie with the scene, above this folder, and hand themselves in. */
export function setClipMaker(maker: typeof make): void {
  make = maker;
}

/** Destroys itself, if it is to, when it has played or leaves the stage. */
export function createClip(autoDestroy = true): UiClip {
  return make(autoDestroy);
}
