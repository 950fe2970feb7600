import { rowsOf } from '../../../config/tables';
import { AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { type List, list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { GeneralHandbookHeadItem, type HandbookCell } from '../../../shared/general/GeneralHandbookHeadItem';
import { BaseView } from '../../../ui/framework/BaseView';
import { HelpType } from '../../../ui/framework/HelpType';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import type { YokeStepRow } from '../../tables';

/** A general of the group, only to be looked at. */
export class GeneralYokeHeadItem extends GeneralHandbookHeadItem {
  protected override isInert = true;

  protected override dataChanged(): void {
    super.dataChanged();
    this.redPoint.visible = false;
  }
}

interface Step {
  step: YokeStepRow;
  isActive: boolean;
}

const [reached, waiting] = [0x019704, 0xa8a8a9];
const stepHeight = 45;

const GeneralYokeInfoItemSkin = skin(
  'GeneralYokeInfoItemSkin',
  { height: stepHeight },
  image('imgActive', { source: 'ui_xzpm_gou', x: 6, width: 32, height: 32, verticalCenter: 0 }),
  label('labText', { x: 48, verticalCenter: 0, wordWrap: false }),
);

/** What a star of the group brings. */
export class GeneralYokeInfoItem extends skinned(ItemRenderer<Step>, GeneralYokeInfoItemSkin) {
  protected override dataChanged(): void {
    const { step, isActive } = this.data;
    this.imgActive.visible = isActive;
    this.labText.text = `达到${step.star ?? 0}星：${step.attrDesc ?? ''}`;
    this.labText.textColor = isActive ? reached : waiting;
  }
}

const half = { y: 348, width: 340, height: 612 } as const;
const steps = { left: 12, right: 12, y: 56, height: 544 } as const;

const GeneralYokeInfoSkin = pageSkin(
  'GeneralYokeInfoSkin',
  image('imgName', { horizontalCenter: 0, y: 16 }),
  scroller(
    'gpTeam',
    { horizontalCenter: 0, y: 92, maxWidth: 696, height: 240 },
    rowList('team', { itemRenderer: GeneralYokeHeadItem, gap: 10 }),
  ),
  panel(
    { x: 12, ...half },
    label({ text: '任意两名武将', look: 'heading', x: 20, y: 16 }),
    scroller('gpTwo', steps, list('two', { itemRenderer: GeneralYokeInfoItem, gap: 2 })),
  ),
  panel(
    { x: 368, ...half },
    label({ text: '全部武将', look: 'heading', x: 20, y: 16 }),
    scroller('gpAll', steps, list('all', { itemRenderer: GeneralYokeInfoItem, gap: 2 })),
  ),
  panel(
    { x: 12, y: 972, width: 696, height: 84 },
    label('labTotal', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, maxWidth: 660 }),
  ),
);

/** Stars at which generals are shown whom the player does not have. */
const firstStar = 5;
const longTeam = 5;

/** What generals of a group gain from each other's stars: two of them, and all. */
export class GeneralYokeInfoPanel extends skinned(BaseView, GeneralYokeInfoSkin) {
  static override ICON = 'ui_fy1_jb';
  static override NAME = '羁绊';
  static override TITLE = '羁绊';
  static override HELP = HelpType.GENERAL_YOKE;

  /** The window about a general whose group is shown. Other windows give the group's id instead. */
  declare readonly mContext?: { readonly general: NewGeneralInfo | undefined };

  override OnOpen(id = 0): void {
    const { mContext } = this;
    const kind = mContext?.general?.mPetId ?? 0;
    const yokeId = mContext ? GG.GeneralModel.generalExtraInfo.GetYokeIdByGeneralId(kind) : id;
    const row = GG.Config.petRelationConfig?.[yokeId];
    if (!row) return;
    this.imgName.source = row.name ?? '';
    this.follow(() => this._show(yokeId, row.team ?? []));
    this.AddTimer(100, 1, () => {
      const [ofTwo, ofAll] = starsOf(yokeId);
      if (this.team.numElements >= longTeam) this.team.scrollH = 90;
      scrollToStar(this.two, this.gpTwo.height, ofTwo);
      scrollToStar(this.all, this.gpAll.height, ofAll);
    });
  }

  private _show(yokeId: number, team: readonly (number | string)[]): void {
    const [ofTwo, ofAll] = starsOf(yokeId);
    this.team.dataProvider = team.flatMap((kind) => memberOf(Number(kind)));
    showSteps(this.two, yokeId, 0, ofTwo);
    showSteps(this.all, yokeId, 1, ofAll);
    this.labTotal.text = totalOf(yokeId);
  }
}

/** The stars that two of them and that all of them have reached. */
function starsOf(yokeId: number): [ofTwo: number, ofAll: number] {
  const { generalExtraInfo: extra } = GG.GeneralModel;
  return [extra.GetYokeArbitrarilyTwoMaxStarByYokeId(yokeId), extra.GetYokeAllMaxStarByYokeId(yokeId)];
}

function memberOf(kind: number): HandbookCell[] {
  const owned = GG.GeneralModel.GetMaxStarGeneralInfoByIdNotBattle(kind);
  if (owned) return [{ data: owned, isAct: true }];
  const general = GG.GeneralModel.GetGeneralHandbookInfo(kind);
  return general ? [{ data: general, isAct: false, star: firstStar }] : [];
}

function showSteps(steps: List, yokeId: number, group: 0 | 1, star: number): void {
  const rows = rowsOf(GG.Config.petRelationAttrConfig?.[yokeId]?.[group]);
  steps.dataProvider = rows.map((step) => ({ step, isActive: step.star === star }));
}

/** Brings the step that is reached to the top. */
function scrollToStar(steps: List, height: number, star: number): void {
  const end = Math.max(0, steps.contentHeight - height);
  steps.scrollV = Math.min(end, Math.max(0, star - firstStar) * (stepHeight + 2));
}

function totalOf(yokeId: number): string {
  const total = GG.GeneralModel.generalExtraInfo.GetYokeTotalAdditionAttr(yokeId) ?? [];
  if (!total.length) return '暂无属性加成';
  const { getAttrStrByType: nameOf, toAttValue: textOf } = AttributeData;
  return `总加成：${total.map(({ type, value }) => `${nameOf(type)}+${textOf(type, value)}`).join(' ')}`;
}
