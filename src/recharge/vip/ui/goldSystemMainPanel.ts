import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { group } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { targetsOf } from '../targetRows';
import { goldSystemMainPanelItem } from './goldSystemMainPanelItem';
import { gsTextItem, linesOf } from './gsTextItem';

const below = { x: 12, y: 442, width: 696, height: 618 } as const;

const gsMainPanelSkin = pageSkin(
  'gsMainPanelSkin',
  panel(
    { x: 12, y: 10, width: 696, height: 420 },
    label('lbLevel', { look: 'title', x: 28, y: 22, wordWrap: false }),
    progressBar('bar', { x: 160, y: 28, width: 500, height: 30 }),
    image('imgBonus', { x: 28, y: 84, width: 220, height: 250 }),
    scroller({ x: 272, y: 72, width: 400, height: 276 }, list('texts', { itemRenderer: gsTextItem })),
    label('lbNotice', { look: 'heading', x: 28, y: 364, wordWrap: false }),
    label('lbFinish', { text: '完成奖励', look: 'note', right: 128, y: 370, wordWrap: false }),
    itemBaseNotName('itemFinish', { right: 28, y: 340, scaleX: 0.78, scaleY: 0.78 }),
  ),
  scroller('targetGroup', below, list('list', { itemRenderer: goldSystemMainPanelItem, gap: 8 })),
  panel(
    'rewardGroup',
    { ...below, visible: false },
    label({ text: '目标已全部完成', look: 'heading', horizontalCenter: 0, y: 90, wordWrap: false }),
    rowList('rewards', { itemRenderer: ItemBase, gap: 24, horizontalCenter: 0, y: 170 }),
    dottedButton('btnActive', { label: '激活', width: 220, horizontalCenter: 0, y: 370 }),
  ),
  group(
    'maxGroup',
    { ...below, visible: false },
    image({ source: 'vip_max', width: 420, height: 160, horizontalCenter: 0, y: 180 }),
  ),
);

/** The hand points at the button that activates a level. */
const guide = { id: 75, step: 7 };

/** What is to be done for the next VIP level. */
export class goldSystemMainPanel extends skinned(BaseView, gsMainPanelSkin) {
  static override NAME = 'VIP';
  static override TITLE = 'VIP';
  static override ICON = 'zzdt_vip';
  static override OPENID = DeblockingType.TYPE_1079;
  static override TAG = TagType.VIP;

  override OnOpen(): void {
    this.AddClick(this.btnActive, () => GG.goldSystemModel.sendActiveGold(this._type));
    this.observe(MessageDef.GS_TARGET_UPDATE, () => {
      if (GG.goldSystemModel.isCanActive(this._type)) GG.GuideUtil.ShowGuideStep(guide.id, guide.step);
    });
    this.follow(this.UpdateContent);
  }

  private get _type(): number {
    return GG.goldSystemModel.getCurrentId();
  }

  UpdateContent(): void {
    const { _type: type } = this;
    const { goldSystemModel: model } = GG;
    const row = GG.Config.ArtifactTypeConfig?.[type];
    const progress = model.getProgress(type);
    if (!row || !progress) return;
    const isMax = model.isVipLvMax();
    const isReady = model.isCanActive(type);
    this.rewardGroup.visible = !isMax && isReady;
    this.targetGroup.visible = !isMax && !isReady;
    this.lbFinish.visible = this.itemFinish.visible = this.targetGroup.visible;
    this.maxGroup.visible = isMax;
    UIHelper.ShowRedPoint(this.btnActive, isReady);
    this.list.dataProvider = targetsOf(type);
    this.rewards.dataProvider = row.finishreward;
    this.itemFinish.data = row.finishreward[0];
    this.lbLevel.text = row.desc;
    this.imgBonus.source = row.descpicture;
    this.texts.dataProvider = linesOf(row.description);
    this.bar.maximum = progress.all;
    this.bar.value = progress.done;
    this.lbNotice.text = `VIP${type}礼包开放购买！`;
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    this.list.validateNow();
    return { 1: (this.list.rows[0] as goldSystemMainPanelItem | undefined)?.btnGo, 2: this.btnActive };
  }
}
