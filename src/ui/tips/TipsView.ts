import { GG } from '../../core/registry/GG';
import { clock } from '../../engine/time/clock';
import { group } from '../../engine/ui/Group';
import { skin, skinned } from '../../engine/ui/skin';
import type { ItemBaseData } from '../../shared/items/ItemBaseData';
import { BaseEuiView } from '../framework/BaseEuiView';
import { LayerManager } from '../framework/LayerManager';
import { EquipNotices } from './EquipNotices';
import { TipsItem } from './TipsItem';

export interface Toast {
  /** Rich text. */
  text: string;
  icon?: string;
  quality?: number;
  /** Several requests may be refused for the same reason: one line tells it. */
  isRefusal?: boolean;
}

const maxSpareLines = 25;
/** An older line has made room for a new one after this time. */
const riseTime = 500;
/** How much higher lines pass by while a window shows gains, which lie in the middle. */
const aboveGains = 460;

const TipsViewSkin = skin('TipsViewSkin', {}, group('lines', { horizontalCenter: 0, width: 0 }));

/** Milliseconds from the arrival of gains until they are told: many are collected first. */
const collecting = 400;

/** The layer of toasts: lines appear in the middle of the screen, push the older ones up, and fade. */
export class TipsView extends skinned(BaseEuiView, TipsViewSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Tips;

  private _waiting: Toast[] = [];
  /** Newest first. */
  private _live: TipsItem[] = [];
  private _spare: TipsItem[] = [];
  private _lastFrame = 0;
  /** Until then gains are not told. */
  private _quietUntil = 0;
  private readonly _notices = new EquipNotices(this.lines);

  override OnOpen(): void {
    this.touchEnabled = this.touchChildren = false;
  }

  override OnClose(): void {
    clock.removeFrame(this._onFrame, this);
    this._notices.clear();
    this._waiting = [];
    for (const line of [...this._live]) this._recycle(line);
  }

  show(toast: Toast): void {
    if (this._isTold(toast)) return;
    this._waiting.push(toast);
    if (clock.addFrame(this._onFrame, this)) this._lastFrame = clock.now;
  }

  /** The player has just read what he is given now. */
  hushGains(): void {
    this._quietUntil = Infinity;
    GG.GameSocket.follow(() => {
      this._quietUntil = clock.now + collecting;
    });
  }

  /** Tells of a good piece of equipment. */
  showEquip(item: ItemBaseData): void {
    this._notices.add(item);
  }

  /** Answers that come together say the same once, and refusals nothing that can still be read. Every gain counts. */
  private _isTold({ text, icon, isRefusal = false }: Toast): boolean {
    if (icon) return false;
    return (
      this._waiting.some((toast) => toast.text === text) ||
      (isRefusal && this._live.some(({ markup }) => markup === text))
    );
  }

  private _onFrame(now: number): void {
    const elapsed = now - this._lastFrame;
    this._lastFrame = now;
    for (const line of [...this._live].reverse()) {
      line.y = Math.max(line.endPos, line.y - elapsed * line.speed);
      if (!line.advance(elapsed)) this._recycle(line);
    }
    if (LayerManager.UI_Popup.showsGains || now < this._quietUntil) this._dropGains();
    const next = this._waiting.shift();
    if (next) this._create(next);
    if (!this._waiting.length && !this._live.length) clock.removeFrame(this._onFrame, this);
  }

  /** A window shows them better, and they would lie over it. */
  private _dropGains(): void {
    this._waiting = this._waiting.filter(({ icon }) => !icon);
    for (const line of this._live.filter(({ icon }) => icon.visible)) this._recycle(line);
  }

  private _create({ text, icon = '', quality = 0 }: Toast): void {
    const line = this._spare.pop() ?? new TipsItem();
    line.text = text;
    line.iconName = icon;
    line.quality = quality;
    line.anchorOffsetY = LayerManager.UI_Popup.showsGains ? aboveGains : 0;
    this.lines.addChild(line);
    line.validateNow();
    this._live.unshift(line);
    const middle = Math.floor(LayerManager.UI_Tips.height / 2);
    line.y = middle;
    let place = middle;
    for (const one of [...this._live]) {
      one.endPos = place;
      one.speed = (one.y - place) / riseTime;
      place -= one.height;
      if (one.y < 0) this._recycle(one);
    }
  }

  private _recycle(line: TipsItem): void {
    line.removeFromParent();
    this._live.splice(this._live.indexOf(line), 1);
    if (this._spare.length < maxSpareLines) this._spare.push(line);
  }
}
