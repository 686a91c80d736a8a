import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { RebelBossView } from './RebelBossView.ts';

/** The boss of an event in which a lord may beat only so many. */
export abstract class LimitedBossView extends RebelBossView {
  /** Text that tells how many he has beaten. */
  protected abstract readonly killText: number;
  protected abstract kills(): number | undefined;
  protected abstract killLimit(): string | undefined;

  protected override initByViewDotMsg(dot: ViewDotMsg): void {
    const [kills, limit] = [this.kills() ?? 0, Math.trunc(Number(this.killLimit()))];
    this.commonDlg.title = dot.getDotName();
    this.jisha.textFlow = StringUtils.formatTextFlow(App.tr(this.killText, kills, limit, '0x3d2213'));
    this.atkBtn.enabled = kills < limit;
    super.initByViewDotMsg(dot);
  }
}
