/*
 * Lays out the page that both turntables share: records and buttons at the left, the wheel beside
 * them, and luck, prices and draw buttons below. The places of prizes, rewards and bar are worked
 * out from a few sizes, so that they fit the angles and steps of turntableRules. The panel reaches
 * the parts by the names given here, so a renamed part has to be renamed there too.
 */
import { checkBox } from '../../../../engine/ui/CheckBox';
import { column, group, row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { dottedButton, entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { slots } from '../turntableRules';
import { LuckTurntableItem, stageWidth } from './LuckTurntableItem';

const size = 480;
const middle = size / 2;
const wheel = { x: 228, y: 170, width: size, height: size };
/**
 * Side of a prize, and how far its centre lies from that of the wheel.
 */
const [prizeSize, away] = [90, 162];

/** Prizes stand upright around the middle, the first at the top. */
const prizes = Array.from({ length: slots }, (_, slot) => {
  // Sine for x and minus cosine for y run clockwise from the top, as y grows downwards. Slot 0
  // lands at (195, 33) and slot 2, a quarter turn on, at (357, 195). These steps of 45 degrees
  // must stay those of angleOf, or the pointer stops at another prize than the one drawn.
  const angle = (2 * Math.PI * slot) / slots;
  return itemBaseNotName({
    x: middle + away * Math.sin(angle) - prizeSize / 2,
    y: middle - away * Math.cos(angle) - prizeSize / 2,
  });
});

/** Rewards stand over the ends of their parts of the bar. */
const [barStart, part, stages] = [24, 120, 5];

/**
 * The list of rewards starts at 24 + 120 - 56 = 88, so the centre of the first is at 144, where
 * the first part of the bar ends; the gap of 8 puts each further one 120 on. The bar is 600 wide
 * for five rewards, and with another number its parts would no longer end below them. The
 * pointer's anchor lies on the middle of the wheel, 40 above the lower edge of its picture, so it
 * swings around that point.
 */
export const LuckTurntableSkin = pageSkin(
  'LuckTurntableSkin',
  ...inMiddle(
    0,
    695,
    image('imgBg', { horizontalCenter: 0, verticalCenter: 0, width: 960, height: 1390 }),
    panel({ x: 12, y: 152, width: 212, height: 366 }),
    row(
      { x: 28, y: 100, gap: 8, align: 'center' },
      image('itemimg', { width: 48, height: 48, touchEnabled: true }),
      label('itemnum', { look: 'outlined', wordWrap: false }),
    ),
    label('preview', { right: 28, y: 100, height: 48, verticalAlign: 'middle', touchEnabled: true }),
    label({ text: '获奖记录', look: 'heading', x: 28, y: 168 }),
    label('lbNoRecord', { text: '暂无记录', look: 'note', x: 28, y: 208, visible: false }),
    column('gpRecord', { x: 28, y: 204, width: 220, gap: 2 }),
    entryButton('ShopBtn', { icon: 'ui_xyzp_shangcheng', label: '探宝商城', x: 24, y: 518 }),
    entryButton('refreshBtn', { icon: 'ui_xyzp_button-0', label: '刷新奖励', x: 128, y: 518 }),
    priceIcon('refreshPrice', { x: 28, y: 616, width: 190 }),
    label('lbFreeTime', { look: 'note', x: 28, y: 656, width: 190, textAlign: 'center', wordWrap: false }),
    group(
      wheel,
      image('imgTruntable', { width: size, height: size }),
      group('itemGroup', { width: size, height: size }, ...prizes),
      group(
        'pointGroup',
        { x: middle, y: middle, width: 60, height: 150, anchorOffsetX: 30, anchorOffsetY: 110, touchEnabled: false },
        image({ source: 'ui_xyzp_zhizhen', width: 60, height: 150 }),
      ),
    ),
    panel({ x: 12, y: 695, width: 696, height: 352 }),
    label('lbScore', { look: 'heading', x: barStart, y: 708, wordWrap: false }),
    rowList('stages', {
      itemRenderer: LuckTurntableItem,
      x: barStart + part - stageWidth / 2,
      y: 744,
      gap: part - stageWidth,
    }),
    progressBar('pro', { x: barStart, y: 884, width: part * stages, height: 22 }),
    priceIcon('onePrice', { x: 40, y: 914, width: 300 }),
    priceIcon('morePrice', { x: 380, y: 914, width: 300 }),
    dottedButton('btnOne', { label: '转动一次', x: 40, y: 962, width: 300, height: 70 }),
    dottedButton('btnMore', { label: '转动十二次', x: 380, y: 962, width: 300, height: 70 }),
    checkBox('checkBox', { label: '跳过动画', right: 24, y: 700 }),
  ),
);
