import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { killsOf } from '../mapObjects.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { RebelBossView } from './RebelBossView.ts';

/** The boss of an event that limits how many of them a lord may beat. Its `mapObjects.ts` counts them. */
export abstract class LimitedBossView extends RebelBossView {
  protected override readonly isNamed = true;

  protected override initByViewDotMsg(dot: ViewDotMsg): void {
    const kills = killsOf(dot.t);
    if (kills) {
      const { line, count, limit } = kills;
      this.jisha.textFlow = StringUtils.formatTextFlow(App.tr(line, count, limit, '0x3d2213'));
      this.atkBtn.enabled = count < limit;
    }
    super.initByViewDotMsg(dot);
  }
}
