/*
 * Lays out the page on which a growth system rises: the look with its arrows in the middle,
 * entries on the left, piece slots on the right, and below them panels for soul, skills and
 * progress. GrowthPage extends this skin and reaches the parts as fields by the names given here,
 * so a renamed part must be renamed there too. Everything has a fixed position; what is visible at
 * a given moment is decided by the page.
 */
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { grid, group, row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import '../../../ui/widgets/lists/arrowButtons';
import { gainLabel } from '../../../ui/widgets/price/GainLabel';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton, entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { growthPieceSlot } from './GrowthPieceSlot';
import { growthSkillItem } from './GrowthSkillItem';
import { upLvDanBtn } from './UpLvDanBtn';

/**
 * Some parts share a place and rely on the page to show one at a time: btnWear with wearImg, and
 * costGp with imgFull, which replaces it at the last stage. Hiding costGp also hides btnAuto and
 * checkBox inside it. The row of skills may hold nothing but skill items, because the page casts
 * its children and takes their position as the slot. The figure has no size; it is the origin to
 * which a system adds its look. The lower panels are 8 apart (512 + 96 + 8 = 616), so a change of
 * height moves those below.
 */
export const GrowthPageSkin = pageSkin(
  'RideUpLevelSkin',
  ...inMiddle(
    0,
    460,
    image({ source: 'ui_js_zhandi', x: 130, y: 60, width: 460, height: 400 }),
    group('figure', { x: 360, y: 420, width: 0, height: 0 }),
    label('labName', { look: 'title', horizontalCenter: 0, y: 14, wordWrap: false }),
    powerLabel('powerLabel', { horizontalCenter: 0, y: 56 }),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 126, y: 250 }),
    button('btnRight', { skinName: 'RightButtonSkin', x: 530, y: 250 }),
    button('btnWear', { skinName: 'BlueButtonSkin', width: 150, height: 60, horizontalCenter: 0, y: 440 }),
    image('wearImg', { horizontalCenter: 0, y: 440 }),

    entryButton('btnSkin', { label: '皮肤', icon: 'ui_zuoqi_pifu', x: 18, y: 20 }),
    entryButton('btnAttr', { label: '属性丹', icon: 'ui_zuoqi_shuxingdan', x: 18, y: 134 }),
    upLvDanBtn('btnUpLvDan', { x: 18, y: 248 }),
    image('tapActImg', { source: 'ui_zuoqi_huodong', x: 12, y: 366, width: 100, height: 100, touchEnabled: true }),
    growthPieceSlot('equip0', { x: 612, y: 20 }),
    growthPieceSlot('equip1', { x: 612, y: 128 }),
    growthPieceSlot('equip2', { x: 612, y: 236 }),
    growthPieceSlot('equip3', { x: 612, y: 344 }),

    panel(
      { x: 12, y: 512, width: 696, height: 96 },
      label('labSoulTitle', { look: 'heading', x: 24, y: 12, wordWrap: false }),
      label('labSoulAttr', { x: 24, width: 530, y: 50, wordWrap: false }),
      button('btnShowSoulAttr', {
        label: '详情',
        skinName: 'BlueButtonSkin',
        minWidth: 0,
        width: 110,
        height: 56,
        right: 16,
        y: 20,
      }),
    ),
    panel(
      { x: 12, y: 616, width: 696, height: 156 },
      row(
        'skills',
        { gap: 36, horizontalCenter: 0, y: 18 },
        growthSkillItem(),
        growthSkillItem(),
        growthSkillItem(),
        growthSkillItem(),
      ),
    ),
    panel(
      { x: 12, y: 780, width: 696, height: 286 },
      grid('attributes', { columns: 2, horizontalGap: 40, verticalGap: 0, horizontalCenter: 0, y: 12 }),
      progressBar('bar', { width: 600, height: 30, horizontalCenter: 0, y: 106 }),
      image('imgFull', { source: 'ui_tyzy_yimanji', horizontalCenter: 0, y: 160, visible: false }),
      group(
        'costGp',
        { left: 0, right: 0, y: 146, height: 130 },
        row({ gap: 16, align: 'center', horizontalCenter: 0, y: 0 }, priceIcon('costItem'), gainLabel('getWay')),
        dottedButton('btnAuto', { label: '自动升阶', width: 240, height: 70, horizontalCenter: 0, y: 52 }),
        checkBox('checkBox', { label: '自动购买', x: 500, y: 66 }),
      ),
    ),
  ),
);
