import { assign } from '#engine/assign.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { lordRecord } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const { WOOD: id } = ResourceConst;

export const openings: Openings = {
  StorageView: [],
  'StorageView.full'() {
    assign(lordRecord(), { w: modelOfCity().getResStora(id) });
    return [];
  },
  StorageResInfoView: [{ id, limit: 560_000, protect: 120_000, output: 54_000, safe: 90_000, open: 355_000 }],
};
