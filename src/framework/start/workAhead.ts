import { whenIdle } from '#engine/idle.ts';
import { canvasesAhead } from '#engine/text/canvases.ts';
import type { Face } from '#engine/text/fonts.ts';
import { textWidth } from '#engine/text/measure.ts';
import { App } from '../App.ts';

const faces: readonly Face[] = [
  { font: 'body', weight: 700 },
  { font: 'body', weight: 800 },
  { font: 'title', weight: 700 },
];

/** What the first screens would have to wait for is done while the player looks at his city. */
export function workAhead(): void {
  for (const job of canvasesAhead) whenIdle(job);
  for (const face of faces)
    whenIdle(() => {
      for (const line of Object.values(App.localStrings).join('\n').split('\n')) textWidth(line, face, 1);
    });
}
