import { playGrowth } from '#common/growth/growth.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { enter } from '#common/rewards/moves.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { WireNotice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { mainAttributes } from '../hero/HeroRules.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import type { SkillVo } from '../hero/records/SkillVo.ts';
import { cardSize, placeOfLastStar } from '../widgets/HeroCardBase.ts';
import { attrChange, ItemAttrChange } from '../widgets/ItemAttrChange.ts';
import { cardMiddle, cardOffset, HeroAdvanceTipSkin } from './HeroAdvanceTipSkin.ts';
import { entrances, unfolding } from './moves.ts';

const [passing, landing] = ['plix_shux_ts_donghh_b_001', 'plix_shux_xxbk_001'];
/** What the light of `passing` does. */
const [leaves, arrives, stays] = [{ animation: 'bf_3' }, { animation: 'bf_1' }, { animation: 'bf_2' }] as const;
const [rowsTop, rowStep, skillStep] = [350, 50, 42];
/** Height of the popup for a hero who gains nothing. */
const withoutRows = 462;

const skillOpenedBy = (hero: HeroData) =>
  hero.getSkills().findLast((_, place) => HeroUtils.getSkillOpen(place) === hero.quality);

/** Celebrates an advance or a star break: the hero before and after, and what he has gained. */
export class HeroAdvanceTipView extends viewOf(HeroAdvanceTipSkin)<HeroController> {
  /** All parts that have a tween, so that closing at any moment leaves none. */
  private readonly moving = new Set<Part>();

  protected override childrenCreated(): void {
    this.dlg.setCloseBtnVisible(false);
    // A tap anywhere goes on, on the window as beside it.
    this.dlg.setCloseHandler(this.goOn, this);
    this.on('tap', this.goOn, this);
    pressedBy('Enter', this);
    fingerWaitsAt(this.closeBtn, 'hero_onadvance_btn');
  }

  private goOn(): void {
    if (!this.isShow()) return;
    fingerTapped('hero_onadvance_btn');
    App.ViewManager.closeView(this);
  }

  override open(before: HeroData, reply: WireNotice): void {
    super.open();
    this.stop();
    const now = this.controller.model.getHeroById(before.id);
    if (!now) return;
    playGrowth('leap');
    const isStarBreak = reply === ProtoType.HERO_STAR_BREAK_RES;
    this.oldCard.updateHero(before);
    this.newCard.updateHero(now);
    this.newCard.showStar(before.star, now.meridiansNum);
    this.oldScoreLb.text = formatCount(before.getSc());
    this.newScoreLb.text = formatCount(now.getSc());

    enter(this.track(this.dlg.grpDlg), unfolding);
    for (const [name, entrance] of Object.entries(entrances))
      enter(this.track(this[name as keyof typeof entrances]), entrance);
    this.passCard();
    const attributes = isStarBreak ? mainAttributes : HeroUtils.getAdvanceAttrs(now.id);
    this.showRows(before, now, attributes);
    const rowsHeight = attributes.length * rowStep;
    this.skillLb.top = rowsTop + rowsHeight + 2;
    const skill = isStarBreak ? undefined : skillOpenedBy(now);
    this.dlg.dlgHeight = withoutRows + rowsHeight + (skill ? skillStep : 0);
    if (isStarBreak) this.landStar(before.star + 1);
    if (skill) this.announce(skill);
  }

  override close(): void {
    super.close();
    this.stop();
  }

  private track<Moved extends Part>(part: Moved): Moved {
    this.moving.add(part);
    return part;
  }

  /** The new card slides out of the old one. */
  private passCard(): void {
    const slide = (part: Part) =>
      Tween.get(this.track(part))
        .set({ alpha: 0, centerX: -cardOffset })
        .wait(420)
        .set({ alpha: 1 })
        .to({ centerX: cardOffset + 2 }, 370)
        .to({ centerX: cardOffset }, 210);
    slide(this.newCard);
    slide(this.frameImg).to({ alpha: 0 }, 880);
    const effects = App.SkeletonUtils;
    const onComplete = () => effects?.addUIEffect(this.effect2, passing, 0, 0, -1, stays);
    Tween.get(this.track(this.effect0))
      .wait(420)
      .call(() => {
        effects?.addUIEffect(this.effect0, passing, 0, 0, 1, leaves);
        effects?.addUIEffect(this.effect1, passing, 0, 0, 1, { ...arrives, onComplete });
      });
  }

  private showRows(before: HeroData, now: HeroData, attributes: readonly number[]): void {
    const rows = attributes.flatMap((id, at) => {
      const [old, fresh] = [before.getAttrById(id), now.getAttrById(id)];
      if (!old || !fresh) return [];
      const row = this.attrGp.add(assign(new ItemAttrChange(), { left: 0, top: at * rowStep, width: 456 }));
      row.data = attrChange(old, fresh.value);
      return [row];
    });
    const timeOf = (row: number) => 790 + 160 * row;
    for (const [at, row] of [this.titleGp, ...rows].entries()) {
      const top = Number(row.top);
      Tween.get(this.track(row))
        .set({ alpha: 0 })
        .wait(timeOf(at))
        .set({ top: top - 5 })
        .to({ alpha: 1, top }, 120);
    }
    Tween.get(this.track(this.closeBtn)).set({ alpha: 0 }).wait(timeOf(rows.length)).to({ alpha: 1 }, 120);
  }

  private landStar(star: number): void {
    const { x, y } = placeOfLastStar(star);
    const place = { centerX: cardOffset - cardSize.width / 2 + x, top: cardMiddle - cardSize.height / 2 + y - 48 };
    for (const light of [this.star0, this.star1]) assign(this.track(light), place);
    Tween.get(this.star0)
      .wait(850)
      .set({ scale: 10 })
      .to({ alpha: 1, scale: 0.17 }, 200)
      .call(() => {
        this.newCard.addStar();
        App.SkeletonUtils?.addUIEffect(this.effect1, landing, 0, 0, 1);
      })
      .to({ alpha: 0 }, 600);
    Tween.get(this.star1)
      .wait(1050)
      .set({ alpha: 1, scale: 0.25 })
      .to({ alpha: 0.7, scale: 0.55 }, 290)
      .to({ alpha: 0, scale: 0.65 }, 290);
  }

  private announce({ name }: SkillVo): void {
    Tween.get(this.track(this.skillLb))
      .wait(1000)
      .set({ text: App.tr(10195, name) });
  }

  private stop(): void {
    for (const part of this.moving) Tween.remove(part);
    this.moving.clear();
    for (const holder of [this.effect0, this.effect1, this.effect2]) {
      for (const effect of [passing, landing]) App.SkeletonUtils?.removeEffect(holder, effect);
    }
    for (const row of [...this.attrGp.children]) row.destroy();
    for (const light of [this.star0, this.star1]) light.alpha = 0;
    this.skillLb.text = '';
  }
}
