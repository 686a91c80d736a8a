import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'Plot', Form>;
type OfTarget = FunctionId<(target: number) => void>;

/** Functions of the module `Plot`. */
export const PlotConst = {
  /** Gives a promise that resolves once the server has answered. */
  PLOT_LOAD_REQ: 1 as FunctionId<() => Promise<string>>,
  PLOT_TAKE_TAG_REQ: 3 as OfTarget,
  PLOT_TAKE_CHAP_REQ: 5 as FunctionId<(chapter: number) => void>,
  PLOT_CHECK_FINISH_REQ: 8 as OfTarget,
} as const;

/** Targets that the client completes: a look at the city. */
export const ClientPlotId = { id_104: 104 } as const;

/** When a dialogue is spoken. After a `last` one no chapter follows yet. */
export const PlotPhase = { opening: 0, closing: 1, last: -1 } as const;
export type PlotPhase = (typeof PlotPhase)[keyof typeof PlotPhase];

/** The number under which the tables keep what is said before the first chapter. */
export const beforeStory = 0;
