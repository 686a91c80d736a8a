import { PlotConfig } from './PlotConfig.ts';

/** One target of a chapter. */
export interface PlotTagVo {
  readonly tid: number;
  /** The target is reached, and its reward waits. */
  readonly canTake: boolean;
  readonly alrdyTake: boolean;
  /** Done, and needed. */
  readonly x: number;
  readonly y: number;
}

/** How far the lord is in the story. */
export class PlotVo {
  /** 0 before the story begins. */
  chapId = 0;
  /** The chapter's reward was taken. */
  isTake = false;
  /** All targets of which the server has told in this login, also those of earlier chapters. */
  readonly targets = new Map<number, PlotTagVo>();

  /** Whether all targets of the chapter are claimed, so that its own reward can be. */
  get canTake(): boolean {
    return this.chapId > 0 && PlotConfig.getChapTags(this.chapId).every((id) => this.targets.get(id)?.alrdyTake);
  }
}
