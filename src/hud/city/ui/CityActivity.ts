import { Deblocking } from '../../../core/deblocking/Deblocking';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GameMapType } from '../../../scene/constants/GameMapType';
import { GameScene } from '../../../scene/map/GameScene';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { ActivityCardRow } from '../tables';

const CityActivitySkin = popupSkin(
  'CityActivitySkin',
  { title: '活动', gap: 14 },
  image('bodyImg'),
  label('lbTitle', { look: 'heading' }),
  label('actTime', { look: 'note' }),
  label('desc', { width: 520, textAlign: 'center' }),
  label('surpCount'),
  rowList('rewardList', { gap: 10, itemRenderer: ItemBaseNotName }),
  button('btnGo', { label: '前往' }),
);

/** How often the player can still take part today. */
function timesLeft({ times = 0, interface: way }: ActivityCardRow): number {
  if (way !== ViewIndexDef.TYPE_2003) return times;
  return GG.Config.EscortBaseConfig.escortnum - (GG.QujingModel.baseInfo?.mEscortCount ?? 0);
}

/** What an activity of the city is about, when it is, and a button that leads there. */
export class CityActivity extends skinned(PopupView, CityActivitySkin) {
  override OnOpen(id?: number, picture?: string): void {
    super.OnOpen();
    UIHelper.SetVisible(this.bodyImg, Boolean(picture));
    this.bodyImg.source = picture;
    const row = GG.Config.ActivityListConfig?.[id ?? 0];
    if (!row) return;
    this.lbTitle.text = row.nameicon;
    // The same hours on several days stand there once.
    this.actTime.text = [...new Set(row.actime.map(([, start, end]) => `${start}-${end}`))].join(' ');
    this.desc.text = row.acday;
    UIHelper.SetVisible(this.surpCount, row.times !== undefined);
    this.follow(() => {
      const left = timesLeft(row);
      const colored = StringUtils.addColor(left, left > 0 ? Color.Green : Color.Red);
      this.surpCount.textFlow = TextFlowMaker.generateTextFlow(`剩余次数：${colored}`);
    });
    this.rewardList.dataProvider = row.rewardshow ?? [];
    this.AddClick(this.btnGo, () => this._go(row));
  }

  private _go({ openlv, interface: way }: ActivityCardRow): void {
    if (!Deblocking.Check(openlv)) return;
    if (way === ViewIndexDef.TYPE_2005) GameScene.SetShowState(GameMapType.MainCity);
    GG.ViewManager.Guide(way);
    this.CloseSelf();
  }
}
