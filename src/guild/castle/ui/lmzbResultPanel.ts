/*
 * Shows what an attack did to a castle and closes by itself after a countdown. Damage and
 * remaining life come from the server's message, pictures and reward from the tables by castleid.
 * Closing by button and by countdown both go through CloseSelf.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { ResultBasePanel } from '../../../fight/result/ResultBasePanel';
import { resultSkin } from '../../../fight/result/resultSkin';
import type { Sproto } from '../../../net/schema';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { percentOf } from '../challenges';
import { castleBar } from './CastleBar';

const lmzbResultPanelSkin = resultSkin(
  'lmzbResultPanelSkin',
  'ui_lmzb_jieguo',
  group(
    { width: 560, height: 150 },
    image('imgCity', { width: 170, height: 140 }),
    image('imgName', { x: 172, y: 14, width: 44, height: 106 }),
    label('lbDamage', { look: 'heading', x: 240, y: 26, wordWrap: false }),
    castleBar('bar', { x: 240, y: 78, width: 310 }),
  ),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 14 }),
);

/** The result of an attack on a castle. Victory and defeat look alike, since only the damage to the castle counts. */
export class lmzbResultPanel extends skinned(ResultBasePanel, lmzbResultPanelSkin) {
  /**
   * Seconds until the panel closes, counted down by _count.
   */
  private _left = 5;

  override OnOpen(_isWin?: boolean, result: Sproto['sc_guild_castle_result_request'] = {}, close?: () => void): void {
    const { damage = 0, hpperc, castleid = 0 } = result;
    const { city = '', cityname = '' } = GG.Config.LeagueCityConfig?.[castleid] ?? {};
    this.imgCity.source = city;
    this.imgName.source = cityname;
    this.lbDamage.text = `造成伤害：${CommonUtils.overLength(damage)}`;
    this.bar.value = percentOf(hpperc);
    // The reward for an attack is fixed per castle, so it doesn't depend on the damage done.
    this.list.dataProvider = GG.Config.GuildCastleInfoConfig?.[castleid]?.reward1 ?? [];
    this.SetCloseFunc(close);
    this.AddClick(this.closeBtn, this.CloseSelf);
    this.AddTimer(1000, 0, this._count);
  }

  private _count(): void {
    // Checked before counting down: five calls write 4 to 0, and the sixth closes, so that the
    // zero is still seen for a second.
    if (this._left === 0) this.CloseSelf();
    else this.lbClose.text = `${--this._left}秒自动关闭`;
  }
}
