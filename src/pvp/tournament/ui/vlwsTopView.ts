import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';
import { League } from '../vlwsModel';

const place = { align: 'center', gap: 12 } as const;
const head = { source: 'ui_jjc_kongwei', width: 110, height: 110 } as const;
const name = { text: '虚位以待', look: 'heading', size: 20, width: 180, textAlign: 'center' } as const;

const vlwsTopThree = popupSkin(
  'vlwsTopThree',
  { title: '巅峰三甲', width: 660, gap: 30 },
  row(
    { gap: 12, align: 'end' },
    column(place, rankBadge('Badge2'), image('Head2', head), label('Name2', name)),
    column(place, rankBadge('Badge1'), image('Head1', { ...head, width: 140, height: 140 }), label('Name1', name)),
    column(place, rankBadge('Badge3'), image('Head3', head), label('Name3', name)),
  ),
  label('Time', { look: 'outlined', wordWrap: false }),
);

/** The three best of the tournament that has just come to its end. */
export class vlwsTopView extends skinned(PopupView, vlwsTopThree) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.follow(this._show);
  }

  private _show(): void {
    const { TopList = [], vlwsType } = GG.vlwsModel;
    for (const place of [1, 2, 3] as const) {
      const player = TopList[place - 1];
      this[`Badge${place}`].rank = place;
      if (!player) continue;
      this[`Name${place}`].text = player.name ?? '';
      this[`Head${place}`].source = ResDataPath.GetRoundHeadImgName(player.sex ?? 0);
    }
    const isCross = vlwsType === League.AllServers;
    const date = DateFormats.format_2(GG.vlwsModel.MatchType(isCross));
    this.Time.text = `${isCross ? '跨服联赛时间' : '单服联赛时间'}：${date}`;
  }
}
