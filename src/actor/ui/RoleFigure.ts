import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { part } from '../../engine/ui/skin';
import { DragonBonesBaseView } from '../../scene/animation/DragonBonesBaseView';

const [man, woman] = ['nanzhujue', 'nvzhujue'];

/** The player's figure as the pages of the role show it; it stands on the component's origin. */
export class RoleFigure extends Component {
  private readonly _view = new DragonBonesBaseView();

  constructor() {
    super();
    this.touchEnabled = false;
    this.addChild(this._view);
  }

  /** Lets the figure move. It has to be cleaned again. */
  show(size = 2.4): void {
    this._view.loadAvatar(GG.SubRoles.GetRoleData()?.sex ? woman : man, 'animation');
    this._view.play('animation', 0, false, size);
  }

  clean(): void {
    this._view.clean();
  }
}

export const roleFigure = part(RoleFigure);
