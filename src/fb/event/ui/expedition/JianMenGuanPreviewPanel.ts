import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { ask } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { button } from '../../../../engine/ui/Button';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { playerHeadItem } from '../../../../shared/player/PlayerHeadItem';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { panel } from '../../../../ui/widgets/small/panel';
import { JMGPreviewHeadItem } from './JMGPreviewHeadItem';

const JianMenGuanPreviewSkin = popupSkin(
  'JianMenGuanPreviewSkin',
  { title: '挑战', width: 680, gap: 16 },
  panel(
    'enemy',
    { width: 616, height: 270 },
    playerHeadItem('head', { x: 20, y: 18 }),
    label('lbName', { look: 'heading', x: 134, y: 28, maxWidth: 460, wordWrap: false }),
    label('lbPower', { x: 134, y: 70, wordWrap: false }),
    rowList('enemyList', { itemRenderer: JMGPreviewHeadItem, gap: 6, horizontalCenter: 0, y: 138 }),
  ),
  label({ text: '通关奖励', look: 'heading', size: 22 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 14 }),
  row(
    { gap: 40 },
    button('btnFormation', { label: '布阵', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('btnFight', { label: '挑战', minWidth: 180 }),
  ),
);

/** Who holds the present stage of the pass, and what it gives. */
export class JianMenGuanPreviewPanel extends skinned(PopupView, JianMenGuanPreviewSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnFormation, () => GG.ViewManager.open('JianMenGuanFormationPanel'));
    this.AddClick(this.btnFight, () => {
      if (GG.JianMenGuanModel.id) challenge();
      else begin();
      this.CloseSelf();
    });
    this.follow(this._show);
  }

  private _show(): void {
    const { JianMenGuanModel: model } = GG;
    this.list.dataProvider = model.getShowFightReward();
    this.enemyList.dataProvider = model.getEnemyPets();
    // The expedition may be over meanwhile.
    this.enemy.visible = model.enemy !== undefined;
    const { name = '', serverid, sex = 0, power = 0 } = model.enemy ?? {};
    this.head.SetHeadIcon(sex);
    this.lbName.text = `名字: ${StringUtils.setName(name, serverid)}`;
    this.lbPower.text = `战力：${CommonUtils.overLength(power)}`;
  }
}

/** Asks first, since the generals cannot be exchanged after the first battle. */
function begin(): void {
  const model = GG.JianMenGuanModel;
  if (!model.getBattleHandlers().length) {
    GG.UserTips.InfoTip('先布战');
    return;
  }
  ask({
    text: '开始挑战后，上阵的武将不能更换，是否挑战',
    canRefuse: true,
    onConfirm: () => {
      model.sendSetting();
      model.sendFight();
    },
  });
}

function challenge(): void {
  const model = GG.JianMenGuanModel;
  model.sendSetting();
  if (model.isSettingTeam() && !model.isChooseAllDie()) model.sendFight();
  else GG.UserTips.InfoTip('上阵的已武将全部阵亡,可前往复活');
}
