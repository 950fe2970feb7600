import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { column, group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { silent } from '../../../../shared/items/itemParts';
import { away } from '../../../../ui/framework/skinParts';
import { GeneralAttributeUp2 } from '../../../../ui/widgets/attr/GeneralAttributeUp';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { GeneralGemItemData } from '../../GeneralGemItemData';
import { GemPage, gemPageSkin } from './GemPage';

const GeneralGemUpStarSkin = gemPageSkin(
  'GeneralGemUpStarSkin',
  '升星',
  panel(
    { x: 12, y: 574, width: 400, height: 340 },
    label({ text: '星级属性', look: 'heading', x: 24, y: 14 }),
    column('starAttr', { gap: 14, horizontalCenter: 0, y: 80 }),
  ),
  panel(
    'gpFodder',
    { x: 424, y: 574, width: 284, height: 340 },
    label({ text: '升星消耗', look: 'heading', x: 24, y: 14 }),
    group(
      'btnFodder',
      { width: 200, height: 180, horizontalCenter: 0, y: 80, touchEnabled: true, touchChildren: false },
      itemIcon('fodder', { horizontalCenter: 0, y: 20, ...silent }),
      image('imgAdd', { source: 'ui_tyzy_jiahao', width: 44, height: 44, horizontalCenter: 0, y: 43 }),
      label({ text: '同名零星宝石', look: 'note', horizontalCenter: 0, y: 126 }),
    ),
  ),
  label('lockLabel', { text: '该宝石品质不足，无法升星', look: 'note', horizontalCenter: 0, y: 980, ...away }),
);

/** Stars of a gem. Each uses up another gem of the same kind, which the player chooses. */
export class GeneralGemUpStarPanel extends skinned(GemPage, GeneralGemUpStarSkin) {
  static override NAME = '升星';

  chooseGem: GeneralGemItemData | undefined;

  override OnOpen(): void {
    this.chooseGem = undefined;
    super.OnOpen();
    this.observe(MessageDef.GENERAL_GEM_STAR_CHOOSE, this._take);
    this.AddClick(this.btnFodder, () => this.gem && GG.ViewManager.open('GeneralGemStarChoosePanel', this.gem));
    this.AddClick(this.step.btnUp, this._gainStar);
  }

  protected override showGem({ gemData }: GeneralGemItemData): void {
    const isLocked = (GG.Config.baoshiBaseConfig.NeedQuality ?? 0) > gemData.gemQua;
    const canRise = !isLocked && !gemData.isMaxStar;
    GeneralAttributeUp2.SetAllAttr(this.starAttr, gemData.gemStarAttrs, gemData.gemNextStarAttrs, true);
    UIHelper.SetVisible(this.gpFodder, canRise);
    UIHelper.SetVisible(this.lockLabel, isLocked);
    this.step.visible = !isLocked;
    this.step.show(canRise ? [] : undefined);
    const fodder = GG.genGemModel.getStarGemsByGemId(gemData);
    this._take(fodder.find((gem) => gem.gemData.handle === this.chooseGem?.gemData.handle));
  }

  /** Until a gem is chosen, a shadow of the one that grows tells what is needed. */
  private _take(gem?: GeneralGemItemData): void {
    this.chooseGem = gem;
    this.fodder.SetItemId((gem ?? this.gem)?.gemData.gemId ?? 0);
    UIHelper.SetGrayFilter(this.fodder, !gem);
    this.imgAdd.visible = !gem;
  }

  private _gainStar(): void {
    if (!this.chooseGem) GG.UserTips.InfoTip('请选择升星消耗宝石');
    else if (this.gem) GG.genGemModel.sendGemUpStar(this.gem, this.chooseGem);
  }
}
