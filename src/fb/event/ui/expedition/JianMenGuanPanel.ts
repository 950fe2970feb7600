import { askToPay } from '../../../../core/checks/askToPay';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { Image } from '../../../../engine/ui/Image';
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { pageGround } from '../../../../shared/dungeons/pageGround';
import { ShopType } from '../../../../shop/constants/shopTypes';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { classNamed } from '../../../../ui/framework/windowClasses';
import { boxes, stages } from './route';

const titles = ['', 'ui_jmg_yiban', 'ui_jmg_jingying', 'ui_jmg_emeng'];
/** Boxes that come later are larger. */
const smallBoxes = 3;
const passive = { touchEnabled: false, touchChildren: false } as const;

const JianMenGuanPanelSkin = pageSkin(
  'JianMenGuanPanelSkin',
  ...inMiddle(
    0,
    980,
    pageGround('ui_jmg_ditu'),
    image('imgTitle', { horizontalCenter: 0, y: 16 }),
    group('gpStages'),
    group('gpFlags', passive),
    image('imgNow', { source: 'ui_gk_zhandou', scaleX: 1.2, scaleY: 1.2 }),
    group('gpBoxes'),
    group('gpRedPoints', passive),
    button('btnShop', { label: '商店', skinName: 'BlueButtonSkin', x: 60, y: 986, width: 180 }),
    button('btnRebirth', { label: '复活', skinName: 'BlueButtonSkin', x: 270, y: 986, width: 180 }),
    button('btnFormation', { label: '布阵', x: 480, y: 986, width: 180 }),
  ),
);

/** The map of the pass: its stages, and boxes along the way. */
export class JianMenGuanPanel extends skinned(BaseView, JianMenGuanPanelSkin) {
  static override NAME = '剑门关';
  static override ICON = 'ui_bt_jmg';
  static override TAG = TagType.JianMenGuan;
  static override SCREEN_FULL = true;

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const { x, y } of stages) {
      this.gpStages.addChild(Object.assign(new Image(), { x, y, width: 136, height: 126, touchEnabled: true }));
      this.gpFlags.addChild(Object.assign(new Image('ui_jmg_qizi'), { x: x + 86, y: y - 14 }));
    }
    for (const { x, y } of boxes) {
      this.gpBoxes.addChild(Object.assign(new Image(), { x: x + 18, y: y + 20, touchEnabled: true }));
      this.gpRedPoints.addChild(Object.assign(new Image('tyzy_red'), { x: x + 100, y: y + 16 }));
    }
  }

  override OnOpen(): void {
    const { lv } = GG.JianMenGuanModel;
    this.imgTitle.source = titles[lv] ?? '';
    this.gpStages.children.forEach((city, index) => {
      city.name = String(index + 1);
      (city as Image).source = `ui_jmg_jianzhu0${lv}`;
      this.AddClick(city, () => this._OnCityClick(index + 1));
    });
    this.gpBoxes.children.forEach((box, index) => {
      this.AddClick(box, () => this._OnBoxClick(index));
    });
    this.AddClick(this.btnShop, () => classNamed('ShopLayer').open([ShopType.EN_SHOP_JMG]));
    this.AddClick(this.btnFormation, () => GG.ViewManager.open('JianMenGuanFormationPanel'));
    this.AddClick(this.btnRebirth, offerRebirth);
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const model = GG.JianMenGuanModel;
    const next = stages[Math.max(1, model.id) - 1];
    this.imgNow.visible = next !== undefined;
    if (next) Object.assign(this.imgNow, { x: next.x + 30, y: next.y - 8 });
    this.gpFlags.children.forEach((flag, index) => {
      flag.visible = model.id > index + 1;
    });
    this.gpBoxes.children.forEach((box, index) => {
      const size = index < smallBoxes ? 1 : 2;
      (box as Image).source = `ui_jmg_baoxiang${model.isGetReward(index) ? '00' : '0'}${size}`;
    });
    this.gpRedPoints.children.forEach((dot, index) => {
      dot.visible = model.isWaiting(index);
    });
  }

  private _OnCityClick(stage: number): void {
    const { id } = GG.JianMenGuanModel;
    if (stage === Math.max(1, id)) GG.ViewManager.open('JianMenGuanPreviewPanel');
    else GG.UserTips.InfoTip(id > stage ? '当前关卡已通过' : '先通关前面的关卡');
  }

  private _OnBoxClick(box: number): void {
    const model = GG.JianMenGuanModel;
    if (model.isWaiting(box)) model.sendGetReward(box + 1);
    else GG.ViewManager.open('JianMenGuanBoxShowPanel', box + 1);
  }
}

/** All generals come back to life for ingots, some times in an expedition. */
function offerRebirth(): void {
  const { ReviveNum, ReviveCost } = GG.Config.jianmgConfig;
  const left = ReviveNum - GG.JianMenGuanModel.rebirthNum;
  askToPay({
    text: `是否花费${ReviveCost}元宝复活全部武将,\n剩余次数${left}次`,
    canRefuse: true,
    onConfirm: () => {
      if (left <= 0) GG.UserTips.InfoTip('复活次数不足');
      else if (GG.JianMenGuanModel.isUnhurt()) GG.UserTips.InfoTip('武将均无损伤');
      else GG.JianMenGuanModel.sendRebirth();
    },
  });
}
