import { skin } from '#engine/layout/node.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { SelectSortBtn } from './SelectSortBtn.ts';

export const SelectSortSkin = skin(
  {},
  rowGroup('btnDataGrp', { row: SelectSortBtn, flow: 'column', gap: 8, cross: 'stretch', left: 0, right: 0 }),
);
