import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** A work and the time that it still takes. */
export const BuildWorkingCdSkin = skin(
  { width: 132, height: 34 },
  progressBar('cdBar', { at: [18, 5, 114, 24], slideDuration: 0 }),
  label('cdLabel', { at: [34, 5, 94, 22], look: 'lit x c' }),
  image('typeImg', { at: [0, 0, 34] }),
);
