import { BaseClass } from './BaseClass.ts';

/** The place for what the game adds to the engine before anything else runs. */
export class EngineExpandUtils extends BaseClass {
  init(): void {}
}
