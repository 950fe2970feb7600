import { ResDataPath } from '../../assets/ResDataPath';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { Container } from '../../engine/display/Container';
import { Touch } from '../../engine/input/touch';
import { Button } from '../../engine/ui/Button';
import type { Component } from '../../engine/ui/Component';
import { image, label } from '../../engine/ui/parts';
import { skin } from '../../engine/ui/skin';
import type { GainWay } from '../../items/tables';

const WayButtonSkin = skin(
  'WayButtonSkin',
  { width: 124, height: 116 },
  image('iconDisplay', { width: 76, height: 76, horizontalCenter: 0, top: 0 }),
  label('labelDisplay', { look: 'note', horizontalCenter: 0, top: 82, maxWidth: 124, wordWrap: false }),
).withStates({ down: { iconDisplay: { alpha: 0.8 } } });

/** Adds a button for each way to an item; where there is none, the fallback. */
export function addGetWays(itemId: number, container: Container, fallback: Component): void {
  container.removeChildren();
  const { gainWay = [], isRecharge = [] } = GG.Config.GainItemConfig?.[itemId] ?? {};
  const isFree = LocationProperty.UnRecharge();
  for (const [index, way] of gainWay.entries())
    if (!isFree || isRecharge[index] !== 1) container.addChild(makeWay(way));
  if (!container.numChildren) container.addChild(fallback);
}

function makeWay([name, [goTo], argument, functionId]: GainWay): Button {
  const way = new Button(WayButtonSkin);
  way.label = name;
  way.icon = ResDataPath.GetWayIconImgPath(name);
  way.addEventListener(Touch.TAP, () => {
    if (functionId && !Deblocking.Check(functionId)) return;
    if (goTo !== undefined) GG.ViewManager.Guide(goTo, argument);
    GG.ViewManager.close('ItemDetailedPanel');
  });
  return way;
}
