import { fingerAt } from '#common/guide.ts';
import type { CircleSlot } from '#common/lists/CircleList.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { product } from '#common/text/decimals.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { BloodWarConst, FightKind } from '../BloodWarConst.ts';
import type { BloodWarController } from '../BloodWarController.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';
import type { BloodWarVo } from '../records/BloodWarVo.ts';
import { BloodWarBigItemView } from './BloodWarBigItemView.ts';
import { BloodWarBigSkin } from './BloodWarBigSkin.ts';
import { openFormation, sidesOf } from './formation.ts';
import { sweepTarget } from './sweepTarget.ts';

/** How far the bar is after so many stages since the last boss. */
const progress = [0, 21, 41, 61, 80];

/** The choice of a chapter; during a run its present stage. */
export class BloodWarBigView extends viewOf(BloodWarBigSkin)<BloodWarController> {
  private areCardsFilled = false;
  /** The stage whose cards have slid in. */
  private shownStage = 0;

  protected override childrenCreated(): void {
    this.setResGp('release_bloodwar');
    this.cards.setItemCallback((slot, at) => this.fillCard(slot, at));
    this.cards.setMovedCallback(() => this.moved());
    this.gpLeft.on('tap', () => this.cards.moveToPrev());
    this.gpRight.on('tap', () => this.cards.moveToNext());
    fingerAt(this.goBtn, 'blood_enter_btn');
    this.goBtn.on('tap', () => this.applyFunc(BloodWarConst.CHALLENGE_CHOOSE_REQ, this.cards.getCurrentIndex()));
    this.sweepBtn.on('tap', this.sweep, this);
    this.chaBtn.on('tap', () => openFormation(this.war, FightKind.boss));
  }

  private get war(): BloodWarVo {
    return this.controller.model.bloodWar;
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { war } = this;
    this.bGp.visible = war.cp === 0;
    this.sGp.visible = war.cp !== 0;
    if (war.cp === 0) this.showChapters();
    else this.showStage();
    if (war.close) App.ViewManager.open(ViewConst.BloodWarOffline, war.close);
  }

  // ---- chapters ----

  private showChapters(): void {
    this.shownStage = 0;
    this.llbTimes.text = App.tr(7814, this.controller.model.runsLeft);
    this.goBtn.enabled = this.controller.model.runsLeft > 0;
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
  }

  // ---- the stage ----

  private showStage(): void {
    const { war } = this;
    const { model } = this.controller;
    const { cleared, target, isPossible } = sweepTarget(war);
    this.lbScore.text = App.tr(7817, formatCount(war.mitl));
    this.lbPro.text = App.tr(7818, cleared, war.ms, war.s, war.itl);
    this.dailyProgress.value = progress[cleared % progress.length] ?? 0;
    const slots = [this.attr0, this.attr1, this.attr2, this.attr3];
    for (const [at, { icon, value }] of model.getEffectAttr().entries()) {
      const slot = slots[at];
      if (!slot) break;
      slot.icon = icon;
      slot.text = App.tr(7823, `+${Math.floor(product(100, value))}%`);
    }
    this.tTimes.text = App.tr(7819, isPossible ? target : Math.max(0, target));
    this.sweepBtn.grey = !isPossible;
    this.showPanel();
  }

  private showPanel(): void {
    const { war } = this;
    const isBoss = !!war.cinfo?.boss;
    const isShop = !isBoss && war.shop.length > 0;
    this.bossGp.visible = isBoss;
    this.effectGp.visible = isShop;
    this.listGp.visible = !isBoss && !isShop;
    if (isBoss) this.showBoss();
    else if (isShop) this.showBonuses();
    else {
      const stage = war.cinfo?.id ?? 0;
      const isAction = stage !== this.shownStage;
      this.shownStage = stage;
      this.fightList.refreshList(([1, 2, 3] as const).map((id) => ({ id, bloodWar: war, isAction })));
    }
  }

  private showBonuses(): void {
    const offers = this.war.shop.flatMap((itemId) => {
      const [row, attr] = [ChallengeConfig.getChallengeShopById(itemId), ChallengeConfig.getEffectAttrById(itemId)];
      return row && attr ? [{ star: row.price, attr, itemId, hStar: this.war.s }] : [];
    });
    this.effectList.refreshList(sortedBy(offers, ({ star }) => star));
  }

  private showBoss(): void {
    const lineup = this.war.cinfo?.osList[FightKind.boss];
    const monster = lineup && NpcConfig.getMonster(lineup.id);
    this.vLb.text = lineup ? sidesOf(lineup) : '';
    this.bossNameLb.text = monster?.name ?? '';
    this.heroImg.source = monster?.img ?? monster?.icon ?? '';
    this.lbGet.text = App.tr(7820, ChallengeConfig.getNumber('hardStarRate'));
  }

  private sweep(): void {
    if (sweepTarget(this.war).isPossible) this.applyFunc(BloodWarConst.CHALLENGE_SWEEP_REQ);
    else say(7851);
  }
}
