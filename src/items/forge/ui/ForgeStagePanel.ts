import { ItemConfig } from '../../../config/ItemConfig';
import type { Attribute } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { ForgeType } from '../../constants/ForgeType';
import { isMasterDue, nextMaster, TYPE_TO_NAME } from '../masters';

const width = 500;
const stage = (name: 'Now' | 'Next') =>
  [
    label(`lb${name}`, { look: 'heading', width, textAlign: 'center' }),
    row(`attrs${name}`, { gap: 24, width, justify: 'center' }),
  ] as const;

const ForgeStageSkin = popupSkin(
  'ForgeStageSkin',
  {},
  row(
    { gap: 24, align: 'center' },
    image('picture', { width: 120, height: 120 }),
    column(
      { gap: 10 },
      label('lbName', { look: 'title', wordWrap: false }),
      label('lbStage', { look: 'heading', wordWrap: false }),
      label('lbPower', { wordWrap: false }),
    ),
  ),
  ...stage('Now'),
  ...stage('Next'),
  button('btnUp', { label: '升阶', minWidth: 220 }),
);

const masters = {
  [ForgeType.BOOST]: ['强化大师', 'ui_dz_erji_dzds'],
  [ForgeType.REFINE]: ['精炼大师', 'ui_dz_erji_jlds'],
  [ForgeType.GEM]: ['宝石大师', 'ui_dz_erji_bsds'],
} as const;
/** Before the first stage. */
const nothing: readonly Attribute[] = [1, 2, 3].map((type) => ({ type, value: 0 }));

/** The stages that the whole body reaches when every slot has come far enough. */
export class ForgeStagePanel extends skinned(PopupView, ForgeStageSkin) {
  private _type = ForgeType.BOOST;

  override OnOpen(type = ForgeType.BOOST): void {
    super.OnOpen();
    this._type = type;
    this.AddClick(this.btnUp, this._rise);
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const type = this._type;
    const [name, picture] = masters[type];
    const now = GG.ForgeModel.GetForgeMasterLevel(type);
    const next = nextMaster(type);
    const attributes = now?.attrs ?? nothing;
    this.commonDialog.title = this.lbName.text = name;
    this.picture.source = picture;
    this.lbStage.text = `${GG.ForgeModel.GetForgeStageLevel(type)}阶`;
    this.lbPower.text = `战力：${ItemConfig.CalcAttrScoreValue(attributes)}`;
    this.lbNow.textFlow = this._condition(now?.level ?? 0, '(已激活)', Color.Green);
    UIHelper.SetGroupAttrs(this.attrsNow, attributes);
    for (const part of [this.lbNext, this.attrsNext, this.btnUp]) UIHelper.SetVisible(part, next !== undefined);
    this.lbNext.textFlow = this._condition(next?.level ?? 0, '（未激活）', Color.RedColor);
    UIHelper.SetGroupAttrs(this.attrsNext, next?.attrs);
  }

  private _condition(level: number, state: string, color: number) {
    return [{ text: `全身${TYPE_TO_NAME[this._type]}${level}级  ` }, { text: state, style: { color } }];
  }

  private _rise(): void {
    if (isMasterDue(this._type)) GG.ForgeModel.SendForgeStageUpgrade(this._type);
    else GG.UserTips.InfoTip('等级不足');
  }
}
