import { ImageSource, Texture } from '../pixi.ts';
import { clearCanvas } from '../text/canvases.ts';
import { Fill } from './Fill.ts';

/** Steps between its ends: more than a screen can tell apart. */
const steps = 512;

/** A rectangle that changes its colour from top to bottom. The colours are written as in a style sheet: "#16323f, #3d6a74 20%". */
export class Gradient extends Fill {
  constructor(colours: string) {
    super(0xffffff);
    const pen = clearCanvas(1, steps, false);
    const ground = pen.createLinearGradient(0, 0, 0, steps);
    for (const stop of colours.split(',')) {
      const [colour = '', place = '0'] = stop.trim().split(' ');
      ground.addColorStop(Number.parseFloat(place) / 100, colour);
    }
    pen.fillStyle = ground;
    pen.fillRect(0, 0, 1, steps);
    this.node.texture = new Texture({ source: new ImageSource({ resource: pen.canvas }) });
  }
}
