/*
 * Draws one skin the way its system asks: on the figure, as clips, or both if it offers both. The
 * clips are made by the first show that needs them and are reused by later calls. They last until
 * clean destroys them.
 */
import { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { part, skin, skinned } from '../../engine/ui/skin';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { generalShowPanel } from '../general/GeneralShowPanel';
import type { SkinSystem } from './skinSystems';

const SkinPreviewSkin = skin(
  'SkinPreviewSkin',
  { width: 0, height: 0, touchEnabled: false, touchThrough: true },
  group('effGroup', { width: 0, height: 0, y: -6, scaleX: 1.9, scaleY: 1.9 }),
  generalShowPanel('generalShow'),
);

/** Shows a skin where it stands on the component's origin: on a figure, or as light on the ground. */
export class SkinPreview extends skinned(Component, SkinPreviewSkin) {
  private _below: UiClip | undefined;
  private _above: UiClip | undefined;

  show(system: SkinSystem, skin: number): void {
    system.figure?.(this.generalShow, skin);
    const clips = system.clips?.(skin);
    if (!clips) return;
    const { below, above = '', scale = 1 } = clips;
    this._below ??= this.effGroup.addChildAt(createClip(false), 0);
    // Set on each call because the clip is reused: after a scale of 0.8, a skin without one must
    // return to 1.
    this._below.scaleX = this._below.scaleY = scale;
    this._below.loadFile(below);
    this._above ??= this.effGroup.addChild(createClip(false));
    this._above.loadFile(above);
  }

  clean(): void {
    this.generalShow.CleanAvatar();
    this._below?.destory();
    this._above?.destory();
    // Without this the next show would reuse the destroyed clips, as ??= creates only what is
    // undefined.
    this._below = this._above = undefined;
  }
}

export const skinPreview = part(SkinPreview);
