/*
 * Replays a list of shape commands on a PixiJS graphics object. Path commands gather in one path
 * until the ink changes or the list ends, and only then is that path filled and outlined.
 */
import type { Graphics } from 'pixi.js';
import type { ShapeCommand } from '../display/visuals';

type Ink = { color: number; alpha: number };

/** Repeats a shape's commands on PixiJS's graphics, which fills and outlines a path after it is complete. */
export function drawShape(graphics: Graphics, commands: readonly ShapeCommand[]): void {
  let fill: Ink | undefined;
  let line: (Ink & { width: number }) | undefined;
  let hasPath = false;
  graphics.clear();
  // Must run before `fill` or `line` changes, as the path gathered so far belongs to the old ink.
  // The fill goes first so that the outline lies on top. Without a path it does nothing, so ink
  // commands in a row draw nothing.
  const finish = () => {
    if (hasPath && fill) graphics.fill(fill);
    if (hasPath && line) graphics.stroke(line);
    if (hasPath) graphics.beginPath();
    hasPath = false;
  };
  for (const command of commands) {
    switch (command.op) {
      case 'fill':
        finish();
        fill = command;
        break;
      case 'endFill':
        finish();
        fill = undefined;
        break;
      case 'line':
        finish();
        // A width of 0 turns the outline off.
        line = command.width > 0 ? command : undefined;
        break;
      default:
        addToPath(graphics, command);
        hasPath = true;
    }
  }
  // No ink command follows the last path, so it is inked here.
  finish();
}

function addToPath(graphics: Graphics, command: ShapeCommand): void {
  switch (command.op) {
    case 'rect':
      if (command.radius) graphics.roundRect(command.x, command.y, command.width, command.height, command.radius);
      else graphics.rect(command.x, command.y, command.width, command.height);
      break;
    case 'circle':
      graphics.circle(command.x, command.y, command.radius);
      break;
    case 'moveTo':
      graphics.moveTo(command.x, command.y);
      break;
    case 'lineTo':
      graphics.lineTo(command.x, command.y);
      break;
    case 'arc':
      graphics.arc(command.x, command.y, command.radius, command.from, command.to, command.anticlockwise);
  }
}
