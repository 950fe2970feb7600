import { ResDataPath } from '../../../assets/ResDataPath';
import { clock } from '../../../engine/time/clock';
import type { Component } from '../../../engine/ui/Component';
import { createClip, type UiClip } from '../clips';

/** Width of the icons for which the effects are drawn. */
const drawnFor = 79;

/** One looping animation on an icon. Its clip exists only while the icon is on stage: windows drop icons as they are. */
export class EffectSlot {
  private _name = '';
  private _clip: UiClip | undefined;

  constructor(private readonly _icon: Component) {}

  /** An empty name ends the animation, unless it goes on within the frame: icons are emptied before they show the same. */
  show(name: string | undefined): void {
    this._name = name ?? '';
    if (this._name && this._icon.stage) this._play();
    else if (!this._name && this._clip) clock.onNextFrame(() => this._name || this._drop());
  }

  cameBack(): void {
    if (this._name) this._play();
  }

  wentAway(): void {
    this._drop();
  }

  private _play(): void {
    const { width, height } = this._icon;
    const clip = (this._clip ??= createClip(false));
    clip.scaleX = width / drawnFor;
    clip.scaleY = height / drawnFor;
    clip.x = Math.floor(width / 2);
    clip.y = Math.floor(height / 2);
    this._icon.addChild(clip);
    clip.loadFile(ResDataPath.GetUIEffePath(this._name));
  }

  private _drop(): void {
    this._clip?.destory();
    this._clip = undefined;
  }
}
