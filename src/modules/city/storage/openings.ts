import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { WOOD: id } = ResourceConst;

export const openings: Openings = {
  StorageView: [],
  StorageResInfoView: [{ id, limit: 560_000, protect: 120_000, output: 54_000, safe: 90_000, open: 355_000 }],
};
