/*
 * Lays out the battle screen as one tree of parts and derives the type by which other code reaches
 * them. The names given to the parts are what FubenTopPlanel, SideHeads and ChopCounter use, so a
 * renamed part must be renamed there too. Later parts lie above earlier ones, which is why the
 * three sliding pictures stand last. gpBossRight and bossView share the upper right corner:
 * SideHeads fills the first for a player or general and the second for a boss.
 */
import { bitmapLabel } from '../../../engine/ui/BitmapLabel';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { column, group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';
import { mainTopPanelItem } from '../../../ui/widgets/price/MainTopPanelItem';
import { battleStatisticsView } from '../../result/statistics/BattleStatisticsView';
import { baGuaSkillView } from '../skills/BaGuaSkillView';
import { dunshuSkillView } from '../skills/DunshuSkillView';
import { fubenBossView } from './FubenBossView';
import { armorBar, headRing, jobMark, lifeBar, nameLabel } from './headParts';

/**
 * For images that serve as buttons inside a group of fixed size, such as the 44 by 44 around
 * btnPlayerShowAttr. The panel adds its click handlers to the images and not to the groups, so the
 * image itself must take touches.
 */
const touchable = { ...whole, touchEnabled: true } as const;
/**
 * Shared by both heads and the two round buttons. Other numbers lean on it: names start at 94, ten
 * beyond the head, and the panel puts the recharge clip at 42, the middle of 84. Whoever changes
 * it has to move those as well.
 */
const round = { width: 84, height: 84 } as const;
/**
 * Keys written after the spread win: btnSkip keeps the blue skin, while btnQuit and btnInspire put
 * their own skinName over it.
 */
const small = { minWidth: 96, minHeight: 52, skinName: 'BlueButtonSkin' } as const;

/** The player's side on the left, whom he faces on the right, his skills within reach of the thumb. */
export const FubenTopPlanelSkin = skin(
  'FubenTopPlanelSkin',
  {},
  image({ source: 'ui_zjm_toudi', left: 0, right: 0, top: 0, height: 196, alpha: 0.7 }),
  row(
    { left: 6, top: 6, gap: 4 },
    mainTopPanelItem('god', { touchEnabled: true }),
    mainTopPanelItem('yb', { touchEnabled: true }),
    mainTopPanelItem('byb'),
  ),
  button('btnQuit', { ...small, label: '退出', skinName: 'RedButtonSkin', right: 8, top: 8 }),
  row(
    { horizontalCenter: 0, top: 68, gap: 10, align: 'center' },
    label('lbFBName', { look: 'heading', wordWrap: false }),
    image({ source: 'ui_zd_shizhong', width: 26, height: 26 }),
    label('imgTime', { look: 'outlined', width: 52, wordWrap: false }),
  ),
  group(
    { left: 8, top: 100, width: 300, height: 96 },
    actorHeadIcon('imActorIcon', { ...round, isCircle: true }),
    headRing({ left: -5, top: -5 }),
    jobMark('imActorJob', { left: 58, top: 56 }),
    nameLabel('lbActorName', { left: 94, top: 4 }),
    label('txtMainPetLv', { look: 'number', right: 4, top: 6, wordWrap: false }),
    lifeBar('barActorHP', { left: 92, right: 0, top: 32 }),
    armorBar('barActorDomineer', { left: 92, right: 34, top: 62 }),
  ),
  group(
    'gpBossRight',
    { right: 8, top: 100, width: 300, height: 130 },
    actorHeadIcon('imBossIcon', { ...round, isCircle: true, right: 0 }),
    headRing({ right: -5, top: -5 }),
    nameLabel('lbBossName', { right: 94, top: 4 }),
    label('txtMainBossLv', { look: 'number', left: 4, top: 6, wordWrap: false }),
    lifeBar('bossHpBar', { left: 0, right: 92, top: 32 }),
    armorBar('barEnemyDomineer', { left: 34, right: 92, top: 62 }),
    label('labPlayerSpeAttr0', { look: 'number', left: 0, top: 84, wordWrap: false }),
    label('labPlayerSpeAttr1', { look: 'number', left: 0, top: 106, wordWrap: false }),
    group(
      { right: 20, top: 84, width: 44, height: 44 },
      image('btnPlayerShowAttr', { source: 'ui_btn_help', ...touchable }),
    ),
  ),
  fubenBossView('bossView', { right: 8, top: 100 }),
  battleStatisticsView('leftBattleStatistics', { left: 4, top: 246 }),
  battleStatisticsView('rightBattleStatistics', { right: 4, top: 246 }),
  column(
    'gpButtons',
    { right: 8, bottom: 420, gap: 10, align: 'end' },
    group('firstRechargeGp', round, image('btnFirstRecharge', { source: 'ui_js_icon_chongzhi', ...touchable })),
    group(round, image('imgRestraint', touchable)),
    button('btnInspire', { ...small, label: '鼓舞', skinName: 'ButtonSkin' }),
    button('btnSkip', { ...small, label: '跳过' }),
  ),
  label('InspireHardText', { look: 'outlined', textColor: 0xf5d061, left: 14, top: 206, wordWrap: false }),
  // Above those who fight, and beneath the next reward.
  group(
    'gpChops',
    { left: 0, top: 368, width: 250, height: 96, touchEnabled: false },
    image({ source: 'ui_zd_bm_tishibg', left: -60, right: 0, top: 0, bottom: 0, slice: [60, 8, 60, 8] }),
    bitmapLabel('bmlabChopNum', { font: 'font_liansha_fnt', x: 16, y: 10 }),
    bitmapLabel('bmlabChopHurt', { font: 'font_liansha_fnt', x: 16, y: 54, scaleX: 0.75, scaleY: 0.75 }),
  ),
  dunshuSkillView('dunshuSkill', { left: 10, bottom: 172 }),
  group(
    'gpHeji',
    { horizontalCenter: 40, bottom: 176, height: 100 },
    rowList('skillList', { gap: 10, verticalCenter: 0 }),
  ),
  checkBox('cbAutoJointSkill', { label: '自动', right: 16, bottom: 276 }),
  baGuaSkillView('baguaSkillItem', { right: 14, bottom: 168 }),
  image('bossComing', { source: 'ui_zd_bosslaixi', x: 40, y: 420 }),
  image('bossShell', { source: 'ui_zd_hudunposui', x: 40, y: 420 }),
  image('imgPlayerExchange', { x: 200, y: 430 }),
);

/**
 * Follows the skin by itself when a part is added or renamed. The panel passes itself where this
 * type is asked for, and ChopCounter picks just its two labels. Some code also hides the parent of
 * a part, as ChopCounter does with gpChops through bmlabChopNum, so wrapping such a part in
 * another group changes what disappears.
 */
export type FubenTopParts = (typeof FubenTopPlanelSkin)['parts'];
