import { DebugPlatform } from './DebugPlatform.ts';
import { EnglishDebugPlatform } from './EnglishDebugPlatform.ts';
import { FantiDebugPlatform } from './FantiDebugPlatform.ts';
import { IosPlatform } from './IosPlatform.ts';
import { KoreanDebugPlatform } from './KoreanDebugPlatform.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';

const adapters = new Map<string | undefined, new () => PlatformAdapter>([
  [PlatformAdapter.fantiDebug, FantiDebugPlatform],
  [PlatformAdapter.koreanDebug, KoreanDebugPlatform],
  [PlatformAdapter.englishDebug, EnglishDebugPlatform],
  [PlatformAdapter.ios, IosPlatform],
]);

/** The adapter for a platform id of the boot configuration. */
export const adapterFor = (id: string | undefined): PlatformAdapter => new (adapters.get(id) ?? DebugPlatform)();
