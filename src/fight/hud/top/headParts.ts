import { group } from '../../../engine/ui/Group';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { type Props, part, skin } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { lifeText } from './lifeText';

const inside = { left: 3, right: 3, top: 3, bottom: 3 } as const;

const LifeSkin = skin(
  'FightLifeBarSkin',
  { height: 28 },
  image('background', { source: pictures.barTrack, ...whole }),
  image('thumb', { source: pictures.barGreen, ...inside }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1, wordWrap: false }),
);

const ArmorSkin = skin(
  'FightArmorBarSkin',
  { height: 14 },
  image('background', { source: pictures.barTrack, ...whole }),
  image('thumb', { source: pictures.barYellow, left: 2, right: 2, top: 2, bottom: 2 }),
);

/** No animation of its own: the value is already set in small steps. */
class SideLifeBar extends ProgressBar {
  constructor() {
    super(LifeSkin);
    this.slides = false;
    this.labelFunction = lifeText;
  }
}

class SideArmorBar extends ProgressBar {
  constructor() {
    super(ArmorSkin);
    this.slides = false;
  }
}

/** The life of a whole side in percent. */
export const lifeBar = part(SideLifeBar);
/** The super armour of its leader. */
export const armorBar = part(SideArmorBar);

const ring = { source: 'ui_zd_touxiangquan', width: 94, height: 94 } as const;
export const headRing = (place: Props<InstanceType<typeof ProgressBar>>) =>
  group({ ...place, width: 94, height: 94, touchEnabled: false, touchChildren: false }, image(ring));
export const jobMark = <const Id extends string>(id: Id, place: { left: number; top: number }) =>
  image(id, { width: 32, height: 32, ...place });
export const nameLabel = <const Id extends string>(id: Id, place: { left?: number; right?: number; top: number }) =>
  label(id, { look: 'outlined', size: 20, wordWrap: false, ...place });
