import { Deblocking } from '../../../../core/deblocking/Deblocking';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../../ui/navigation/constants/ViewIndexDef';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { OpeningState, stateOf, type TimedActivity } from '../../openings';

const TimeActItemSkin = skin(
  'TimeActItemSkin',
  { width: 692, height: 164 },
  image({ source: pictures.row, ...whole }),
  image('imgIcon', { x: 18, width: 112, height: 112, verticalCenter: 0, touchEnabled: true }),
  label('labName', { look: 'heading', x: 148, y: 18, wordWrap: false }),
  label('labTime', { x: 300, y: 20, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 8, x: 148, y: 60, scaleX: 0.84, scaleY: 0.84 }),
  label('labCount', { right: 22, width: 170, textAlign: 'center', y: 26, wordWrap: false }),
  button('btnGo', { right: 22, bottom: 26, width: 170, height: 62 }),
);

const words: Readonly<Record<OpeningState, string>> = {
  [OpeningState.Coming]: '未开启',
  [OpeningState.Running]: '前往',
  [OpeningState.Over]: '已结束',
};

/** What the player has done of it, by go-to id: quizzes of today, and convoys that are left. */
function countOf({ interface: way }: TimedActivity): number {
  if (way === ViewIndexDef.TYPE_2002) return GG.AnswerController.joinTime;
  if (way !== ViewIndexDef.TYPE_2003) return 0;
  return (GG.Config.EscortBaseConfig?.escortnum ?? 0) - (GG.QujingModel.baseInfo?.mEscortCount ?? 0);
}

/** An activity at one of its times. */
export class TimeActItem extends skinned(ItemRenderer<TimedActivity>, TimeActItemSkin) {
  protected override dataChanged(): void {
    const { icon, activityname, opening, rewardshow = [], times } = this.data;
    this.imgIcon.source = icon;
    this.labName.text = activityname;
    this.labTime.text = opening ? `${opening[1]}-${opening[2]}` : '';
    const state = opening ? stateOf(opening) : OpeningState.Running;
    const isRunning = state === OpeningState.Running;
    this.labTime.textColor = isRunning ? Color.GreenColor : Color.Gray;
    this.btnGo.label = words[state];
    UIHelper.SetGrayFilter(this.btnGo, !isRunning);
    this.list.dataProvider = rewardshow;
    const count = StringUtils.addColor(`${countOf(this.data)}/${times}`, Color.GreenColor1);
    this.labCount.textFlow = times ? TextFlowMaker.generateTextFlow(`次数：${count}`) : [];
  }

  /** The button is never locked: before the time the player gets an explanation. */
  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._go);
    this.AddClick(this.imgIcon, () => {
      GG.ViewManager.open('ActAwardPreview', this.data.rewardshow, this.data.helptips);
    });
  }

  private _go(): void {
    const row = GG.Config.ActivityListConfig?.[this.data.type];
    if (row?.openlv && Deblocking.Check(row.openlv)) GG.ViewManager.Guide(row.interface);
  }
}
