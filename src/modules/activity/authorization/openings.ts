import { assign } from '#engine/assign.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';

export const openings: Openings = {
  /** Before that WeChat's runtime has a button there, which other channels lack. */
  AuthorizationView() {
    assign(loadedModel(ControllerConst.Avatar).avatarInfo ?? {}, { ep: 1 });
    return [];
  },
};
