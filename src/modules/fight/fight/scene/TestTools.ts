import type { PartsOf } from '#engine/layout/node.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { FightConst } from '../FightConst.ts';
import type { BattleReport } from '../messages.ts';
import type { FightViewSkin } from './FightViewSkin.ts';

const sampleFile = 'resource/assets/fight/fightReport.json';

/** The test mode: has the server fight two armies that are typed as `1:20005;4:20042 vs 2:20025`, or plays a file. */
export class TestTools {
  prevRpt: BattleReport | undefined;

  constructor(
    private readonly parts: PartsOf<typeof FightViewSkin>,
    private readonly play: (report: BattleReport) => void,
  ) {
    parts.getRptBtn.on('tap', this.ask, this);
    parts.testBtn.on('tap', this.loadSample, this);
    parts.playBtn.on('tap', () => this.prevRpt && play(this.prevRpt));
  }

  show(isShown: boolean): void {
    this.parts.testGrp.visible = isShown;
    this.parts.testField.text = App.tr('参数:');
  }

  private ask(): void {
    const [attackers = '', defenders = ''] = this.parts.testField.text.replace(App.tr('参数:'), '').split('vs');
    App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.GET_RPT_REQ, attackers.trim(), defenders.trim());
  }

  private async loadSample(): Promise<void> {
    const report = await resources.load<BattleReport>(sampleFile, 'json');
    if (report && this.parts.testGrp.onStage) this.play(report);
  }
}
