import { preset } from '#engine/layout/furniture/place.ts';
import { leaf } from '#engine/layout/node.ts';
import type { ItemHead } from './details/ItemHead.ts';
import type { CommIconRender } from './icons/CommIconRender.ts';
import type { ItemIconView } from './icons/ItemIconView.ts';
import type { IconCell } from './icons/kindIcons.ts';
import type { ResSimple } from './widgets/ResSimple.ts';

/** The makers of icons for layouts. They are as large as their place, 96 at most; with a name 40 higher and 24 wider. */

/** Whatever a player can get, pay or own, of every kind: `this.reward.data = { item, showNum: true }`. */
export const commIcon = leaf<CommIconRender, { data?: IconCell }>('CommIconRender');

const iconView = leaf<ItemIconView, { showMore?: boolean; showNum?: boolean; canTouch?: boolean }>('ItemIconView');
/** An item, a resource or a hero: `this.itemIcon.update(id, count)`. */
export const itemIcon = preset(iconView, { showMore: false });
/** The same with its name below it, 120 x 136. */
export const namedIcon = preset(iconView, { showMore: true });

/** The upper part of windows about one item, 524 wide and as high as its description: `this.head.show(id)`. */
export const itemHead = leaf<ItemHead>('ItemHead');

/** A small picture and an amount, which may be tapped. */
export const resSimple = leaf<ResSimple, { imgStr?: string; resNumStr?: string; look?: string }>('com.ResSimple');
