import { ActionKey } from '../../battle/constants/actions';
import { Component } from '../../engine/ui/Component';
import { AvatarView } from '../../scene/animation/AvatarView';

/** Figures stand larger in windows than on maps. */
const windowScale = 1 / 0.7;

/** Shows a mount that waits for its rider, on the component's origin. */
export class RideShowPanel extends Component {
  private _view: AvatarView | undefined;

  SetUpdateAvatarId(avatar: number): void {
    this._ensureView().loadAvatar(avatar, ActionKey.SteadyRide);
  }

  SetBody(avatar: number): void {
    this.SetUpdateAvatarId(avatar);
  }

  /** In another size. */
  SetBodyId(avatar: number, scale = 0.6): void {
    this.SetUpdateAvatarId(avatar);
    this._view!.scaleX = this._view!.scaleY = scale;
  }

  CleanAvatar(): void {
    this._view?.clean();
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._view?.destory();
    this._view = undefined;
  }

  private _ensureView(): AvatarView {
    if (this._view) return this._view;
    this._view = this.addChild(AvatarView.create(false));
    this._view.scaleX = this._view.scaleY = windowScale;
    this._view.touchEnabled = this._view.touchChildren = false;
    return this._view;
  }
}
