import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { heroName } from '#modules/hero/widgets/heroName.ts';

type Clicked = (office: OfficerRow, holder: HeroData | undefined) => unknown;

export interface OfficeState {
  readonly ofData: OfficerRow;
  readonly lock: boolean;
  /** What a locked office says. */
  readonly reason?: string;
}

const OfficialHeroAndNameSkin = skin(
  { width: 176, height: 80 },
  image('plusImg', { at: [0, 0, 76, 76] }),
  image('signImg', { centerX: -50, centerY: -2, width: 48, height: 48 }),
  embattleHeroIcon('heroIcon', { at: [0, 0, 76, 76] }),
  label('officeLb', { at: [82, 0, 94, 46], look: 'x b lines', mostLines: 2 }),
  label('footLb', { at: [82, 50, 94, 24], look: 'x b', leastScale: 0.7 }),
);

/** An office with the hero who holds it, or with what it lacks. */
class OfficialHeroAndNameView extends withSkin(Component, OfficialHeroAndNameSkin) {
  override touchEnabled = true;
  private office: OfficerRow | undefined;
  private isLocked = false;
  private clicked: Clicked | undefined;

  protected override childrenCreated(): void {
    this.on('tap', () => {
      if (this.office && !this.isLocked) this.clicked?.(this.office, this.holder);
    });
  }

  private get holder(): HeroData | undefined {
    return modelOf(ControllerConst.Hero)?.getHeroByOfficialId(this.office?.id ?? 0);
  }

  setClickHandler(handler: Clicked): void {
    this.clicked = handler;
  }

  setOfficialData({ ofData, lock, reason = '' }: OfficeState): void {
    this.make();
    this.office = ofData;
    this.isLocked = lock;
    const holder = lock ? undefined : this.holder;
    this.officeLb.text = ofData.name;
    this.showHero(holder, ofData.id);
    this.officeLb.look = lock ? 'x b muted lines' : 'x b lines';
    this.plusImg.source = lock ? 'ui/slot-empty' : 'ui/slot-free';
    this.signImg.source = lock ? 'icon/lock' : 'ui/sign-plus';
    this.footLb.look = holder ? 'x b' : lock ? 'x b bad' : 'x b good';
    if (!holder) this.footLb.text = lock ? reason : App.tr(7012);
  }

  /** With an office he can be dismissed from it. */
  showHero(hero: HeroData | undefined, office?: number): void {
    this.make();
    this.heroIcon.visible = hero !== undefined;
    this.plusImg.visible = this.signImg.visible = hero === undefined;
    if (!hero) return;
    this.heroIcon.showBattleHeroData(hero, office);
    this.footLb.textFlow = heroName(hero, 'silk');
  }
}

export const officeSlot = leaf(OfficialHeroAndNameView);
