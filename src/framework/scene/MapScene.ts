import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { RedPacketConst } from '#modules/chat/redPacket/RedPacketConst.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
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
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_RED_BORDER_CHECK);
    later.BossUtils?.bossWarnCheck();
  }

  protected tellPlace(place: 'city' | 'world'): void {
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.CUT_RES, place);
  }

  /** What was waiting to be seen. */
  protected showNews(): void {
    App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.openRedPacketDropViewCheck);
    App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.openHorningScrollingCheck);
  }

  protected playOneOf(...tracks: string[]): void {
    App.SoundManager?.playBg(App.MathUtils.randomArray(tracks) ?? '');
  }
}
