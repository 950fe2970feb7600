import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../../ui/widgets/clips';

const size = 150;
/** The picture of the water is a little smaller than the ball; its surface lies above its middle. */
const water = { scale: 1.28, surface: 64 } as const;

const DeitySoulSkin = skin(
  'DeitySoulSkin',
  { width: size, height: size, touchEnabled: false },
  image({ source: 'ui_sz_bh_di', ...whole }),
  group('liquid', whole),
  image('glass', { source: 'ui_tyzy_circle', left: 13, right: 13, top: 13, bottom: 13 }),
  image({ source: 'ui_sz_bh_kuang', ...whole }),
  label('lbPart', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
);

export interface SoulProgress {
  pos: number;
  /** Steps within the level. */
  exp: number;
  level: number;
}

/** A ball that fills while the soldier's soul grows. */
export class NewDeitySoulItem extends skinned(Component, DeitySoulSkin) {
  private _body: UiClip | undefined;
  private _wave: UiClip | undefined;

  constructor() {
    super();
    this.liquid.mask = this.glass;
  }

  show({ pos, exp, level }: SoulProgress): void {
    const levels = GG.Config.DeityBHunConfig?.[pos];
    const row = levels?.[level];
    if (!levels || !row) return;
    const effect = `eff_ui_shuiwen0${Math.min(level + 1, Object.keys(levels).length - 1)}`;
    this.fill(effect, row.proexp ? Math.floor((1000 * exp * row.exp) / row.proexp) / 10 : 100);
  }

  /** The name is that of the water; its surface has the same with another ending. */
  fill(effect: string, percent: number): void {
    this._body ??= this._pour();
    this._wave ??= this._pour();
    this._body.loadUIEftLoop(effect);
    this._wave.loadUIEftLoop(`${effect}_1`);
    this._wave.visible = percent < 100;
    this._body.y = this._wave.y = size * (1 - percent / 100) + water.surface;
    this.lbPart.text = `${percent}%`;
  }

  clear(): void {
    this._body?.destory();
    this._wave?.destory();
    this._body = this._wave = undefined;
  }

  private _pour(): UiClip {
    const clip = this.liquid.addChild(createClip(false));
    clip.x = size / 2;
    clip.scaleX = clip.scaleY = water.scale;
    return clip;
  }
}

export const newDeitySoulItem = part(NewDeitySoulItem);
