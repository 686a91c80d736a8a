import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { attempt } from '../kit/attempt.ts';
import { later } from '../later.ts';
import { arrivals } from './arrivals.ts';
import { BaseScene } from './BaseScene.ts';
import { LayerManager } from './LayerManager.ts';

/** What the city and the world have in common. */
export class MapScene extends BaseScene {
  protected addLayers(): void {
    for (const layer of Object.values(LayerManager)) this.addLayer(layer);
    later.GameUtils?.adapterDeal();
  }

  protected warn(): void {
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_RED_BORDER_CHECK);
  }

  protected tellPlace(place: 'city' | 'world'): void {
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.CUT_RES, place);
  }

  /** What was waiting to be seen. */
  protected showNews(): void {
    for (const look of arrivals) attempt('What shows on arrival', look);
  }

  protected playOneOf(...tracks: string[]): void {
    App.SoundManager?.playBg(App.MathUtils.randomArray(tracks) ?? '');
  }
}
