import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, heldStage } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { AltarType, AltarViewType } from './AltarConst.ts';

/** Two altars are open; one of them has a battle that is won. */
function prepare(): void {
  const cds = [AltarType.B, AltarType.Z].map((k) => ({ k, v: 40_000 }));
  loadedModel(ControllerConst.Altar).updateData({ cds, open: [10_101, 10_102, 10_103], pass: [10_101, 10_102] });
}

export const openings: Openings = {
  'Embattle.Altar': formation('Altar', heldStage('Altar of Fire')),
  AltarView() {
    prepare();
    return [];
  },
  'AltarView.battle'() {
    prepare();
    return [AltarViewType.battle, AltarType.B];
  },
};
