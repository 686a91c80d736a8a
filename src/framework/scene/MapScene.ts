import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { ChatCalls, HomeCalls, RedPacketCalls } from '../ids/calls.ts';
import { later } from '../later.ts';
import { BaseScene } from './BaseScene.ts';
import { LayerManager } from './LayerManager.ts';

/** What the city and the world have in common. */
export class MapScene extends BaseScene {
  protected addLayers(): void {
    for (const layer of Object.values(LayerManager)) this.addLayer(layer);
    later.GameUtils?.adapterDeal();
  }

  protected warn(): void {
    later.WorldUtils?.showRedBorderCheck();
    later.BossUtils?.bossWarnCheck();
  }

  protected tellPlace(place: 'city' | 'world'): void {
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeCalls.CUT_RES, place);
  }

  /** What was waiting to be seen. */
  protected showNews(): void {
    App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketCalls.openRedPacketDropViewCheck);
    App.ControllerManager.applyFunc(ControllerConst.Chat, ChatCalls.openHorningScrollingCheck);
  }

  protected playOneOf(...tracks: string[]): void {
    App.SoundManager?.playBg(App.MathUtils.randomArray(tracks));
  }
}
