/*
 * Full-size skin whose one part, `itemScroller`, gets its row class and gap from
 * `AdaptationList2`.
 */
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { list } from '#engine/scroll/nodes.ts';

export const AdaptationListSkin = skin({ width: '100%', height: '100%' }, list('itemScroller', { ...whole }));
