import { line } from '#engine/layout/furniture/blocks.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { tnolyNode } from '../nodes.ts';

/** What the two windows about one study have in common. */

/** The study, and what it gives now and next. */
export const studyHead = group(
  { at: [34, 62, 524, 96] },
  tnolyNode('studyNode', { showMore: false, at: [0, 0, 96, 96] }),
  label('nameLb', { look: 'h', at: [114, 0, 410, 34] }),
  label('nowLb', { look: 'muted', at: [114, 36, 410, 28] }),
  label('nextLb', { look: 'b good', at: [114, 64, 410, 28] }),
);

/** What it costs not to wait, above the left button. */
export const finishPrice = line(
  { left: 34, bottom: 114, width: 252 },
  label('freeLb', { look: 'b good', text: tr(12139) }),
  image('priceImg', { width: 30 }),
  label('priceLb', { look: 'b' }),
);
