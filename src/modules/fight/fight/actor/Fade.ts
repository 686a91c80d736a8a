import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { FightConfig } from '../FightConfig.ts';

/** Lets one of the fallen lie for a while, and then fade with its shadow. */
export class Fade {
  /** Battle time until it is gone; 0 while nothing fades. */
  private left = 0;

  constructor(private readonly parts: readonly Part[]) {}

  start(): void {
    this.left = FightConfig.dieAlphaBeginCd + FightConfig.dieAlphaCd;
  }

  undo(): void {
    this.left = 0;
    this.show(1);
  }

  update(elapsed: number): void {
    if (this.left === 0) return;
    this.left = Math.max(0, this.left - elapsed);
    if (this.left < FightConfig.dieAlphaCd) this.show(this.left / FightConfig.dieAlphaCd);
  }

  private show(alpha: number): void {
    // What is merely clear would go on being animated and drawn.
    for (const part of this.parts) assign(part, { alpha, visible: alpha > 0 });
  }
}
