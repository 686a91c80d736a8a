import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { MoonCakeActController } from './MoonCakeActController.ts';

export class MoonCakeActProxy extends ActivityBaseProxy<MoonCakeActController> {
  buy = (i: string) => this.act('CAKE_PURCHASE_REQ', { i, n: 1 }, 10615);
  eat = (i: number, n: number) => this.act('CAKE_OPEN_REQ', { i, n });
  make = (i: string) => this.act('CAKE_MAKE_REQ', { i }, 20456);
  give = (r: number, i: string, n: number) => this.act('CAKE_GIVE_REQ', { r, i, n }, 20458);
  receive = (uid: number) => this.act('CAKE_RECEIVE_REQ', { uid }, 7307);
}
