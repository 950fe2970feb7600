import { part } from '../../../engine/ui/skin';
import { Component } from '../../framework/Component';
import { createAvatar, type UiAvatar } from '../avatars';

/** Figures are drawn for a scene that is shown smaller. */
const scale = 1 / 0.7;

/** Shows a figure while it is on screen. */
export class PetShowPanel extends Component {
  private _view: UiAvatar | undefined;

  SetUpdateAvatarId(avatarId: number | string): void {
    this._view ??= this._create();
    this._view.loadAvatar(avatarId);
  }

  protected override delEvents(): void {
    this._view?.destory();
    this._view = undefined;
  }

  private _create(): UiAvatar {
    const view = this.addChild(createAvatar());
    view.scaleX = view.scaleY = scale;
    view.touchEnabled = view.touchChildren = false;
    return view;
  }
}

export const petShowPanel = part(PetShowPanel);
