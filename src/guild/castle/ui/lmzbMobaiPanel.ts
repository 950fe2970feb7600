/*
 * Shows the winner of the battle and offers two actions, worship and the reward for his guild. The
 * title and the list of daily rewards come from the tables when the popup opens; the winner and
 * the state of the buttons follow GangModel and the player's own guild. Both buttons send
 * LmzbWorship and differ only in the kind, and the model's answer updates them through
 * _showButtons.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * The kinds that LmzbWorship takes; the reward goes the same way as worship.
 */
const [worship, claim] = [1, 2];
/** Of the title that the winner wears. */
const overlord = 3044;
const [light, blue] = [0xe1eaf3, Color.BlueColor];

const lmzbMobaiPanelSkin = popupSkin(
  'lmzbMobaiPanelSkin',
  { title: '国战霸主', width: 620, gap: 18 },
  group(
    { width: 556, height: 430 },
    image({ source: 'ui_lmzb_podium', width: 556, height: 430 }),
    image('imgWinner', { width: 240, height: 320, horizontalCenter: 0, bottom: 34 }),
    image('imgTitle', { width: 220, height: 70, horizontalCenter: 0, top: 6 }),
  ),
  label('lbNews', { width: 540, textAlign: 'center', lineSpacing: 8 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 14 }),
  row(
    { gap: 36 },
    button('btnWorship', { label: '膜拜', minWidth: 200 }),
    button('btnReward', { label: '领取奖励', skinName: 'BlueButtonSkin', minWidth: 200 }),
  ),
);

/** Who has won the castle battle: everybody may worship him once a day, and his guild has a reward of its own. */
export class lmzbMobaiPanel extends skinned(PopupView, lmzbMobaiPanelSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.list.dataProvider = GG.Config.GuildCastleBaseConfig.dayreward;
    const title = GG.Config.TitleConf?.[overlord];
    // Without a row for the title the picture stays empty, and the rest of the popup still shows.
    this.imgTitle.source = title ? ResDataPath.GetTitleFullPath(title.icon) : '';
    this.AddClick(this.btnWorship, () => GG.GangModel.LmzbWorship(worship));
    this.AddClick(this.btnReward, () => GG.GangModel.LmzbWorship(claim));
    for (const show of [this._showWinner, this._showButtons]) this.follow(show);
  }

  private _showWinner(): void {
    const { worshipinfoLmzb: winner, guildnameLmzb } = GG.GangModel;
    // The sex picks the figure: 1 gives ui_cj_0, any other value ui_cj_1. Before there is a winner
    // no figure is set.
    this.imgWinner.source = winner ? `ui_cj_${winner.sex === 1 ? 0 : 1}` : '';
    const say = (text = '', color = light) => ({ text, style: { color } });
    // Without a winner this hands over the missing value itself, so no sentence with gaps appears.
    // Names are blue, the words between them light.
    this.lbNews.textFlow = winner && [
      say('本届争霸赛已经结束,'),
      say(`【${guildnameLmzb}】`, blue),
      say('夺得最终胜利'),
      say('\n'),
      say(winner.playername, blue),
      say('荣获霸主称号!'),
    ];
  }

  /** Only the winner's guild has a reward. */
  private _showButtons(): void {
    const { hasworshipLmzb, hasrewardLmzb, guildidLmzb } = GG.GangModel;
    // The ids alone aren't enough: a player without a guild and a battle without a winner might
    // both have 0 and would match.
    const isWinner = GG.actorModel.HasGuild() && GG.actorModel.guildID === guildidLmzb;
    UIHelper.setGray(this.btnWorship, !hasworshipLmzb);
    // Here true means that the button works: the winner's guild may claim until hasrewardLmzb is
    // set, and a member who leaves loses the button at once.
    UIHelper.setGray(this.btnReward, isWinner && !hasrewardLmzb);
  }
}
