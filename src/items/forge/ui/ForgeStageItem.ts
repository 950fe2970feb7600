import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { part } from '../../../engine/ui/skin';
import { EntryButton } from '../../../ui/widgets/small/dottedButtons';
import { ForgeType } from '../../constants/ForgeType';
import { isMasterDue } from '../masters';

const icons = {
  [ForgeType.BOOST]: 'ui_dz_icon_qhds',
  [ForgeType.REFINE]: 'ui_dz_icon_jlds',
  [ForgeType.GEM]: 'ui_dz_icon_bsds',
} as const;

/** The way to the stages of the whole body, with the one that is reached. */
export class ForgeStageItem extends EntryButton {
  private _type = ForgeType.BOOST;

  constructor() {
    super();
    this.addEventListener(Touch.TAP, () => GG.ViewManager.open('ForgeStagePanel', this._type));
  }

  show(type: ForgeType): void {
    this._type = type;
    this.icon = icons[type];
    this.label = `${GG.ForgeModel.GetForgeStageLevel(type)}阶`;
    this.redPoint.visible = isMasterDue(type);
  }
}

export const forgeStageItem = part(ForgeStageItem);
