/*
 * Shows the feast as three boxes over one progress bar, three offerings with their gains and
 * prices, and the record of past offerings. Clicks send requests through GG.GangModel and change
 * nothing on the screen themselves. The display comes from _showFeast and _showOfferings, which
 * read the model and the config tables anew on each run. Places 0 to 2 name the skin's parts,
 * while the tables and the model take the place plus one.
 */
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { Color } from '../../../ui/widgets/Color';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../ui/widgets/small/panel';
import { isMarked } from '../../marks';
import { GangPanTaoHuiListItem } from './GangPanTaoHuiListItem';
import { offerings } from './offerings';

/** Of an offering and of the box above it; their ids are one higher. */
type Place = 0 | 1 | 2;
const places: readonly Place[] = [0, 1, 2];

/**
 * Also used by _showBox to centre a box on its threshold, so the group's width and the reckoning
 * there must stay the same number.
 */
const boxWidth = 110;
/**
 * Shared by the progress bar and _showBox: the boxes are placed along these same coordinates, so
 * moving or resizing the bar here moves them with it.
 */
const bar = { x: 24, y: 120, width: 610 } as const;

const middle = { horizontalCenter: 0, wordWrap: false } as const;
const dot = { source: 'tyzy_red', visible: false } as const;
const boxReached = 2;
const boxFilling = 1;

/**
 * The const type parameter keeps the place a literal type, so names such as box0 become typed
 * members of the panel. TypeScript does not add in types, which is why the label's number is
 * spelled out by a conditional type.
 */
const box = <const P extends Place>(place: P) =>
  group(
    `box${place}`,
    { y: 4, width: boxWidth, height: 116 },
    image(`diamon${place}`, { source: 'ui_lmdt_guang', width: 110, height: 110, touchEnabled: false }),
    image(`baoXian${place}`, {
      source: `ui_lmdt_bx${place + 1}`,
      x: 15,
      y: 12,
      width: 80,
      height: 80,
      touchEnabled: true,
    }),
    image(`qd${place}`, { source: 'ui_tyzy_ylq', width: 92, x: 9, y: 32, touchEnabled: false }),
    label(`B${(place + 1) as P extends 0 ? 1 : P extends 1 ? 2 : 3}`, { look: 'number', ...middle, y: 92 }),
    image(`redPoint${place}`, { ...dot, x: 82, y: 0 }),
  );

/**
 * The panels stand 234 apart and are 228 wide, so x is 12, 246 and 480 with gaps of 6. The click
 * belongs to the group bntA, whose children take no touches; the button inside shows the state
 * that _showOffering gives it. The assertions hold because offerings has the ids 1 to 3.
 */
const offering = <const P extends Place>(place: P) =>
  panel(
    { x: 12 + 234 * place, y: 288, width: 228, height: 390 },
    label({ text: offerings[place + 1]!.name, textColor: offerings[place + 1]!.color, bold: true, ...middle, y: 14 }),
    image({ source: offerings[place + 1]!.icon, horizontalCenter: 0, y: 48, width: 112, height: 112 }),
    label(`attr${place}`, { size: 20, horizontalCenter: 0, y: 172, lineSpacing: 6 }),
    priceIcon(`PriceIcon${place}`, { horizontalCenter: 0, y: 262 }),
    group(
      `bntA${place}`,
      { horizontalCenter: 0, y: 312, width: 170, height: 64, touchEnabled: true, touchChildren: false },
      button(`bnt${place}`, { label: '献礼', width: 170, height: 64 }),
      image(`red${place}`, { ...dot, right: -6, top: -6 }),
    ),
  );

const GangPangTaoHuiSkin = pageSkin(
  'GangPangTaoHuiSkin',
  panel(
    { x: 12, y: 84, width: 696, height: 192 },
    progressBar('pro', bar),
    box(0),
    box(1),
    box(2),
    label('exp', { size: 20, x: 24, y: 154, wordWrap: false }),
    label('Gong', { size: 20, right: 24, y: 154, wordWrap: false }),
  ),
  offering(0),
  offering(1),
  offering(2),
  panel(
    { x: 12, y: 690, width: 696, height: 368 },
    label({ text: '献礼记录', look: 'heading', size: 22, x: 24, y: 14, wordWrap: false }),
    scroller({ x: 12, y: 50, width: 672, height: 306 }, list('list', { itemRenderer: GangPanTaoHuiListItem })),
  ),
);

/** The peach feast: each member makes an offering a day, and all together fill its boxes. */
export class GangPantaoYuanPanel extends skinned(BaseView, GangPangTaoHuiSkin) {
  static override TITLE = '联盟';
  static override NAME = '捐献';
  static override TAG = TagType.GangPantaoYuan;

  override OnOpen(): void {
    // The bar's own label is hidden because the exp label below it gives the same progress in
    // words.
    this.pro.labelDisplay!.visible = false;
    for (const place of places) {
      this.AddClick(this[`bntA${place}`], () => GG.GangModel.panTaoeatPeach(place + 1));
      this.AddClick(this[`baoXian${place}`], () => this._openBox(place + 1));
    }
    // Nothing else calls these two methods, so follow is what runs them. They keep no copies of
    // the model's values, which lets them be run again at any time.
    for (const show of [this._showFeast, this._showOfferings]) this.follow(show);
    GG.GangModel.SendGetPanTaoHuiInfo();
  }

  private _showOfferings(): void {
    for (const place of places) this._showOffering(place);
    this.Gong.text = `我的盟贡：${ownedOf(0, MoneyConst.GuildContrib)}`;
  }

  private _showFeast(): void {
    const { panTaoHuiExp: progress, panTaoHuiList: records } = GG.GangModel;
    for (const place of places) this._showBox(place);
    const most = mostProgress();
    this.exp.text = `当前进度： ${progress}/${most}`;
    this.pro.maximum = most;
    this.pro.value = progress;
    // The list is copied first because reverse works in place and would otherwise turn round the
    // model's own array on each run. The record's last entry comes out on top.
    this.list.dataProvider = [...records].reverse();
  }

  private _showBox(place: Place): void {
    const id = place + 1;
    const state = GG.GangModel.getPanTaoRed(id);
    this[`redPoint${place}`].visible = state === boxReached;
    this[`diamon${place}`].visible = state !== boxFilling;
    this[`qd${place}`].visible = !isMarked(GG.GangModel.rewardMark, id);
    // A box without a config row counts as threshold 0: its label reads 0 and it stands at the
    // left end of the bar.
    const { exp = 0 } = GG.Config.GuildPeachRewardConfig[id] ?? {};
    this[thresholds[place]].text = String(exp);
    // Puts the middle of the box over its threshold. With a threshold of 500 out of 1000, x is 24
    // + 305 - 55 = 274, and the box's centre lies at 329, halfway along the bar.
    this[`box${place}`].x = bar.x + (bar.width * exp) / mostProgress() - boxWidth / 2;
  }

  private _showOffering(place: Place): void {
    const row = GG.Config.GuildPeachConfig[place + 1];
    // Without a row the place keeps the look it had, and its button and dot are left untouched.
    if (!row) return;
    const { cost, peachvalue, exp, reward } = row;
    // The keys are the very words shown to the player, and their order here is the order of the
    // lines in the label.
    const gains = { 祭天进度: peachvalue, 军团经验: exp, 军团贡献: reward.count };
    this[`PriceIcon${place}`].setType(cost.id);
    this[`PriceIcon${place}`].setPrice(cost.count);
    // The dot needs both: the model must report HasPantao, and the player must own at least the
    // price of this particular offering.
    this[`red${place}`].visible = GG.GangModel.HasPantao() && ownedOf(0, cost.id) >= cost.count;
    this[`attr${place}`].textFlow = Object.entries(gains).flatMap(([name, gain]) => [
      { text: name, style: { color: Color.White1Color } },
      { text: `+${gain}\n`, style: { color: Color.Green } },
    ]);
    // One flag serves the three places, so their buttons are enabled and disabled together.
    this[`bnt${place}`].enabled = !GG.GangModel.getPantao;
  }

  /**
   * Opens the reward panel and hands it the claim as a callback, so this method itself requests
   * nothing. An id without a config row opens the panel with an empty list.
   */
  private _openBox(id: number): void {
    const { reward = [] } = GG.Config.GuildPeachRewardConfig[id] ?? {};
    GG.ViewManager.open('CommonRewardsPanel', '奖励', reward, () => GG.GangModel.panTaoBoxPeach(id));
  }
}

/**
 * Integer-like keys are listed in ascending order, so the last value is the row with the highest
 * id; its exp is the full length of the bar. The thresholds must therefore rise with the ids. The
 * fallback of 1 for an empty table keeps the division in _showBox away from zero.
 */
const mostProgress = (): number => Object.values(GG.Config.GuildPeachRewardConfig).at(-1)?.exp ?? 1;

/**
 * Written out because a name built from place + 1 would have the type of any number, which cannot
 * index the panel's typed members.
 */
const thresholds = ['B1', 'B2', 'B3'] as const;
