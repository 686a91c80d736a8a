import { classNamed } from '#engine/classes.ts';
import { ControllerManager } from './ControllerManager.ts';
import type { BaseClass } from './kit/BaseClass.ts';
import { DisplayUtils } from './kit/DisplayUtils.ts';
import { EngineExpandUtils } from './kit/EngineExpandUtils.ts';
import { MathUtils } from './kit/MathUtils.ts';
import { MessageCenter } from './kit/MessageCenter.ts';
import { Http } from './net/Http.ts';
import { Socket } from './net/Socket.ts';
import { ViVoHttp } from './net/ViVoHttp.ts';
import { XxteaUtils } from './net/XxteaUtils.ts';
import { DelayOptManager } from './time/DelayOptManager.ts';
import { TimerManager } from './time/TimerManager.ts';

/** A service found by the name under which its file registers its class. Whoever starts the client loads that file. */
function loaded<Service>(name: string): Service {
  const type = classNamed(name) as typeof BaseClass | undefined;
  if (!type) throw new Error(`App.${name} was asked for before its file was loaded`);
  return type.getInstance() as Service;
}

/** A service that the client can do without: absent while its file is not loaded. */
const optional = <Service>(name: string): Service | undefined => (classNamed(name) ? loaded<Service>(name) : undefined);

/**
 * The services of `App`, each made when it is first asked for. One that draws or belongs to a module is not imported but
 * found by its name: so rules, models and proxies run without the engine, and nothing here takes part in an import cycle.
 * Its line still gives the exact type:
 *
 *     static get SceneManager() { return loaded<import('./scene/SceneManager.ts').SceneManager>('SceneManager'); }
 */
// biome-ignore format: one line a service
export class Services {
  static get ControllerManager() { return ControllerManager.getInstance(); }
  static get DelayOptManager() { return DelayOptManager.getInstance(); }
  static get DisplayUtils() { return DisplayUtils.getInstance(); }
  static get EngineExpandUtils() { return EngineExpandUtils.getInstance(); }
  static get Http(): Http { return (globalThis._gameCfg_?.platform === 'vivo' ? ViVoHttp : Http).getInstance(); }
  static get MathUtils() { return MathUtils.getInstance(); }
  static get MessageCenter() { return MessageCenter.getInstance(); }
  static get MCUtils() { return optional<import('./animation/MCUtils.ts').MCUtils>('MCUtils'); }
  static get NewGuideManager() { return optional<import('#modules/mission/guide/NewGuideManager.ts').NewGuideManager>('NewGuideManager'); }
  static get ResourceUtils() { return loaded<import('./resource/ResourceUtils.ts').ResourceUtils>('ResourceUtils'); }
  static get ResVersionManager() { return loaded<import('./resource/ResVersionManager.ts').ResVersionManager>('ResVersionManager'); }
  static get SceneManager() { return loaded<import('./scene/SceneManager.ts').SceneManager>('SceneManager'); }
  static get Socket() { return Socket.getInstance(); }
  static get SkeletonUtils() { return optional<import('./animation/SkeletonUtils.ts').SkeletonUtils>('SkeletonUtils'); }
  static get SoundManager() { return optional<import('./sound/SoundManager.ts').SoundManager>('SoundManager'); }
  static get StageUtils() { return loaded<import('./stage/StageUtils.ts').StageUtils>('StageUtils'); }
  static get TimerManager() { return TimerManager.getInstance(); }
  static get ViewManager() { return loaded<import('./view/ViewManager.ts').ViewManager>('ViewManager'); }
  static get XxteaUtils() { return XxteaUtils.getInstance(); }
}
