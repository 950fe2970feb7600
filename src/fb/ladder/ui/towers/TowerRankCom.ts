/*
 * Shows a tower's ranking in short form: a parent hands a tower to onUpdate, which draws its
 * entries and remembers it for the tap that opens the full ranking.
 */
import { GG } from '../../../../core/registry/GG';
import { Touch } from '../../../../engine/input/touch';
import { part } from '../../../../engine/ui/skin';
import { RankStrip } from '../../../ui/RankStrip';
import type { Tower } from './towers';

/** The three players who are highest in a tower. */
export class TowerRankCom extends RankStrip {
  private _tower: Tower | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Until the first onUpdate there is no tower, and a tap does nothing.
    this.seeRank.addEventListener(Touch.TAP, () => this._tower && GG.ViewManager.open(this._tower.ranks), this);
  }

  onUpdate(tower: Tower): void {
    this._tower = tower;
    // An entry without a layer counts as layer 0.
    const ranked = tower
      .model()
      .rankArray.map(({ rank, name, layer = 0 }) => ({ place: rank, name, score: ` ${layer}关` }));
    this.showRanks('闯关排行', ranked);
  }
}

export const towerRankCom = part(TowerRankCom);
