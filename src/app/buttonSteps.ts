import { SoundManager } from '../core/sound/SoundManager';
import { Button, setButtonReleaseStep } from '../engine/ui/Button';
import { ToggleButton } from '../engine/ui/ToggleButton';

/** Every plain button clicks when it is released, and one that leaves a window sounds like it. */
export function soundButtons(): void {
  setButtonReleaseStep((button) => {
    if (button instanceof ToggleButton) SoundManager.ins().PlayEffect('paging');
    else if (button.constructor === Button) SoundManager.ins().PlayEffect(button.isClose ? 'esc' : 'paging');
  });
}
