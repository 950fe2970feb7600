/*
 * Lays out the boss page from top to bottom: the chapters between two arrows, the boss with his
 * life and the damage ranking, the buff, the rewards, the fights left and the two main buttons.
 * Positions are fixed, and the parts that need updating carry names, by which `GangBossPanel`
 * reaches them as fields. `fullLife` is shared with that panel, which uses it as the bar's maximum
 * and as the value for a boss without a known life.
 */
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { GangBossItemPanel } from './GangBossItemPanel';

/**
 * Spread into labels of a single line, so that a long name or number does not wrap into the part
 * below.
 */
const line = { wordWrap: false } as const;
/**
 * A label that can be tapped: the height gives the finger more room than the text alone, and
 * `touchEnabled` lets it take the tap. Spread it before any property that should differ, as
 * `detail` does with its width of 80.
 */
const link = {
  ...line,
  width: 100,
  height: 48,
  textAlign: 'center',
  verticalAlign: 'middle',
  touchEnabled: true,
} as const;
/** All hit points of a boss. */
export const fullLife = 10_000;

/** One of the three who have hurt the boss most. */
const best = <Place extends 0 | 1 | 2>(place: Place) =>
  group(
    { left: 10, right: 10, y: 52 + 62 * place, height: 58 },
    image({ source: `ui_jj_pmicon_${place + 1}`, width: 40, height: 40, verticalCenter: 0 }),
    label(`Name${place}`, { x: 48, y: 4, ...line }),
    label(`Hurt${place}`, { look: 'note', x: 48, y: 32, ...line }),
  );

/**
 * Parts that vanish together for a won chapter share a group, so the panel hides `gpAD` and
 * `timesG` as wholes; the two main buttons stand outside because they stay visible. The list is
 * 592 wide, enough for four chapters of 140 with gaps of 6, which take 578. The three best start
 * at 52, 114 and 176 and are 58 high, so the last ends at 234, above the `RankInfo` link, which
 * begins at 242 in its panel of 294.
 */
export const GangBossSkin = pageSkin(
  'GangBossSkin',
  ...inMiddle(
    168,
    735,
    panel(
      { x: 12, y: 8, width: 696, height: 156 },
      scroller(
        'Scroller',
        { x: 52, y: 10, width: 592, height: 136 },
        rowList('BossList', { itemRenderer: GangBossItemPanel, gap: 6 }),
      ),
      button('Left', { skinName: 'LeftButtonSkin', left: 2, verticalCenter: 0 }),
      button('Right', { skinName: 'RightButtonSkin', right: 2, verticalCenter: 0 }),
    ),
    image({ source: 'ui_lmsl_changjing', x: 16, y: 172, width: 688, height: 474 }),
    generalShowPanel('petShowPanel', { x: 276, y: 616 }),
    image('killed', { source: 'ui_vipsl_bqyijibai', x: 180, y: 400, width: 184, height: 80 }),
    group(
      'gpAD',
      { x: 12, y: 176, width: 440, height: 92 },
      panel({ left: 42, right: 0, top: 8, bottom: 4 }),
      actorHeadIcon('adIconImage', { left: 0, verticalCenter: 0, width: 84, height: 84, isCircle: true }),
      label('adNameLabel', { look: 'heading', left: 100, top: 16, ...line }),
      progressBar('adHPBar', { left: 100, right: 20, bottom: 16, height: 26 }),
    ),
    entryButton('haojiao', { icon: 'ui_lmsl_haojiao', label: '集结号角', x: 16, y: 290 }),
    panel(
      { x: 464, y: 180, width: 244, height: 294 },
      label({ text: '伤害排行', look: 'heading', size: 22, x: 14, y: 14, ...line }),
      label('detail', { text: '详情', right: 0, y: 2, ...link, width: 80 }),
      best(0),
      best(1),
      best(2),
      label('RankInfo', { text: '排名奖励', horizontalCenter: 0, bottom: 4, ...link, width: 140 }),
    ),
    group(
      'SkillGroup',
      { x: 12, y: 654, width: 696, height: 76, touchEnabled: true },
      panel({ left: 0, right: 0, top: 0, bottom: 0 }),
      image('imgSkill', { source: 'ui_lmsl_buff', x: 12, width: 60, height: 60, verticalCenter: 0 }),
      label('SkillDes', { x: 88, verticalCenter: 0, ...line }),
      label('Act', { text: '点击激活', look: 'heading', size: 22, right: 20, verticalCenter: 0, ...line }),
    ),
    panel(
      { x: 12, y: 738, width: 696, height: 174 },
      label({ text: '击杀奖励', look: 'heading', size: 22, x: 20, y: 14, ...line }),
      rowList('KillRewardList', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 54 }),
      label({ text: '伤害奖励', look: 'heading', size: 22, x: 364, y: 14, ...line }),
      rowList('HurtRewardList', { itemRenderer: ItemBaseNotName, gap: 8, x: 360, y: 54 }),
      label('RewardInfo', { text: '排名奖励', right: 4, y: 2, ...link, width: 140 }),
    ),
    group(
      'timesG',
      { x: 12, y: 920, width: 696, height: 52 },
      row(
        { horizontalCenter: 0, verticalCenter: 0, gap: 8, align: 'center' },
        label({ text: '剩余挑战次数：', ...line }),
        label('TzTimes', { look: 'heading', ...line }),
        label({ text: '　可购买次数：', ...line }),
        label('SdTimes', { look: 'heading', ...line }),
        button('Add', { label: '购买', skinName: 'GreenButtonSkin', width: 110, height: 48 }),
      ),
    ),
    button('sdBtn', { label: '扫荡', skinName: 'BlueButtonSkin', x: 110, y: 980, width: 220, height: 70 }),
    button('goBtn', { label: '挑战', x: 390, y: 980, width: 220, height: 70 }),
  ),
);
