/*
 * Shows the icon of an event over a looping glow and lets it fly to another component when it is
 * taken. show sets picture and visibility, flyTo moves the icon and fades it out, and goHome puts
 * it back in the middle. show does not move the icon, so after a flight goHome has to be called
 * too. clear ends the flight and the glow; a later show builds the glow again.
 */
import { GG } from '../../../../core/registry/GG';
import { Ease, Tween } from '../../../../engine/time/tween';
import { Component } from '../../../../engine/ui/Component';
import { group } from '../../../../engine/ui/Group';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { createClip, type UiClip } from '../../../../ui/widgets/clips';
import { PassEvent } from '../../constants/PassEvent';

const side = 220;
const middle = side / 2;

/**
 * The anchor of 65 is half of 130, so x and y name the centre of the icon. flyTo relies on this to
 * bring it centre to centre.
 */
const EventIconSkin = skin(
  'EventIconSkin',
  { width: side, height: side, touchEnabled: false, touchChildren: false },
  group('gpEffect', { x: middle, y: middle }),
  image('icon', { width: 130, height: 130, x: middle, y: middle, anchorOffsetX: 65, anchorOffsetY: 65 }),
);

const { Buff, Medicine, Shop, Chest } = PassEvent;
const [take, visit] = ['ui_ssg_lq', 'ui_ssg_tfms'];

/** What lies on the way, in its light. What the player takes flies to its place. */
export class EventIcon extends skinned(Component, EventIconSkin) {
  private _effect: UiClip | undefined;

  /** Shows what the chapter offers. Answers the label of the button; undefined leaves that as it is. */
  show(event: number, id: number): string | undefined {
    this.visible = this.icon.visible = true;
    // A finished flight leaves the icon at alpha 0, which would keep the next event unseen.
    this.icon.alpha = 1;
    this._shine();
    if (event === Shop || event === Chest) {
      this.icon.source = event === Shop ? 'ui_dj_sd_msbs' : 'ui_dj_sd_tgbs';
      return event === Shop ? visit : take;
    }
    // Only Buff and Medicine are looked up by id. Another event, or an id that is not found,
    // answers undefined.
    const find = event === Buff || event === Medicine ? GG.SiShuiGuanModel.findOf(event, id) : undefined;
    if (!find) return undefined;
    this.icon.source = find.icon;
    return take;
  }

  flyTo(target: Component, whenThere: () => void): void {
    const there = target.localToGlobal(target.width / 2, target.height / 2);
    // The target lies in another coordinate space, so its centre goes by way of global coordinates
    // into that of this component, where the icon is placed.
    const { x, y } = this.globalToLocal(there.x, there.y);
    // Ends an earlier flight, so that two tweens do not pull at the icon and the earlier whenThere
    // is not called.
    this.stop();
    this.visible = this.icon.visible = true;
    // Flies for 400 ms, rests for 100 ms at full alpha and fades for 300 ms, so whenThere runs
    // about 800 ms after the start. A call of stop before then drops it.
    Tween.get(this.icon).to({ x, y }, 400, Ease.sineIn).to({ alpha: 1 }, 100).to({ alpha: 0 }, 300).call(whenThere);
  }

  goHome(): void {
    this.icon.x = this.icon.y = middle;
  }

  stop(): void {
    Tween.removeTweens(this.icon);
  }

  clear(): void {
    this.stop();
    this._effect?.destory();
    this._effect = undefined;
  }

  private _shine(): void {
    // show may run many times, and without this check each run would add another clip.
    if (this._effect) return;
    this._effect = this.gpEffect.addChildAt(createClip(false), 0);
    this._effect.loadUIEftLoop('eff_tishigx_01');
  }
}

export const eventIcon = part(EventIcon);
