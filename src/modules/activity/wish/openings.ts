import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';

/** The lord has wished for the things at some places of the offer. */
const wished = () => {
  const model = modelOf(ControllerConst.Wish);
  const sels = [0, 2].map((k) => ({ k, v: model?.show?.wcs[k]?.k ?? 0 }));
  model?.updateActivityByServer({ cont: 'May the harvest be rich', sels });
  return [] as const;
};

export const openings: Openings = {
  WishView: [],
  'WishView.wished': wished,
  SelectItemDetail: [{ id: 30002, pos: 1, state: true }],
};
