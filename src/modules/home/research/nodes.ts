import { leaf } from '#engine/layout/node.ts';
import { TnolyClassifyView } from './main/TnolyClassifyView.ts';
import type { TnolyKind } from './TnolyKind.ts';
import { TnolyView } from './tree/TnolyView.ts';

/** The makers of research's own parts, for layouts. */

/** A study: `this.node.setTnolyTreeData(science, status)`. Without its name it is 96 wide. */
export const tnolyNode = leaf<TnolyView, { showMore?: boolean }>(TnolyView);

/** Picture and name of one of the trees. */
export const tnolyClassify = leaf<TnolyClassifyView, { tnolyKind?: TnolyKind }>(TnolyClassifyView);
