import { HuntVo } from '../hunts/HuntVo.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';
import type { DongZhuoBody } from './messages.ts';

export class DongZhuoActRes extends HuntVo {
  protected readonly tables = DongZhuoConfig;
  /** Rallies against him that the lord can join. */
  mn = 0;

  override updateData(body: DongZhuoBody): void {
    super.updateData(body);
    this.mn = body.mn ?? this.mn;
    this.updateMissions(body.killCount, body.ids);
  }
}
