/*
 * Shows the idle income as a box with up to three piles of gold, and lets the player claim it.
 * `_evaluate` turns the time since `mProfitPro` into a height, and `_grow` or `_vanish` fades the
 * piles to match. A tap leads through the dispatch dialog to `_take`, which sets `_isClaiming` and
 * lets the piles vanish. `_claim` sends the request when the first of those fades ends, or when
 * the view closes, and the flag keeps it to one request per take.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { Tween } from '../../../engine/time/tween';
import { type Group, group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../../ui/widgets/clips';

const FADE = 1000;
const MINUTE = 60;
/**
 * Ordered by height, with entry 0 for height 1. The looping glow of each has the same name with
 * `_tx` added.
 */
const bursts = ['eff_ui_guaji_diyiji', 'eff_ui_guaji_dierji', 'eff_ui_guaji_disanji'];

const middle = { x: 70, y: 76 } as const;
const pile = { ...whole, alpha: 0 } as const;

const HangProfitBoxSkin = skin(
  'HangProfitBoxSkin',
  { width: 140, height: 130 },
  group('gpBoxEffect', middle),
  group('gpGold3Effect', middle),
  group('gpGold2Effect', middle),
  group('gpGold1Effect', middle),
  image({ source: 'ui_guaji_xiang', ...whole }),
  image('imgGold3', { source: 'ui_guaji_jinbi3', ...pile }),
  image('imgGold2', { source: 'ui_guaji_jinbi2', ...pile }),
  image('imgGold1', { source: 'ui_guaji_jinbi1', ...pile }),
  redPoint({ right: 8, top: 8 }),
);

/** The height of the pile after so many seconds: 0 for nothing to be seen. */
export function pileHeight(seconds: number, minutes: readonly number[]): number {
  // The limits have to ascend. With 0, 1, 30 and 120 minutes, 61 seconds exceeds the first two, so
  // the height is 1; if none is exceeded it is -1.
  return minutes.findLastIndex((limit) => seconds > MINUTE * limit);
}

/** The idle income: its gold piles up beside the box until the player takes it. */
export class HangProfitBoxView extends skinned(BaseView, HangProfitBoxSkin) {
  private _clips: UiClip[] = [];
  /** The player has tapped, and the piles fade. */
  private _isClaiming = false;

  Init(): void {
    // A second call while open would add the listeners and the looping clips again. The view must
    // already have its parent, because that is what takes the tap.
    if (this.m_IsOpen) return;
    this.DoOpen();
    this.observe(MessageDef.HANG_DROP_TIMES, this._evaluate);
    this.AddClick(this.parent, this._tap);
    this._loop(this.gpBoxEffect, 'eff_ui_guaji_baoxinag_tx');
    this._glows.forEach((place, index) => {
      this._loop(place, `${bursts[index]}_tx`);
    });
    this._showGlow(0);
    this._evaluate();
  }

  /** Sends a claim that was tapped even if the screen closes before the animation ends. */
  override OnClose(): void {
    // Stops the fades first, so that none of their callbacks runs on a closed view; `_claim` then
    // does what the callback would have done.
    for (const image of this._piles) Tween.removeTweens(image);
    this._claim();
    // `splice(0)` empties the list as it hands the clips over, so the next opening starts with
    // none.
    for (const clip of this._clips.splice(0)) clip.destory();
  }

  setRedPoint(isShown: boolean): void {
    this.redPoint.visible = isShown;
  }

  private get _piles() {
    return [this.imgGold1, this.imgGold2, this.imgGold3];
  }

  private get _glows() {
    return [this.gpGold1Effect, this.gpGold2Effect, this.gpGold3Effect];
  }

  private get _minutes(): readonly number[] {
    return GG.Config.ChaptersCommonConfig?.state_times ?? [];
  }

  private get _seconds(): number {
    return serverClock.seconds - GG.UserFb.mProfitPro;
  }

  private _evaluate(): void {
    // The piles are still fading; the reply to the claim will set the time.
    if (this._isClaiming) return;
    const height = this._seconds > 0 ? pileHeight(this._seconds, this._minutes) : -1;
    // A height of -1, for no elapsed time or no configured limits, leaves the piles as they are.
    if (height > 0) this._grow(height);
    else if (height === 0) this._vanish();
  }

  private _grow(height: number): void {
    const piles = this._piles.slice(0, height);
    const glow = () => this._showGlow(height);
    // Read before the tweens start. If the top pile is already full no fade will call `glow`, so
    // it is called directly below.
    const isThere = piles[height - 1]?.alpha === 1;
    piles.forEach((image, index) => {
      if (image.alpha === 1) return;
      Tween.removeTweens(image);
      const fade = Tween.get(image).to({ alpha: 1 }, FADE);
      if (index === height - 1) fade.call(glow);
    });
    if (isThere) glow();
  }

  private _vanish(): void {
    for (const image of this._piles) Tween.removeTweens(image);
    const shown = this._piles.filter(({ alpha }) => alpha > 0);
    for (const image of shown) {
      const fade = Tween.get(image).to({ alpha: 0 }, FADE);
      // Only one fade carries the callback, so `_rest` runs once however many piles are visible.
      if (image === shown[0]) fade.call(this._rest, this);
    }
    // With no pile to fade there is no callback to wait for, and a pending claim still has to be
    // sent.
    if (!shown.length) this._rest();
  }

  private _rest(): void {
    this._claim();
    this._showGlow(0);
  }

  private _claim(): void {
    if (!this._isClaiming) return;
    // Cleared before sending, so a later call from `OnClose` finds nothing left to send.
    this._isClaiming = false;
    GG.UserFb.SendOffineReward();
  }

  private _tap(): void {
    if (this._isClaiming) return;
    // Entry 1 is the limit of the first pile: if it is 1 minute, 59 seconds brings the tip and 60
    // goes on to the dialog.
    if (this._seconds < MINUTE * (this._minutes[1] ?? 0)) {
      GG.UserTips.InfoTip(GG.Config.ChaptersCommonConfig?.tips ?? '');
      return;
    }
    GG.DispatchModel.ShowDispatchTips(this._take, this);
  }

  private _take(): void {
    // The dialog may be confirmed after the box was closed, or twice.
    if (this._isClaiming || !this.m_IsOpen) return;
    this._isClaiming = true;
    this._burst(this.gpBoxEffect, 'eff_ui_guaji_baoxinag');
    const height = pileHeight(this._seconds, this._minutes);
    // At height 0, as after exactly 60 seconds with that limit, the index is -1 and only the box
    // bursts.
    const place = this._glows[height - 1];
    if (place) this._burst(place, bursts[height - 1]);
    this._vanish();
  }

  private _showGlow(height: number): void {
    this._glows.forEach((place, index) => {
      place.visible = index === height - 1;
    });
  }

  private _loop(place: Group, effect: string): void {
    const clip = place.addChild(createClip(false));
    clip.loadUIEftLoop(effect);
    this._clips.push(clip);
  }

  /** Plays the clip beside the glow, since the glow may be hidden meanwhile. */
  private _burst(place: Group, effect: string): void {
    // Takes the child index of the glow, which puts the burst behind it and behind the box image.
    const clip = this.addChildAt(createClip(), this.getChildIndex(place));
    Object.assign(clip, middle);
    clip.loadUIEft(effect);
  }
}

export const hangProfitBoxView = part(HangProfitBoxView);
