import { fingerAt } from '#common/guide.ts';
import type { CircleSlot } from '#common/lists/CircleList.ts';
import { assign } from '#engine/assign.ts';
import { letRest } from '#engine/input/rest.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BloodWarConst } from '../BloodWarConst.ts';
import type { BloodWarController } from '../BloodWarController.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';
import type { Settlement } from '../messages.ts';
import type { BloodWarVo } from '../records/BloodWarVo.ts';
import { BloodWarBigItemView } from './BloodWarBigItemView.ts';
import { BloodWarBigSkin } from './BloodWarBigSkin.ts';
import { BloodWarStage } from './BloodWarStage.ts';

/** The choice of a chapter; during a run its present stage. */
export class BloodWarBigView extends viewOf(BloodWarBigSkin)<BloodWarController> {
  private areCardsFilled = false;
  private stage: BloodWarStage | undefined;

  protected override childrenCreated(): void {
    this.setResGp('release_bloodwar');
    this.cards.setItemCallback((slot, at) => this.fillCard(slot, at));
    this.cards.setMovedCallback(() => this.moved());
    this.gpLeft.on('tap', () => this.cards.moveToPrev());
    this.gpRight.on('tap', () => this.cards.moveToNext());
    fingerAt(this.goBtn, 'blood_enter_btn');
    this.goBtn.on('tap', () => this.applyFunc(BloodWarConst.CHALLENGE_CHOOSE_REQ, this.cards.getCurrentIndex()));
  }

  private get war(): BloodWarVo {
    return this.controller.model.bloodWar;
  }

  override open(): void {
    super.open();
    this.draw();
  }

  override updateByModel(): void {
    const wasChoosing = this.bGp.visible;
    this.draw();
    // Where a run begins its first stages can be swept, and where it ends the next one begins.
    if (this.bGp.visible !== wasChoosing) letRest(this);
  }

  private draw(): void {
    const { war } = this;
    this.bGp.visible = war.cp === 0;
    this.sGp.visible = war.cp !== 0;
    if (war.cp === 0) this.showChapters();
    else this.showStage();
    if (war.close) this.tellSettlement(war.close);
  }

  /** A window that is open already stays where it is: the player may read a report in front of it. */
  private tellSettlement(settlement: Settlement): void {
    const window = App.ViewManager.getOpenView(ViewConst.BloodWarOffline);
    if (window) window.open(settlement);
    else App.ViewManager.open(ViewConst.BloodWarOffline, settlement);
  }

  // ---- chapters ----

  private showChapters(): void {
    this.stage?.leave();
    this.llbTimes.text = App.tr(7814, this.controller.model.runsLeft);
    this.cards.setItemCount(ChallengeConfig.getChapter().length);
    if (!this.areCardsFilled) this.cards.setDefaultIndex(this.war.lci);
    else this.cards.changeViewByIndex(this.cards.getCurrentIndex());
    this.areCardsFilled = true;
    this.moved();
  }

  private fillCard(slot: CircleSlot, at: number): void {
    const chapter = ChallengeConfig.getChapter()[at];
    if (!chapter) return;
    const card = slot.item instanceof BloodWarBigItemView ? slot.item : slot.add(new BloodWarBigItemView());
    slot.item = card;
    card.show(chapter, this.war.mp[chapter.id] ?? 0, this.cards);
  }

  private moved(): void {
    const at = this.cards.getCurrentIndex();
    this.cards.onSelect();
    this.lImg.visible = at > 1;
    this.rImg.visible = at < ChallengeConfig.getChapter().length;
    const needed = ChallengeConfig.getChapter()[at - 1]?.openlv ?? 0;
    // Grey, not disabled: the server tells why.
    this.goBtn.grey = this.controller.model.runsLeft <= 0 || AvatarUtil.getLevel() < needed;
  }

  // ---- the stage ----

  /** Who only looks at the chapters needs none of it. */
  private showStage(): void {
    this.stage ??= this.sGp.add(assign(new BloodWarStage(), whole));
    this.stage.show(this.controller.model);
  }
}
