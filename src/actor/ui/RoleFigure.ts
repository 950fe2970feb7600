import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { part, skin, skinned } from '../../engine/ui/skin';
import { DragonBonesBaseView } from '../../scene/animation/DragonBonesBaseView';
import { generalShowPanel } from '../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../shared/player/showPlayer';

const [man, woman] = ['nanzhujue', 'nvzhujue'];

const RoleFigureSkin = skin('RoleFigureSkin', { touchEnabled: false }, generalShowPanel('dressed'));

/** The player's figure as the pages of the role show it; it stands on the component's origin. */
export class RoleFigure extends skinned(Component, RoleFigureSkin) {
  private readonly _plain = this.addChild(new DragonBonesBaseView());
  private _loaded = '';

  /** Shows the moving figure; call `clean` afterwards. Fashions are shown on a mount. */
  show(size = 2.4): void {
    if (GG.roleSkinModel.currentSkinId) {
      this._load('');
      this.dressed.scaleX = this.dressed.scaleY = size / 2;
      showPlayer(this.dressed);
      return;
    }
    this.showPlain(size);
  }

  /** Without any fashion. */
  showPlain(size = 2.4): void {
    this.dressed.CleanAvatar();
    this._load(GG.SubRoles.GetRoleData()?.sex ? woman : man);
    this._plain.play('animation', 0, false, size);
  }

  clean(): void {
    this._load('');
    this.dressed.CleanAvatar();
  }

  /** Who stands there already goes on moving. */
  private _load(figure: string): void {
    if (figure === this._loaded) return;
    this._loaded = figure;
    if (figure) this._plain.loadAvatar(figure, 'animation');
    else this._plain.clean();
  }
}

export const roleFigure = part(RoleFigure);
