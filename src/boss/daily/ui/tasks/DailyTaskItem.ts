import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import type { DailyTaskRow } from '../../tables';

const DailyTaskItemSkin = skin(
  'DailyTaskItemSkin',
  { width: 692, height: 122 },
  image({ source: pictures.row, ...whole }),
  row(
    { gap: 6, align: 'center', x: 22, y: 20 },
    label('labName', { look: 'heading', wordWrap: false }),
    label('labPoints', { look: 'note', wordWrap: false }),
  ),
  label('labCount', { x: 22, y: 66, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 8, right: 188, verticalCenter: 0, scaleX: 0.84, scaleY: 0.84 }),
  dottedButton('btnGo', { right: 16, verticalCenter: 0 }),
  image('imgTaken', { source: 'ui_tyzy_yilingqu', right: 32, verticalCenter: 0 }),
);

/** A task of the day: what it brings, and the way to where it is done. */
export class DailyTaskItem extends skinned(ItemRenderer<DailyTaskRow>, DailyTaskItemSkin) {
  protected override dataChanged(): void {
    const { id, name, exp = 0, maxtimes, reward } = this.data;
    const { activeId } = GG.DailyModel;
    const points = { type: 1, id: activeId, count: exp };
    this.list.dataProvider = reward ? [...reward, points] : [];
    this.labName.text = name;
    this.labPoints.text = `(${exp}点/次)`;
    const count = StringUtils.addColor(`${GG.DailyModel.GetTaskCount(id)}/${maxtimes}`, Color.GreenColor1);
    this.labCount.textFlow = TextFlowMaker.generateTextFlow(`次数：${count}`);
    const isTaken = GG.DailyModel.CheckIsGetTaskReward(id);
    this.imgTaken.visible = isTaken;
    this.btnGo.visible = !isTaken;
    this.btnGo.label = this._canTake ? '领 取' : '前 往';
    this.btnGo.redPoint.visible = this._canTake;
  }

  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._tapped);
  }

  private get _canTake(): boolean {
    return GG.DailyModel.CheckCanGetTaskReward(this.data.id);
  }

  private _tapped(): void {
    const { id, jumpid } = this.data;
    if (this._canTake) {
      GG.DailyModel.SendGetActiveTaskAward(id);
      return;
    }
    if (jumpid) GG.ViewManager.Guide(jumpid);
    GG.ViewManager.close('DailyMainWin');
  }
}
