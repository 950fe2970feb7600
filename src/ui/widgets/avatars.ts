import { Container } from '../../engine/display/Container';

/** A figure in a window. */
export interface UiAvatar extends Container {
  /** Shows a body by its avatar id. */
  loadAvatar(avatarId: number | string): void;
  destory(): void;
}

/** Nobody to be seen: for tests without figures. */
class NoAvatar extends Container implements UiAvatar {
  loadAvatar(): void {}
  destory(): void {
    this.removeFromParent();
  }
}

let make: () => UiAvatar = () => new NoAvatar();

/** The figures lie with the scene, above this folder, and hand themselves in. */
export function setAvatarMaker(maker: typeof make): void {
  make = maker;
}

export const createAvatar = (): UiAvatar => make();
