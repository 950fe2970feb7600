import { Group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../framework/skinParts';

const PanelSkin = skin('PanelSkin', {}, image({ source: pictures.panel, ...whole }));

class Panel extends skinned(Group, PanelSkin) {}

/** A group on the standard ground, for what belongs together: `panel({ x: 20, y: 60, width: 680, height: 200 }, ...)`. */
export const panel = part(Panel);
