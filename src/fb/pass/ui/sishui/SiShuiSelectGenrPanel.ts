import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { row } from '../../../../engine/ui/Group';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { yesNoButtons } from '../../../../ui/widgets/small/yesNoButtons';
import { choice, chosenGenerals, mostGenerals } from './choice';
import { siShuiFullItem } from './SiShuiFullItem';
import { SiShuiSelectItem } from './SiShuiSelectItem';

const SiShuiSelectGenrSkin = popupSkin(
  'SiShuiSelectGenrSkin',
  { title: '出战武将', width: 676, gap: 16 },
  row(
    { gap: 14 },
    siShuiFullItem('place0'),
    siShuiFullItem('place1'),
    siShuiFullItem('place2'),
    siShuiFullItem('place3'),
    siShuiFullItem('place4'),
  ),
  label({ text: '从阵容中选择至多5名武将，受伤后不会自行恢复', look: 'note' }),
  gridList('list', { itemRenderer: SiShuiSelectItem, columns: 5, horizontalGap: 14, verticalGap: 6 }),
  yesNoButtons,
);

/** Who is to set out for the pass. */
export class SiShuiSelectGenrPanel extends skinned(PopupView, SiShuiSelectGenrSkin) {
  static override NAME = '汜水关';
  static override TITLE = '出战武将';
  static override ICON = 'ui_fuben_ssg';
  static override OPENID = DeblockingType.TYPE_2132;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnY.label = '出战';
    this.btnN.label = '重选';
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddItemClick(this.list, this._choose);
    this.AddClick(this.btnY, this._setOut);
    this.AddClick(this.btnN, this._clear);
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    choice.mAddGenerList.clear();
  }

  UpdateContent(): void {
    const { mBattleList, mSZAssistBattleList } = GG.GeneralModel;
    this.list.dataProvider = [...mBattleList, ...mSZAssistBattleList].filter(Boolean);
    const chosen = chosenGenerals();
    const places = [this.place0, this.place1, this.place2, this.place3, this.place4];
    for (const [at, place] of places.entries()) place.SetItemInfo(chosen[at] ?? 0);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnY };
  }

  private _choose({ item }: ListItemEvent<number>): void {
    const chosen = choice.mAddGenerList;
    if (!chosen.has(item) && chosen.size >= mostGenerals) {
      GG.UserTips.showTips('选择已满');
      return;
    }
    if (!chosen.delete(item)) chosen.add(item);
    this.follow(this.UpdateContent);
  }

  private _clear(): void {
    choice.mAddGenerList.clear();
    this.follow(this.UpdateContent);
  }

  private _setOut(): void {
    if (choice.mAddGenerList.size) GG.SiShuiGuanModel.SendSaveGeners(chosenGenerals());
    else GG.UserTips.showTips('请选择需要上阵的武将!');
  }
}
