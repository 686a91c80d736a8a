import { leaf } from '#engine/layout/node.ts';
import { VipHead } from './VipHead.ts';

/** The lord's VIP level, 564 x 92: `this.head.show(record)`. */
export const vipHead = leaf(VipHead);
