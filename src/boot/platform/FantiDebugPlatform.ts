/*
 * Runs the debug adapter under its own id, with sharing on.
 */
import { DebugPlatform } from './DebugPlatform.ts';
import { FunctionID } from './FunctionID.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

export class FantiDebugPlatform extends DebugPlatform {
  override init(): boolean {
    super.init();
    // `super.init()` has just listed it; switched on earlier, it would be off again.
    this.spliceArr(FunctionID.SHARE);
    return true;
  }

  override getName(): string {
    return PlatformAdapter.fantiDebug;
  }
}
