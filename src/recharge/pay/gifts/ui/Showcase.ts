import { ResDataPath } from '../../../../assets/ResDataPath';
import { Component } from '../../../../engine/ui/Component';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { RideShowPanel } from '../../../../shared/growth/RideShowPanel';
import { showPlayer } from '../../../../shared/player/showPlayer';
import { createClip, type UiClip } from '../../../../ui/widgets/clips';
import { loopingEffect } from '../../../../ui/widgets/small/LoopingEffect';
import type { ShowcaseRow } from '../tables';

const rideShowPanel = part(RideShowPanel);

const [width, height] = [480, 380];
const feet = { x: width / 2, y: height - 60 } as const;

const ShowcaseSkin = skin(
  'ShowcaseSkin',
  { width, height, touchEnabled: false, touchChildren: false },
  loopingEffect('light', { width: 160, height: 160, horizontalCenter: 0, verticalCenter: 0 }),
  image('picture', { horizontalCenter: 0, verticalCenter: 0 }),
  generalShowPanel('figure', feet),
  rideShowPanel('ride', feet),
);

/** What a row's `showtype` stands for. */
enum Show {
  Picture,
  Figure,
  Weapon,
  Ride,
  Player,
}

const behindFigures = 'eff_ui_huodechengjiang_beibu';
const playerScale = 0.9;
const weaponScale = 4;

/** The best of some rewards, large: a picture, a general, the light of a weapon, a mount, or the player in a look. */
export class Showcase extends skinned(Component, ShowcaseSkin) {
  private _weapon: UiClip | undefined;
  private _shown = '';

  /** What is shown already goes on moving. */
  show({ showtype = Show.Picture, show = '', weapon }: ShowcaseRow): void {
    const [what = ''] = [show].flat();
    const shown = [showtype, what, weapon].join();
    if (shown === this._shown) return;
    this.clean();
    this._shown = shown;
    this.light.show([Show.Figure, Show.Ride, Show.Player].includes(showtype) ? behindFigures : '');
    switch (showtype) {
      case Show.Picture:
        this.picture.source = String(what);
        break;
      case Show.Figure:
        if (what) this.figure.SetUpdateAvatarId(what);
        break;
      case Show.Weapon:
        this._playWeapon(what);
        break;
      case Show.Ride:
        this.ride.SetBody(Number(what));
        break;
      case Show.Player:
        this.figure.scaleX = this.figure.scaleY = playerScale;
        showPlayer(this.figure, { fashion: Number(what), weapon });
    }
  }

  clean(): void {
    this._shown = '';
    this.picture.source = '';
    this.figure.CleanAvatar();
    this.figure.scaleX = this.figure.scaleY = 1;
    this.ride.CleanAvatar();
    this._weapon?.destory();
    this._weapon = undefined;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.clean();
  }

  private _playWeapon(name: string | number): void {
    this._weapon = this.addChild(createClip(false));
    this._weapon.x = width / 2;
    this._weapon.y = height / 2;
    this._weapon.scaleX = this._weapon.scaleY = weaponScale;
    this._weapon.loadFile(ResDataPath.GetWeaponUIEffec(name), true, -1);
  }
}

export const showcase = part(Showcase);
