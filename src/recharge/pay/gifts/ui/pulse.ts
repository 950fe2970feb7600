import type { Tween } from '../../../../engine/time/tween';
import type { Component } from '../../../../engine/ui/Component';
import { motion } from '../../../../engine/ui/Motion';

const beat = 800;

/** Lets the part `btnBuy` of a skin breathe: `pulse.play()`. */
export const buyPulse = motion('pulse', {
  loop: true,
  tracks: {
    btnBuy: (tween: Tween<Component>) =>
      tween.to({ scaleX: 0.98, scaleY: 0.98 }, beat).to({ scaleX: 1, scaleY: 1 }, beat),
  },
});
