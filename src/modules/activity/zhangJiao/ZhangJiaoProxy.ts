import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { ZhangJiaoController } from './ZhangJiaoController.ts';

export class ZhangJiaoProxy extends ActivityBaseProxy<ZhangJiaoController> {
  claim = (id: number) => void this.act('ZHANGJIAO_SCARVES_REWARD_REQ', { id });
}
