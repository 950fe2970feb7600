/*
 * Shows the opening times, sample rewards and an enter button in front of the conquest. Times and
 * rewards are read from `PlunderBaseConfig` each time the page opens, and `timeOfWeek` turns each
 * stored time into Chinese text. The button only sends a request through `GcldModel`; this page
 * opens no window itself.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { HelpType } from '../../../ui/framework/HelpType';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';

/**
 * Needs a case of its own, because the seventh day is written 周日 and not with the numeral for
 * seven.
 */
const sunday = 7;
const centred = { horizontalCenter: 0, wordWrap: false } as const;

const GcldSkin = pageSkin(
  'GcldSkin',
  ...inMiddle(
    0,
    640,
    pageGround('ui_gcld_bg'),
    image('imgTitle', { source: 'ui_gcld_title', horizontalCenter: 0, y: 40 }),
    panel(
      { x: 40, y: 650, width: 640, height: 270 },
      group(
        { left: 0, right: 0, top: 0, bottom: 0 },
        label('lbTime', { look: 'heading', ...centred, y: 24 }),
        label({ text: '每周按积分排名发放奖励', look: 'note', ...centred, y: 66 }),
        rowList('list', { itemRenderer: ItemBaseNotName, gap: 14, horizontalCenter: 0, y: 120 }),
      ),
    ),
    button('btnEnter', { label: '进入', horizontalCenter: 0, y: 950, width: 260, height: 74 }),
  ),
);

/** The way into the conquest, with its times and what can be won there. */
export class GcldPanel extends skinned(BaseView, GcldSkin) {
  static override NAME = '攻城略地';
  static override TITLE = '攻城略地';
  static override ICON = 'ui_tyzy_yj_gcnd';
  static override TAG = TagType.GCLD;
  static override OPENID = DeblockingType.TYPE_2070;
  static override HELP = HelpType.GCLD;
  static override SCREEN_FULL = true;

  override OnOpen(): void {
    // Rewards may be missing and then leave the list empty, but `opentime` has no fallback and
    // must be set.
    const { opentime, showrewards = [] } = GG.Config.PlunderBaseConfig;
    this.lbTime.text = `开启时间：${opentime.map(timeOfWeek).join('-')}`;
    this.list.dataProvider = showrewards;
    this.AddClick(this.btnEnter, () => GG.GcldModel.SendEnter());
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnEnter };
  }
}

/** "1 08:00" is 周一08:00. */
function timeOfWeek(text: string): string {
  // The day has to be a single digit followed by one character, since `slice(2)` drops exactly
  // these two. "7 22:00" gives day 7 and the rest "22:00", so 周日22:00. Joined with "1 08:00" in
  // front, the label reads 周一08:00-周日22:00.
  const day = Number(text[0]);
  return `周${day === sunday ? '日' : StringUtils.numTenToChinese(day)}${text.slice(2)}`;
}
