/*
 * Shows the first team to pass a stage, with the time, the reward and a button to claim it. OnOpen
 * remembers the stage, drops the old data from the model and asks the server; UpdateContent then
 * draws from the model's firstData and from the stage's config row. The stage id kept in
 * mGuanQiaId links the request, the drawing and the claim.
 */
import { GG } from '../../../../core/registry/GG';
import { DateFormats } from '../../../../core/time/DateFormats';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { TaoFaFirstPassItem } from './TaoFaFirstPassItem';

const TaoFaFirstPassSkin = popupSkin(
  'TaoFaFirstPassSkin',
  { title: '全服首通', width: 620, gap: 18 },
  label('lbName', { look: 'title', wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 14 }),
  group(
    { width: 556, height: 140 },
    rowList('members', { itemRenderer: TaoFaFirstPassItem, gap: 10, horizontalCenter: 0 }),
    image('imgNobody', { source: 'ui_tfmj_wrst', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  label('lbTime', { wordWrap: false }),
  group(
    { width: 300, height: 66 },
    button('btnGet', { horizontalCenter: 0, verticalCenter: 0, minWidth: 220 }),
    image('imgTaken', { source: 'tyzy_syicon_ylq', horizontalCenter: 0, verticalCenter: 0 }),
  ),
);

/** Who passed a stage before everybody else on the server. They have a reward of their own. */
export class TaoFaFirstPassPanel extends skinned(PopupView, TaoFaFirstPassSkin) {
  private mGuanQiaId = 0;

  override OnOpen(stage = 1): void {
    super.OnOpen();
    this.mGuanQiaId = stage;
    // The stage must be set before follow, because UpdateContent finds its config row by it.
    this.AddClick(this.btnGet, this._claim);
    // The present data may belong to another stage.
    GG.TaoFaMJModel.firstData = undefined;
    GG.TaoFaMJModel.SendFirstInfo(stage);
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { TaoFaMJModel: model } = GG;
    // A stage without a config row gives an empty name and no rewards instead of an error.
    const { name = '', firstreward2 = [] } = GG.Config.tfmjConfig[this.mGuanQiaId] ?? {};
    this.lbName.text = name;
    this.rewards.dataProvider = firstreward2;
    // Until the answer arrives firstData is undefined, which looks the same as a stage nobody has
    // passed: no members, no time, and the picture imgNobody.
    const { player_info: members = [], time = 0 } = model.firstData ?? {};
    this.members.dataProvider = members;
    this.imgNobody.visible = !members.length;
    // The time is multiplied by 1000 before it is formatted, so 90 goes in as 90000.
    this.lbTime.textFlow = members.length
      ? [{ text: '首通时间：' }, { text: DateFormats.format_2(time * 1000), style: { color: Color.Green } }]
      : [];
    const own = model.GetFirstRoleInfo();
    this.btnGet.label = own ? '领取奖励' : '首通奖励';
    // The button and the mark for a taken reward exclude each other. The button also stays for a
    // player who has no entry, since own is then undefined.
    this.btnGet.visible = !own?.getreward;
    this.imgTaken.visible = own?.getreward === true;
    UIHelper.setGray(this.btnGet, !model.firstData || own !== undefined);
  }

  /**
   * Sends a claim only when the player has an entry whose reward is not yet taken. Without data it
   * shows a tip; with data but no such entry nothing is sent.
   */
  private _claim(): void {
    const { TaoFaMJModel: model } = GG;
    const own = model.GetFirstRoleInfo();
    if (!model.firstData) GG.UserTips.InfoTip('暂无玩家首通!');
    else if (own && !own.getreward) model.SendGet(this.mGuanQiaId);
  }
}
