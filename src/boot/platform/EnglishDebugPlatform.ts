/*
 * Runs the debug adapter under the English id, with two more features off.
 */
import { DebugPlatform } from './DebugPlatform.ts';
import { FunctionID } from './FunctionID.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

export class EnglishDebugPlatform extends DebugPlatform {
  override init(): boolean {
    super.init();
    // Off here allows something: the login hero appears, and month cards can overlap.
    this.disableArray.push(FunctionID.SHOW_OPEN_ANIM_GUANYU, FunctionID.CAN_BUY_MONTH_CARD_AGAIN);
    return true;
  }

  override getName(): string {
    return PlatformAdapter.englishDebug;
  }
}
