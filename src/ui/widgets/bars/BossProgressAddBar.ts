import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { BossBarMoreSkin, LayerBar } from './LayerBar';

/** The damage done to a boss without a total: layer after layer fills, each larger than the one before. */
export class BossProgressAddBar extends skinned(LayerBar, BossBarMoreSkin) {
  private _total: number | undefined;
  /** Layers that are full, and the damage in them. */
  private _full = 0;
  private _counted = 0;
  private _capacity = 0;

  /** All damage so far; 0 begins anew. */
  set value(total: number) {
    if (total === this._total) return;
    if (!total || !this._capacity) this._begin();
    this._total = total;
    while (this._capacity > 0 && total - this._counted >= this._capacity) {
      this._full++;
      this._counted += this._capacity;
      this._capacity *= GG.Config.InstanceBaseConfig.magnification;
    }
    this.refresh();
  }

  protected override show(): void {
    const value = (this._total ?? 0) - this._counted;
    this.showLayer(0, 1);
    this.thumb.visible = this.thumbDown.visible = false;
    this.thumbTop.visible = value > 0;
    this.kept.part = this._capacity ? Math.max(0, value / this._capacity) : 0;
    this.barNum_txt.text = `X${this._full}`;
  }

  private _begin(): void {
    this._full = this._counted = 0;
    this._capacity = GG.Config.InstanceBaseConfig.initialHp;
  }
}
