import type { RewardEntry } from '../../core/helpers/Util';
import { column } from '../../engine/ui/Group';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { Component } from '../../ui/framework/Component';
import { away, whole } from '../../ui/framework/skinParts';
import { consumeTwoLabel } from '../../ui/widgets/price/ConsumeTwoLabel';
import { dottedButton } from '../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../ui/widgets/UIHelper';

const height = 134;
const heightOfCost = 42;

const StepBoxSkin = skin(
  'StepBoxSkin',
  { width: 696, height },
  image({ source: pictures.panel, ...whole }),
  column(
    'gpUp',
    { gap: 2, align: 'center', horizontalCenter: 0, bottom: 10 },
    consumeTwoLabel('cost'),
    dottedButton('btnUp', { width: 260, height: 70 }),
  ),
  image('imgMax', { source: 'ui_tyzy_yimanji', horizontalCenter: 0, verticalCenter: 0, ...away }),
);

/** What the next step of something costs, and the button that takes it; a stamp after the last one. */
export class StepBox extends skinned(Component, StepBoxSkin) {
  /** What stands on the button. */
  set text(text: string) {
    this.btnUp.label = text;
  }

  /** One or two costs. Without any the last step is reached; an empty list is a step that is free. */
  show(costs: readonly RewardEntry[] | undefined): void {
    UIHelper.SetVisible(this.gpUp, costs !== undefined);
    UIHelper.SetVisible(this.imgMax, costs === undefined);
    this.cost.visible = Boolean(costs?.length);
    this.height = costs?.length === 0 ? height - heightOfCost : height;
    this.cost.Set2(costs);
  }
}

export const stepBox = part(StepBox);
