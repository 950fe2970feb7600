/*
 * Shows one talent of one profession in a popup and asks the model to raise it. OnOpen keeps only
 * the two ids; the getters look up the profession's info, the talent's rows and the row for the
 * present level whenever they are read, so a redraw or a tap works with the current level. The
 * drawing and the tap handler start from that same row, and both do nothing while the info or the
 * row is absent.
 */
import { AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { isTalentOpen, talentRow } from '../classChangeRules';
import type { TalentRow } from '../tables';
import { levelOfTalent, pictureOfTalent } from './ZhuanZhiTalentSkillItem';

const green = 0x58bc58;

const ZhuanZhiTalentUpSkin = popupSkin(
  'ZhuanZhiTalentUpSkin',
  { title: '升级', gap: 16 },
  image('imgIcon', { width: 110, height: 110 }),
  label('lbName', { look: 'title', wordWrap: false }),
  label('lbLevel', { look: 'heading', wordWrap: false }),
  label('lbDesc', { width: 500, textAlign: 'center', lineSpacing: 8 }),
  label('lbCost', { wordWrap: false }),
  button('btnUp', { minWidth: 220 }),
);

/** Spends points on a talent, and follows it as it rises. */
export class ZhuanZhiTalentUpPanel extends skinned(PopupView, ZhuanZhiTalentUpSkin) {
  private _profession = 0;
  private _talent = 0;

  override OnOpen(profession = 0, talent = 0): void {
    super.OnOpen();
    this._profession = profession;
    this._talent = talent;
    this.AddClick(this.btnUp, this._learn);
    this.follow(this._show);
  }

  private get _info() {
    return GG.ZhuanZhiModel.GetZhuanZhiInfo(this._profession);
  }

  private get _rows() {
    return GG.Config.zhuanzhitalentskillConfig?.[this._profession]?.[this._talent];
  }

  /**
   * Without info the level counts as 0, so a row can still be found, and the callers therefore
   * test info and row separately.
   */
  private get _row(): TalentRow | undefined {
    return talentRow(this._rows, this._info?.GetTalentLv(this._talent) ?? 0);
  }

  private _show(): void {
    const { _info: info, _row: row } = this;
    if (!info || !row) return;
    // There is one row for each level, so their number is the highest level: with five rows, level
    // 4 still shows a cost, while level 5 hides it and the button reads 已满级.
    const isAtTop = info.GetTalentLv(row.id) >= (this._rows?.length ?? 0);
    const cost = `消耗天赋点：${StringUtils.addColor(row.costitem, green)}(拥有：${info.talentNum})`;
    this.imgIcon.source = pictureOfTalent(row);
    this.lbName.text = row.name;
    this.lbLevel.text = levelOfTalent(info, row);
    this.lbDesc.textFlow = TextFlowMaker.generateTextFlow(describe(row));
    this.lbCost.textFlow = TextFlowMaker.generateTextFlow(cost);
    UIHelper.SetVisible(this.lbCost, !isAtTop);
    UIHelper.setGray(this.btnUp, !isAtTop);
    this.btnUp.label = isAtTop ? '已满级' : '升级';
  }

  private _learn(): void {
    const { _info: info, _row: row } = this;
    if (!info || !row) return;
    // The required talents are tested before the points, so a player who lacks both sees only the
    // first tip. Having exactly as many points as the row costs is enough.
    if (!isTalentOpen(row, (talent) => info.GetTalentLv(talent))) GG.UserTips.InfoTip('前置技能要求未满足');
    else if (info.talentNum < row.costitem) GG.UserTips.InfoTip('天赋点不足!');
    else GG.ZhuanZhiModel.SendTalentLv(row.type, row.id);
  }
}

/**
 * A row's own desc wins, and a row with a skillid returns desc even when that is empty. Only a row
 * with neither is described by its attributes, and then by the first one alone.
 */
function describe({ skillid, desc = '', attrs }: TalentRow): string {
  const [first] = attrs ?? [];
  if (skillid || desc || !first) return desc;
  return `${AttributeData.getAttrStrByType(first.type)}+${AttributeData.toAttValue(first.type, first.value)}`;
}
