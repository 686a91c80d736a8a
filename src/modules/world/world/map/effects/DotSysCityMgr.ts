import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { worldModel } from '../../neighbours.ts';
import { dotKeyOf } from '../../rules/WorldGrid.ts';
import { DotSysCity } from '../../sprites/cities.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import type { MapSprites } from '../MapSprites.ts';
import { SysCityWarNpcGroup } from './SysCityWarNpcGroup.ts';

/** Milliseconds for which armies that have arrived are kept for the next city. */
const keptFor = 3000;

/** What shows of the war for the system cities: clashes, and reinforcements on their way. */
export class DotSysCityMgr {
  /** Marching armies by city. */
  private readonly marching = new Map<number, SysCityWarNpcGroup>();
  private readonly idle: SysCityWarNpcGroup[] = [];

  constructor(
    private readonly group: Group,
    private readonly sprites: MapSprites,
  ) {
    sprites.on('shown', (sprite) => sprite instanceof DotSysCity && this.showCityNpcPushAnim(sprite.cid));
    sprites.on('leaving', (sprite) => sprite instanceof DotSysCity && this.closeCityNpcPushAnim(sprite.cid));
  }

  showSysCityFightAnim(city: number): void {
    this.spriteOf(city)?.showSysCityFightAnim();
  }

  /** Reinforcements have set out, or their time is over. */
  cityNpcPush(city: number, hasEnded = false): void {
    if (hasEnded) this.closeCityNpcPushAnim(city);
    else if (this.spriteOf(city)) this.showCityNpcPushAnim(city);
  }

  release(): void {
    this.idle.push(...this.marching.values());
    this.marching.clear();
    this.releaseIdle();
    App.TimerManager.removeAll(this);
  }

  private showCityNpcPushAnim(city: number): void {
    const wave = worldModel().getCityNpcPush(city);
    if (this.marching.has(city) || !wave || wave.getCd() === 0) return;
    const armies = this.idle.pop() ?? new SysCityWarNpcGroup();
    this.marching.set(city, armies);
    armies.setData(this.group, wave);
  }

  private closeCityNpcPushAnim(city: number): void {
    const armies = this.marching.get(city);
    if (!armies) return;
    this.marching.delete(city);
    this.idle.push(armies);
    App.TimerManager.doTimer(keptFor, 1, this.releaseIdle, this);
  }

  private releaseIdle(): void {
    for (const armies of this.idle.splice(0)) armies.release();
  }

  private spriteOf(city: number): DotSysCity | undefined {
    const start = WorldConfig.getCityStartDotPos(city);
    const sprite = start && this.sprites.getDotBase(dotKeyOf(start.x, start.y), ViewDotType.systemCity);
    return sprite instanceof DotSysCity ? sprite : undefined;
  }
}
