import { button } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';

export const ItemBuildActionSkin = skin({ width: 92, height: 100 }, button('clickBtn', { at: [0, 0, 92, 100] }));
