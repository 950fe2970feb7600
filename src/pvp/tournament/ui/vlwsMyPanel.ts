import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { latestMatch } from '../latestMatch';
import { League } from '../vlwsModel';
import { matchCard } from './MatchCard';
import { bindPageButtons, pageButtons } from './pageButtons';
import { nothingOpen, roundHeader } from './roundParts';
import { phaseText, showOpening } from './tournamentTimes';

const vlwsMySkin = pageSkin(
  'vlwsMySkin',
  ...inMiddle(
    130,
    650,
    roundHeader,
    nothingOpen,
    group('Opened', { x: 20, y: 140, visible: false }, matchCard('card')),
    panel(
      { x: 20, y: 662, width: 680, height: 184 },
      scroller({ x: 20, y: 14, width: 640, height: 156 }, group(label('InfoDes', { width: 640, lineSpacing: 8 }))),
    ),
    pageButtons('我的竞赛'),
  ),
);

/** The player's present match in the tournament. The server decides it: nobody needs to join. */
export class vlwsMyPanel extends skinned(BaseView, vlwsMySkin) {
  static override NAME = '我的竞赛';

  override OnOpen(): void {
    bindPageButtons(this, 'vlwsMyRecordWin');
    this.follow(this._show);
    this.AddLoopTimer(1000, this._showTimes);
  }

  private _show(): void {
    const { vlwsModel } = GG;
    const match = latestMatch(vlwsModel.MyList);
    this.Opened.visible = Boolean(match);
    this.NotOpen.visible = !match;
    this.State.text = match ? vlwsModel.GetRoundName(vlwsModel.GuessType, vlwsModel.Round) : '';
    if (match) this.card.show(match);
  }

  private _showTimes(): void {
    const { MyList, Cross, vlwsType } = GG.vlwsModel;
    const { desc1, desc2 } = GG.Config.XianDuMatchBaseConfig;
    const during = MyList ? '您已被淘汰,可前往竞猜界面参与竞猜' : '您未参加本次巅峰联赛,可前往竞猜界面参与竞猜';
    this.InfoDes.text = Cross || vlwsType === League.AllServers ? desc2 : desc1;
    showOpening(this, during);
    this.Time.text = phaseText('本轮竞赛结束');
  }
}
