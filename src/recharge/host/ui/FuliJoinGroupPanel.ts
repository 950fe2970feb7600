/*
 * Shows a group number to copy, a button that leads to the group and the reward for joining.
 * Opening calls GetQQ and hands _show to follow. The number and the JoinAuth flag both come from
 * the shared GG.FuliModel.FuliData, so the page keeps no state of its own.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { FuliModel } from '../../welfare/FuliModel';

/** The group's number, unless the server sends another. */
const usualGroup = '88888888';
/**
 * Des and getted share this placing and lie at almost the same height (352 and 338), which works
 * because _show makes just one of them visible.
 */
const middle = { horizontalCenter: 0, wordWrap: false } as const;

const FuliJoinGroupSkin = pageSkin(
  'FuliJoinGroupSkin',
  ...inMiddle(
    330,
    1070,
    image({ source: 'ui_ptyl_qun', x: 20, y: 20, width: 680, height: 300 }),
    panel(
      { x: 20, y: 340, width: 680, height: 560 },
      column(
        { horizontalCenter: 0, y: 48, gap: 36, align: 'center' },
        label({ text: '加入玩家交流群，与各路豪杰共商大计', look: 'heading' }),
        row(
          { gap: 16, align: 'center' },
          label({ text: '群号：', look: 'body' }),
          label('qqNum', { look: 'heading' }),
          button('Copy', { label: '复制', skinName: 'BlueButtonSkin' }),
        ),
        rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 14 }),
      ),
      label('Des', { ...middle, text: '加入后可领取以上奖励', look: 'note', y: 352 }),
      image('getted', { ...middle, source: 'tyzy_syicon_ylq', y: 338 }),
      button('gotoImg', { label: '立即加入', horizontalCenter: 0, y: 440, width: 240, height: 70 }),
    ),
  ),
);

/** The way to a group in which players talk to each other, with a reward for joining it. */
export class FuliJoinGroupPanel extends skinned(BaseView, FuliJoinGroupSkin) {
  static override TITLE = '福利';
  static override NAME = '交流群';
  static override ICON = 'wj_yjjq';
  static override TAG = TagType.QQ;

  static IsShowTar(): boolean {
    return LocationProperty.IsShowQQGroup();
  }

  override OnOpen(): void {
    GG.FuliModel.GetQQ();
    // This flag is static on the model, not part of FuliData. Opening the page clears it, whether
    // or not the player joins.
    FuliModel.QQqun = false;
    this.itemList.dataProvider = GG.Config.WelfareBaseConfig?.rewardqqun ?? [];
    this.AddClick(this.Copy, () => {
      CommonUtils.CopyToClipboard(this._group);
      GG.UserTips.showTips('复制成功');
    });
    // The group opens on each tap, also after the reward was taken. JoinAuth only decides between
    // claiming and the hint.
    this.AddClick(this.gotoImg, () => {
      LocationProperty.JoinQQGroup();
      if (GG.FuliModel.FuliData.JoinAuth) GG.UserTips.showTips('已领取');
      else GG.FuliModel.JoinQQ();
    });
    this.follow(this._show);
  }

  private get _group(): string {
    // With || an empty string falls back to the usual number too, which ?? would let through. The
    // label and the copy button both read this getter, so the copied number follows the same rule
    // as the shown one.
    return GG.FuliModel.FuliData.qqgroup || usualGroup;
  }

  private _show(): void {
    const { JoinAuth } = GG.FuliModel.FuliData;
    this.qqNum.text = this._group;
    this.Des.visible = !JoinAuth;
    this.getted.visible = JoinAuth;
  }
}
