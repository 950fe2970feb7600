/*
 * A pin with the player's head that bobs up and down on a chapter's map. The page that holds it
 * sets its position and must call onUpdate, which picks the head and starts the motion.
 */
import { GG } from '../../../../core/registry/GG';
import { Component } from '../../../../engine/ui/Component';
import { group } from '../../../../engine/ui/Group';
import { motion } from '../../../../engine/ui/Motion';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';

/**
 * The motion moves the inner group and not the component, so the x and y that the page sets for a
 * stage are left alone. One round takes a second: 10 up, then back.
 */
const mapHeadIcon = skin(
  'mapHeadIcon',
  { width: 72, height: 84, touchEnabled: false, touchChildren: false },
  group(
    'marker',
    { width: 72, height: 84 },
    image({ source: 'ui_gk_dingwei', width: 72, height: 84 }),
    image('imgHead', { x: 10, y: 6, width: 52, height: 52 }),
  ),
  motion('play1', { loop: true, tracks: { marker: (tween) => tween.to({ y: -10 }, 500).to({ y: 0 }, 500) } }),
);

/** Marks where the player is on the map of a chapter. */
export class MapHeadIconPanle extends skinned(Component, mapHeadIcon) {
  onUpdate(): void {
    this.imgHead.source = GG.actorModel.sex === 1 ? 'ui_zjm_yntx' : '';
    this.play1.play();
  }
}

/**
 * Lets a skin place the marker as a named part, as the map page does.
 */
export const mapHeadIconPanle = part(MapHeadIconPanle);
