import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { DateFormats } from '../../../../core/time/DateFormats';
import { GameServer } from '../../../../core/time/GameServer';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import type { Label } from '../../../../engine/ui/Label';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { mayFight } from '../../../../fight/mayFight';
import { TagType } from '../../../../redpoint/constants/TagType';
import { pageGround } from '../../../../shared/dungeons/pageGround';
import { NightAttackRankRender } from '../../../../shared/ranks/NightAttackRankRender';
import { column, width } from '../../../../shared/ranks/RankRow';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { HelpType } from '../../../../ui/framework/HelpType';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { sideButton } from '../../../../ui/widgets/small/sideButton';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { NightAttackUtil } from '../../NightAttackUtil';
import { NightEnum } from '../../nightPhases';
import { RankType, RankUtil } from '../../RankUtil';

const { NightAllyRank, NightPersonRank } = RankType;
const shownPlaces = 20;
const medals = 3;
const captions = {
  [NightEnum.Boss]: '挑战剩余时间：',
  [NightEnum.Rob]: '抢夺剩余时间：',
  [NightEnum.Wait]: '活动开启倒计时：',
};
const line = { wordWrap: false } as const;
const heading = { look: 'note', ...column } as const;

const NightAttackSkin = pageSkin(
  'NightAttackSkin',
  ...inMiddle(
    76,
    945,
    pageGround('ui_yxwc_bg'),
    panel(
      { x: 110, y: 16, width: 500, height: 56 },
      label('lbTime', { look: 'heading', ...column, horizontalCenter: 0 }),
    ),
    entryButton('btnReward', { icon: 'ui_yxwc_jiangli', label: '排行奖励', x: 20, y: 84 }),
    entryButton('btnRecord', { icon: 'ui_yxwc_jilu', label: '抢夺记录', x: 612, y: 84 }),
    sideButton('btnAlly', { label: '联盟排行', x: 30, y: 326, width: 160 }),
    sideButton('btnPerson', { label: '个人排行', x: 198, y: 326, width: 160 }),
    panel(
      { x: 12, y: 380, width: 696, height: 556 },
      group(
        { horizontalCenter: 0, y: 12, width, height: 30 },
        group({ left: 0, width: 90, top: 0, bottom: 0 }, label({ text: '名次', horizontalCenter: 0, ...heading })),
        label('lbNameTitle', { x: 100, ...heading }),
        label({ text: '积分', right: 20, ...heading }),
      ),
      scroller(
        { horizontalCenter: 0, y: 46, width, height: 416 },
        list('list', { itemRenderer: NightAttackRankRender, gap: 4, whenEmpty: '暂无排名' }),
      ),
      group(
        { horizontalCenter: 0, bottom: 12, width, height: 70 },
        image({ source: pictures.rowChosen, ...whole }),
        group(
          { left: 0, width: 90, top: 0, bottom: 0 },
          image('imgPlace', { width: 44, height: 44, horizontalCenter: 0, verticalCenter: 0 }),
          label('lbPlace', { look: 'heading', size: 22, horizontalCenter: 0, ...column }),
        ),
        label('lbName', { look: 'heading', x: 100, maxWidth: 300, ...column }),
        label('lbScore', { look: 'heading', right: 20, ...column }),
      ),
    ),
    button('btnChallenge', { label: '挑战', x: 80, y: 950, width: 240, height: 70 }),
    button('btnRob', { label: '抢夺', x: 400, y: 950, width: 240, height: 70 }),
    group({ x: 80, y: 1026, width: 240 }, label('lbChallenges', { horizontalCenter: 0, ...line })),
    group({ x: 400, y: 1026, width: 240 }, label('lbRobs', { horizontalCenter: 0, ...line })),
  ),
);

/** The night attack: what is on, what the player can still do, and how guilds and players stand. */
export class NightAttackPanel extends skinned(BaseView, NightAttackSkin) {
  static override NAME = '夜袭乌巢';
  static override TITLE = '夜袭乌巢';
  static override ICON = 'ui_bt_yxwc';
  static override OPENID = DeblockingType.TYPE_2136;
  static override TAG = TagType.NightAttack;
  static override HELP = HelpType.NIGHTATTACK;
  static override SCREEN_FULL = true;

  /** The ranking that is shown. */
  private type = NightAllyRank;

  override OnOpen(): void {
    this.AddClick(this.btnChallenge, challenge);
    this.AddClick(this.btnRob, () => GG.ViewManager.open('NightAttackRobPanle'));
    this.AddClick(this.btnReward, () => GG.ViewManager.open('NightAttackRankAwardWin'));
    this.AddClick(this.btnRecord, () => GG.ViewManager.open('NightAttackRecordPanle'));
    this.AddClick(this.btnAlly, () => this.changeRankType(NightAllyRank));
    this.AddClick(this.btnPerson, () => this.changeRankType(NightPersonRank));
    this.AddLoopTimer(1000, this.updateTime);
    RankUtil.reqRankByType(NightAllyRank);
    RankUtil.reqRankByType(NightPersonRank);
    this.follow(this._showButtons);
    this.changeRankType(NightAllyRank);
  }

  private changeRankType(type: RankType): void {
    this.type = type;
    this.follow(this.showRank);
  }

  private _showButtons(): void {
    const { curType, cCount, robCount } = GG.nightAttackModel;
    UIHelper.setGray(this.btnChallenge, curType === NightEnum.Boss && cCount > 0);
    UIHelper.setGray(this.btnRob, curType === NightEnum.Rob && robCount > 0);
  }

  private updateTime(): void {
    const { curType, cCount, robCount, nextTime } = GG.nightAttackModel;
    if (curType !== NightEnum.Wait) {
      const isBoss = curType === NightEnum.Boss;
      showGreen(this.lbChallenges, isBoss ? '挑战次数：' : '', isBoss ? cCount : '');
      showGreen(this.lbRobs, isBoss ? '' : '抢夺次数：', isBoss ? '' : robCount);
    }
    const left = Math.max(0, nextTime - GameServer.serverTime);
    showGreen(this.lbTime, captions[curType], DateFormats.format_17(left * 1000));
  }

  private showRank(): void {
    const { type } = this;
    const ranked = RankUtil.getThreeRank(type, shownPlaces);
    const { rank, data } = RankUtil.getRankVOByType(type);
    this.btnAlly.enabled = type !== NightAllyRank;
    this.btnPerson.enabled = type !== NightPersonRank;
    this.lbNameTitle.text = type === NightAllyRank ? '联盟名称' : '名字';
    this.list.dataProvider = ranked;
    const isRanked = data?.count !== undefined && data.count >= 0;
    this.lbScore.text = isRanked ? CommonUtils.overLengthTwo(data.count!) : '0';
    this.lbName.text = isRanked ? (data.name ?? '') : this._ownName;
    this.imgPlace.source = rank > 0 && rank <= medals ? `ui_jj_pmicon_${rank}` : '';
    this.lbPlace.visible = !this.imgPlace.source;
    this.lbPlace.text = rank || '未上榜';
    this.lbPlace.textColor = rank ? Color.White1Color : Color.RedColor;
  }

  private get _ownName(): string {
    const { name, guildID, guildName } = GG.actorModel;
    if (this.type === NightPersonRank) return name;
    return guildID > 0 ? guildName : '无';
  }
}

function showGreen(line: Label, before: string, value: string | number): void {
  line.textFlow = [{ text: before }, { text: String(value), style: { color: Color.Green } }];
}

function challenge(): void {
  if (mayFight() && NightAttackUtil.checkCountByType(NightEnum.Boss)) GG.nightAttackModel.sendChallenge();
}
