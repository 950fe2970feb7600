import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';

const width = 580;
const column = { verticalCenter: 0, wordWrap: false } as const;
const heading = { look: 'note', ...column } as const;

const KillBossRecordItemSkin = skin(
  'KillBossRecordItemSkin',
  { width, height: 58 },
  image({ source: pictures.row, ...whole }),
  label('lbTime', { look: 'number', x: 20, ...column }),
  label('lbName', { x: 150, maxWidth: 260, ...column }),
  label('lbPower', { look: 'outlined', right: 20, ...column }),
);

/** Who brought a boss down, and when. */
export class KillBossRecordItem extends skinned(ItemRenderer<Sproto['public_boss_kill']>, KillBossRecordItemSkin) {
  protected override dataChanged(): void {
    const { killtime = 0, name = '', power = 0 } = this.data;
    this.lbTime.text = DateUtils.format_6(1000 * killtime);
    this.lbName.text = name;
    this.lbPower.text = CommonUtils.overLength(power);
  }
}

const BossKillRecordSkin = popupSkin(
  'BossKillRecordSkin',
  { title: '击杀记录', width: 644, gap: 8 },
  group(
    { width, height: 30 },
    label({ text: '时间', x: 20, ...heading }),
    label({ text: '击杀者', x: 150, ...heading }),
    label({ text: '战斗力', right: 20, ...heading }),
  ),
  scroller(
    { width, height: 560 },
    list('list', { itemRenderer: KillBossRecordItem, gap: 4, whenEmpty: '暂无击杀记录' }),
  ),
);

/** Everybody who has brought a public boss down, the last one first. */
export class BossKillRecordPanel extends skinned(PopupView, BossKillRecordSkin) {
  override OnOpen(id = 0): void {
    super.OnOpen();
    if (id) GG.BossModel.sendPublicKillRecord(id);
    this.follow(this._show);
  }

  private _show(): void {
    this.list.dataProvider = GG.BossModel.publicKills;
  }
}
