import { ResDataPath } from '../../assets/ResDataPath';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { GG } from '../../core/registry/GG';
import type { ArmatureDisplay } from '../../engine/armature/Armature';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { FightActionManager } from '../../fight/engine/FightActionManager';
import { DragonBoneFactory } from '../../scene/DragonBoneFactory';
import { ActionKey } from '../../scene/things/constants/actions';

const GeneralShowPanelSkin = skin(
  'GeneralShowPanelSkin',
  { touchEnabled: false, touchThrough: true },
  image('shadow', {
    source: ResDataPath.GetShadowByUI(),
    width: 150,
    height: 60,
    anchorOffsetX: 75,
    anchorOffsetY: 30,
  }),
);

/** Figures stand a little larger in windows than on maps. */
const windowScale = 1 / 0.7;

/** Shows a figure in a window. It stands on the component's origin. */
export class GeneralShowPanel extends skinned(Component, GeneralShowPanelSkin) {
  private _figure: ArmatureDisplay | undefined;
  /** What is asked for; files that come late for something else are not shown. */
  private _wanted = '';

  /** The player in a fashion, on a ride. */
  SetUpdateAvatarId2(sex: number, fashion: number, _weapon = 0, _level = 0, ride = 0): void {
    this._show(GG.roleSkinModel.getRoleSkinName(sex, fashion, ride), ActionKey.Steady);
  }

  SetUpdateRideId(rideId: number): void {
    this._show(GG.Config.RideBasicsConfig?.[rideId]?.mountsmod, ActionKey.SteadyRide);
  }

  CleanAvatar(): void {
    this._wanted = '';
    this.shadow.visible = false;
    this._figure?.armature.dispose();
    this._figure = undefined;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.CleanAvatar();
  }

  private _show(avatar: number | undefined, key: string): void {
    const wanted = `${avatar}.${key}`;
    if (wanted === this._wanted) return;
    this.CleanAvatar();
    const info = FightActionManager.instance.getPlayerFightInfo(avatar);
    if (!info) return;
    this._wanted = wanted;
    this.shadow.visible = true;
    const action =
      info.actions.get(key) ?? info.actions.get(ActionKey.Steady) ?? info.actions.get(ActionKey.SteadyRide);
    ResLoadManager.instance.loadDragonbonesList([info.res], () => {
      if (wanted !== this._wanted) return;
      const figure = DragonBoneFactory.ins().has(info.res)?.buildDisplay(info.viewName);
      if (!figure) return;
      this._figure = this.addChild(figure);
      figure.scaleX = figure.scaleY = windowScale * (action?.scale ?? 1);
      figure.animation.play(action?.actionKey);
    });
  }
}

export const generalShowPanel = part(GeneralShowPanel);
