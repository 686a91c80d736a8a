/*
 * Picks the adapter class for a platform id and makes an instance of it. `adapterFor` looks the id
 * up in the map and falls back to `DebugPlatform` if there is none. Each call makes a new adapter
 * with a disable list of its own, still empty: `init` isn't called here, and until it has run
 * `enableFunc` takes every feature for on. `AndroidPlatformQx` is imported for its effects alone
 * and can't be chosen by id.
 */
import { DebugPlatform } from './DebugPlatform.ts';
import { EnglishDebugPlatform } from './EnglishDebugPlatform.ts';
import { FantiDebugPlatform } from './FantiDebugPlatform.ts';
import { IosPlatform } from './IosPlatform.ts';
import { KoreanDebugPlatform } from './KoreanDebugPlatform.ts';
import { PlatformAdapter } from './PlatformAdapter.ts';
import { EnglishTestPlatform, EnglishYkPlatform } from './publisher/englishEditions.ts';
import { FantiPlatform } from './publisher/FantiPlatform.ts';
import { InstantGamePlatform } from './publisher/InstantGamePlatform.ts';
import { IosWdPlatform } from './publisher/IosWdPlatform.ts';
import { AndroidPlatform } from './shell/AndroidPlatform.ts';
import './shell/AndroidPlatformQx.ts';
import { EnglishFerroPlatform } from './shell/EnglishFerroPlatform.ts';
import { EnglishPlatform } from './shell/EnglishPlatform.ts';
import { Fanti8264Platform } from './shell/Fanti8264Platform.ts';
import { H5Platform } from './tov/H5Platform.ts';
import { BaiduPlatform, DouYinPlatform, QQPlatform } from './tov/miniGames.ts';
import { NewwxPlatform } from './tov/NewwxPlatform.ts';
import { QQKJPlatform } from './tov/QQKJPlatform.ts';
import { HuaweiPlatform, MeizuPlatform, OppoPlatform, XiaomiPlatform } from './tov/quickGames.ts';
import { VaspPlatform } from './tov/VaspPlatform.ts';
import { VivoPlatform } from './tov/VivoPlatform.ts';
import { WxPlatform } from './tov/WxPlatform.ts';

/**
 * Holds classes, not instances, so only the chosen one is ever constructed, and without arguments.
 * The key type includes `undefined` so that a missing id can be looked up like any other and end
 * at the fallback. Among the ids of `PlatformAdapter` only `debug` has no entry; it reaches its
 * class by the same fallback. A new channel needs a line here, or its id quietly starts the debug
 * adapter.
 */
const adapters = new Map<string | undefined, new () => PlatformAdapter>([
  [PlatformAdapter.wx, WxPlatform],
  [PlatformAdapter.qq, QQPlatform],
  [PlatformAdapter.android, AndroidPlatform],
  [PlatformAdapter.h5, H5Platform],
  [PlatformAdapter.fanti, FantiPlatform],
  [PlatformAdapter.fanti8264, Fanti8264Platform],
  [PlatformAdapter.fantiDebug, FantiDebugPlatform],
  [PlatformAdapter.koreanDebug, KoreanDebugPlatform],
  [PlatformAdapter.ios, IosPlatform],
  [PlatformAdapter.vasp, VaspPlatform],
  [PlatformAdapter.meizu, MeizuPlatform],
  [PlatformAdapter.huawei, HuaweiPlatform],
  [PlatformAdapter.xiaomi, XiaomiPlatform],
  [PlatformAdapter.baidu, BaiduPlatform],
  [PlatformAdapter.vivo, VivoPlatform],
  [PlatformAdapter.oppo, OppoPlatform],
  [PlatformAdapter.douyin, DouYinPlatform],
  [PlatformAdapter.qqkj, QQKJPlatform],
  [PlatformAdapter.newwx, NewwxPlatform],
  [PlatformAdapter.englishDebug, EnglishDebugPlatform],
  [PlatformAdapter.englishtest, EnglishTestPlatform],
  [PlatformAdapter.english, EnglishPlatform],
  [PlatformAdapter.instantGame, InstantGamePlatform],
  [PlatformAdapter.iosweiduan, IosWdPlatform],
  [PlatformAdapter.englishyk, EnglishYkPlatform],
  [PlatformAdapter.englishferro, EnglishFerroPlatform],
]);

/** The adapter for a platform id of the boot configuration. */
export const adapterFor = (id: string | undefined): PlatformAdapter => new (adapters.get(id) ?? DebugPlatform)();
