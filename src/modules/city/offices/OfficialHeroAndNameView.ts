import { button } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { heroName } from '#modules/hero/widgets/heroName.ts';
import { OfficialConst } from './OfficialConst.ts';

type Clicked = (office: OfficerRow, holder: HeroData | undefined) => unknown;

export interface OfficeState {
  readonly ofData: OfficerRow;
  readonly lock: boolean;
  /** What opens a locked office. Without it the office only says that it is locked. */
  readonly reason?: string;
}

/** Lines between the three offices of a row: without them each portrait seems to belong to its neighbour's words. */
export const betweenOffices = (height: number) =>
  [181, 357].map((x) => fill({ colour: '#a86a1f', alpha: 0.35, at: [x, 44, 2, height] }));

const OfficialHeroAndNameSkin = skin(
  { width: 172, height: 92 },
  image('plusImg', { at: [0, 0, 68, 68] }),
  image('signImg', { at: [12, 12, 44, 44] }),
  embattleHeroIcon('heroIcon', { at: [0, 0, 68, 68] }),
  button('minusBtn', { face: 'ui/sign-minus', at: [132, 46, 34, 34] }),
  label('officeLb', { at: [74, 0, 91, 44], look: 'x b lines', mostLines: 2 }),
  label('footLb', { at: [0, 68, 172, 24], look: 'x b' }),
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
    this.minusBtn.on('tap', (event) => {
      event.stop();
      const { BUILD_OFFICER_REMOVE_REQ } = OfficialConst;
      App.ControllerManager.applyFunc(ControllerConst.Official, BUILD_OFFICER_REMOVE_REQ, this.office?.id ?? 0);
    });
  }

  private get holder(): HeroData | undefined {
    return modelOf(ControllerConst.Hero)?.getHeroByOfficialId(this.office?.id ?? 0);
  }

  setClickHandler(handler: Clicked): void {
    this.clicked = handler;
  }

  setOfficialData({ ofData, lock, reason }: OfficeState): void {
    this.make();
    this.office = ofData;
    this.isLocked = lock;
    const holder = lock ? undefined : this.holder;
    this.officeLb.text = ofData.name;
    this.showHero(holder);
    this.minusBtn.visible = holder !== undefined;
    this.officeLb.look = lock ? 'x b muted lines' : 'x b lines';
    this.plusImg.source = lock ? 'ui/slot-empty' : 'ui/slot-free';
    this.signImg.source = lock ? 'icon/lock' : 'ui/sign-plus';
    this.footLb.look = holder ? 'x b' : reason ? 'x b bad' : lock ? 'x b muted' : 'x b good';
    if (!holder) this.footLb.text = reason ?? App.tr(lock ? 7029 : 7012);
  }

  /** A hero who is only looked at, and can't be dismissed. */
  showHero(hero: HeroData | undefined): void {
    this.make();
    this.minusBtn.visible = false;
    this.heroIcon.visible = hero !== undefined;
    this.plusImg.visible = this.signImg.visible = hero === undefined;
    if (!hero) return;
    this.heroIcon.showBattleHeroData(hero);
    this.footLb.textFlow = heroName(hero, 'silk');
  }
}

export const officeSlot = leaf(OfficialHeroAndNameView);
