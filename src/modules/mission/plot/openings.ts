import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OpenRow } from '#modules/avatar/profile/config/rows.ts';
import { player } from '#modules/avatar/profile/config/tables.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { PlotConfig } from './PlotConfig.ts';
import { PlotPhase } from './PlotConst.ts';

const arena = () => player.open[SystemId.arena] as OpenRow;

export const openings: Openings = {
  CutscenesView: [3],
  DialogueView: () => [3, PlotPhase.opening, PlotConfig.dialogBefore(3) ?? []],
  'DialogueView.steward': () => [1, PlotPhase.opening, PlotConfig.dialogBefore(1) ?? []],
  PlotView: [true],
  'PlotView.forced'() {
    const ts = [101, 102, 103, 104, 105].map((i) => ({ i, t: { 101: 2, 103: 1 }[i] ?? 0, x: i % 2, y: 1 }));
    modelOf(ControllerConst.Plot)?.refreshVoByService({ c: { i: 1, ts } });
    return [];
  },
  PreviewDetail: () => [arena()],
  'PreviewDetail.opened': () => [{ ...arena(), desc: '' }],
};
