import { GG } from '../../../core/registry/GG';
import { type Button, button } from '../../../engine/ui/Button';
import type { Image } from '../../../engine/ui/Image';
import type { List } from '../../../engine/ui/List';
import { image } from '../../../engine/ui/parts';
import { PlatformAwardConst } from '../PlatformAwardConst';
import { PlatAwardState, type PlatformAwardType } from '../PlatformAwardModel';
import { actionPlace, actionSkin } from './actionSkin';
import { TrackedPopup } from './TrackedPopup';

/** Something that the page around the game lets the player do. */
export interface PlatformAction {
  type: PlatformAwardType;
  /** Label of the button, until it is done. */
  label: string;
  /** The text for the player when it fails. */
  failure: string;
  /** Asks the page, which may call back late, more than once, or never. */
  run(success: () => void, failure: () => void): void;
}

export const platformAwardSkin = (name: string, look: Parameters<typeof actionSkin>[1]) =>
  actionSkin(
    name,
    look,
    button('btnGo', { ...actionPlace, width: 220, height: 66 }),
    image('imgGained', { ...actionPlace, source: 'tyzy_syicon_ylq', visible: false }),
  );

/** Base of popups that reward something the player does on the platform: first he does it, then he takes the reward. */
export abstract class PlatformAwardWin extends TrackedPopup {
  declare readonly itemList: List;
  declare readonly btnGo: Button;
  declare readonly imgGained: Image;
  protected abstract readonly action: PlatformAction;

  override OnOpen(): void {
    super.OnOpen();
    this.itemList.dataProvider = PlatformAwardConst.GetRewards(this.action.type);
    this.AddClick(this.btnGo, this._go);
    this.follow(this._show);
  }

  private get _state(): PlatAwardState {
    return GG.PlatformAwardModel.GetState(this.action.type);
  }

  private _show(): void {
    this.btnGo.visible = this._state !== PlatAwardState.Gained;
    this.imgGained.visible = this._state === PlatAwardState.Gained;
    this.btnGo.label = this._state === PlatAwardState.Award ? '领取奖励' : this.action.label;
  }

  private _go(): void {
    const { type, failure, run } = this.action;
    if (this._state === PlatAwardState.Award) GG.PlatformAwardModel.SendAwardGain(type);
    if (this._state !== PlatAwardState.None) return;
    this.trackClick();
    run(
      () => GG.PlatformAwardModel.SendAwardSet(type),
      () => GG.UserTips.InfoTip(failure),
    );
  }
}
