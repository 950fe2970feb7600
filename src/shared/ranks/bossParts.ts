import { button } from '../../engine/ui/Button';
import { group } from '../../engine/ui/Group';
import { progressBar } from '../../engine/ui/ProgressBar';
import { image, label } from '../../engine/ui/parts';
import { pictures } from '../../engine/ui/theme';
import { whole } from '../../ui/framework/skinParts';
import { shortLife } from '../../ui/widgets/bars/shortLife';
import { actorHeadIcon } from '../../ui/widgets/heads/ActorHeadIcon';
import { panel } from '../../ui/widgets/small/panel';

/** Parts of panels on the map of a boss. */

/** His head, his name and his life. */
export const bossLife = group(
  'gpAD',
  { horizontalCenter: 0, top: 116, width: 440, height: 92 },
  panel({ left: 42, right: 0, top: 8, bottom: 4 }),
  actorHeadIcon('adIconImage', { left: 0, verticalCenter: 0, width: 84, height: 84, isCircle: true }),
  label('adNameLabel', { look: 'heading', left: 100, top: 16, wordWrap: false }),
  progressBar('adHPBar', { left: 100, right: 20, bottom: 16, height: 26, labelFunction: shortLife }),
);

/** The way out. */
export const wayOut = group(
  { right: 12, bottom: 232, width: 164, height: 76 },
  image('BackG', { source: pictures.panel, ...whole }),
  button('Back', { label: '离开', skinName: 'BlueButtonSkin', left: 8, right: 8, top: 8, bottom: 8 }),
);
