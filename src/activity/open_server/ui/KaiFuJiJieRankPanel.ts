/*
 * Shows today's ranking: the leader on a podium, the player's own standing, and the rewards for
 * the further places. The table's first row names the ranking to ask the server for; the answer
 * lands in RankingModel, from which UpdateContent fills the page. Since the rows are looked up by
 * day each time, a change of day also changes the ranking that is asked for and shown.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { TagType } from '../../../redpoint/constants/TagType';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { panel } from '../../../ui/widgets/small/panel';
import type { RacePlaceRow } from '../tables';
import { openDay, rowsOfToday } from '../today';
import { KaiFuJiJieRankPanelItem, racePlace } from './KaiFuJiJieRankPanelItem';
import { isRaceOn, RacePage } from './RacePage';
import { headHeight, raceRows, raceSkin } from './raceSkin';

type Ranking = Sproto['sc_rank_data_request'];

const line = { wordWrap: false } as const;
/**
 * Heights of the two boxes. The second starts 4 below the first and so ends 294 below the heading;
 * the rows start at 216 + 74 + 10 = 300, which leaves a gap of 6.
 */
const [podium, own] = [216, 74];

const KaiFuJiJieRankPanelSkin = raceSkin(
  'KaiFuJiJieRankPanelSkin',
  panel(
    { x: 0, y: headHeight, width: 596, height: podium },
    image({ source: 'ui_jjc_tai', x: 14, y: 150, width: 160, height: 44 }),
    generalShowPanel('figure', { x: 94, y: 172, scaleX: 0.6, scaleY: 0.6 }),
    label('lbFirst', { look: 'heading', size: 24, x: 196, y: 12, maxWidth: 380, ...line }),
    label('lbFirstValue', { size: 20, x: 196, y: 46, ...line }),
    racePlace('top1', { x: 196, y: 78, isTop: true }),
  ),
  panel(
    { x: 0, y: headHeight + podium + 4, width: 596, height: own },
    label('lbValue', { size: 20, x: 16, y: 12, ...line }),
    label('lbStage', { size: 20, x: 16, y: 40, ...line }),
    label({ text: '我的排名：', size: 20, x: 268, y: 26, ...line }),
    label('lbRank', { look: 'heading', size: 22, x: 368, y: 25, ...line }),
    button('btnHelp', { label: '冲榜提示', right: 10, verticalCenter: 0, width: 150, height: 56 }),
  ),
  raceRows(KaiFuJiJieRankPanelItem, headHeight + podium + own + 10),
);

/**
 * Ranking types whose own value is not simply the power in the player's entry.
 */
const [stars, generals, recharged] = [7, 4, 29];
const [guards, halos] = [25, 26];
/**
 * Ranking types for which the leader's figure is updated.
 */
const figured: readonly number[] = [1, 4, 5, 7, 27, 29, 31, 32, 35, guards, halos];
/** Milliseconds after which the rows appear, following the page's heading. */
const pause = 180;

/** Who leads today, what places are worth, and the player's own. */
export class KaiFuJiJieRankPanel extends skinned(RacePage, KaiFuJiJieRankPanelSkin) {
  static override ICON = 'ui_mrph_ph';
  static override TAG = TagType.DailyRank;
  static IsShowTar = isRaceOn;

  override OnOpen(): void {
    super.OnOpen();
    // Cleared before the message goes out, so that listeners reading the flag already find it
    // false.
    GG.ActivityKaiFuModel.fristTip = false;
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_OPEN_DAILYRANK);
    this.closeWithout(GG.Config.ProgressCrazyRandConfig);
    // The first request goes out directly below; a change of day hands the same request to
    // askEveryMinute, where it picks up the new day's ranking type.
    this.observe(MessageDef.GAME_SERVER_UPDATE_DAY, () => this.askEveryMinute(() => this._ask()));
    this._ask();
    // The row is looked up at the tap, so the hint matches the current day even if the page has
    // stayed open since the day before.
    this.AddClick(this.btnHelp, () => GG.ViewManager.open('DailyTapPanel', this._places[0]));
  }

  override UpdateContent(): void {
    const [first] = this._places;
    // Emptied first because _showOwn writes it only for rankings that have a stage; otherwise the
    // text of an earlier ranking would remain.
    this.lbStage.text = '';
    if (!first) return;
    // Day 1 uses entry 0 of the backgrounds. A day beyond the list gives undefined.
    this.showHead(first, GG.Config.ProgressCrazyBaseConfig?.bg?.[openDay() - 1]);
    this.top1.data = first;
    const ranking = GG.RankingModel.ranks.get(first.type);
    // Until the answer has come, only the heading and the reward for first place can be shown.
    if (!ranking) return;
    this._showOwn(first.type, ranking);
    this._showFirst(first.type, ranking.datas?.[0]);
    this.AddTimer(pause, 1, this._showPlaces);
  }

  private get _places(): readonly RacePlaceRow[] {
    return rowsOfToday(GG.Config.ProgressCrazyRandConfig);
  }

  /** Each day has a ranking of its own. */
  private _ask(): void {
    const [first] = this._places;
    if (first) GG.RankingModel.sendRank(first.type);
  }

  private _showPlaces(): void {
    // The first row is already on the podium, so the list begins with the second.
    this.showRows(this._places.slice(1));
  }

  private _showOwn(type: number, ranking: Ranking): void {
    const stage = GG.RankingModel.getTypeName(type);
    write(this.lbValue, `当前${GG.RankingModel.getType(type) ?? ''}：`, ownValue(type, ranking), 0xe5ab47);
    // Not all types have a name for a stage; the level is shown only where one exists.
    if (stage) write(this.lbStage, `当前${stage}：`, ranking.selfdata?.lv ?? 0, 0xe5ab47);
    // A rank of 0 or none at all reads as 无.
    this.lbRank.text = ranking.selfRank || '无';
  }

  /**
   * An empty ranking shows 暂无 and clears the value, so that no earlier leader's figure stays
   * beside it.
   */
  private _showFirst(type: number, first: Sproto['rank_data_list'] | undefined): void {
    this.lbFirst.text = first?.name ?? '暂无';
    if (!first) {
      this.lbFirstValue.text = '';
      return;
    }
    const value = KaiFuJiJieRankPanelItem.getValue(type, first);
    write(this.lbFirstValue, `${GG.RankingModel.getType(type) ?? ''}：`, value, 0xe88433);
    if (!figured.includes(type)) return;
    const { sex = 0, outtiannv, outride, lv = 0 } = first;
    // In this ranking the leader's level selects the halo, whose skin id comes from the table; in
    // other rankings it is 0. The guard below works the same way.
    const halo = type === halos ? GG.Config.HaloAttrsConfig[lv]?.skinid : 0;
    const guard = type === guards ? GG.Config.GuardAttrsConfig[lv]?.pid : 0;
    this.figure.SetUpdateAvatarId1(sex, outtiannv, 0, outride, -1, halo, guard);
  }
}

/**
 * Without an entry for the player the result is 0, whatever the type. Recharging reads count, and
 * stars reads the value of the ranking itself: for type 7 with value 12 and power 900 the result
 * is 12. Remaining types use power.
 */
function ownValue(type: number, { selfdata, value = 0 }: Ranking): number {
  if (!selfdata || type === generals) return 0;
  if (type === recharged) return selfdata.count ?? 0;
  return type === stars ? value : (selfdata.power ?? 0);
}

/**
 * Only the value is coloured; the caption keeps the label's own colour.
 */
function write(at: Label, caption: string, value: string | number, color: number): void {
  at.textFlow = TextFlowMaker.generateTextFlow(`${caption}${StringUtils.addColor(value, color)}`);
}
