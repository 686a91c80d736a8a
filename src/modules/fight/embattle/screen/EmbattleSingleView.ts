import { fingerAt } from '#common/guide.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import { singlePlaces } from '../field/places.ts';
import { hegemonyState } from '../kinds/hegemony.ts';
import { FormationView } from './FormationView.ts';

/** The formation for marches and line-ups that face no enemy yet. */
export class EmbattleSingleView extends FormationView {
  protected override readonly places = singlePlaces;
  private hegemony = '';

  protected override childrenCreated(): void {
    super.childrenCreated();
    fingerAt(this.sendBtn, 'single_challenge_btn');
    fingerAt(this.quickBtn, 'single_select_btn');
  }

  override open(record: EmbattleRecord): void {
    super.open(record);
    this.hegemony = hegemonyState();
    this.updateMyUI();
  }

  override updateByModel(model: BaseModel): void {
    super.updateByModel(model);
    const isWar =
      this.extraData.battleType === EmbattleType.LEAGUEHEGEMONY && model === modelOf(ControllerConst.LeagueHegemony);
    // The war tells of much else, which must not cost the player what he has not sent yet.
    if (!isWar || this.hegemony === hegemonyState()) return;
    this.hegemony = hegemonyState();
    this.formation.load();
    this.updateMyUI();
  }

  protected override dragFinished(from: number, to: number | undefined): void {
    App.NewGuideManager?.doSpecialStepOver(GuideSpecialstep.Drag_Hero);
    super.dragFinished(from, to);
  }
}
