import { barsOver, namesInterval } from '#common/bars/covers.ts';
import { isWide } from '#common/bars/isWide.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { typeName } from '#framework/kit/typeName.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { ActionRing } from './building/ActionRing.ts';
import { showGrowth } from './building/showGrowth.ts';
import { HomeBaseSkin } from './HomeBaseSkin.ts';
import type { HomeController } from './HomeController.ts';
import { CityLife } from './life/CityLife.ts';
import { ShipPos } from './life/Harbour.ts';
import { Buildings } from './map/Buildings.ts';
import { Camera } from './map/Camera.ts';
import { concerned } from './map/concerned.ts';
import { Standing } from './map/Standing.ts';

const belowPurse = 88;

/** The scale at which the player sees a building whose screen is open. */
const near = 1.5;
/** Buildings so close to the map's edge that it has to be passed, or their screens would cover them. */
const atTheEdge: readonly number[] = [1001, 1002, 1003, BuildCell.SMELTERY];

/** The city: its map, on which all buildings stand and everybody walks. It is kept while the player is elsewhere. */
export class HomeBaseView extends viewOf(HomeBaseSkin)<HomeController> {
  /** Set by a building that has taken the tap, which reaches the map afterwards. */
  notTab = false;
  private buildings!: Buildings;
  private life!: CityLife;
  private camera!: Camera;
  private ring!: ActionRing;
  private isNeedRefreshAll = false;
  /** Places of buildings that have changed below a screen that covers the city. */
  private readonly changed = new Set<number>();
  private wasInLeague = false;
  /** Land that a lesson has shown, and the step that waits until something is built there. */
  private newLand: { readonly building: number | undefined; readonly step: number } | undefined;

  /** All layers of the map, which are scrolled and scaled as one. */
  get homeGroup(): Group {
    return this.scrBar.contents;
  }

  protected override childrenCreated(): void {
    const { scrBar, homeGroup, floorGroup, buildGroup, lampGroup, buildUpGroup, effectsGroup, bubbleGroup } = this;
    this.fitWindow();
    this.on('resize', this.fitWindow, this);
    const standing = new Standing(buildGroup);
    this.camera = new Camera(scrBar, floorGroup);
    this.buildings = new Buildings({ floorGroup, lampGroup, buildUpGroup, effectsGroup, bubbleGroup, standing }, () => {
      this.notTab = true;
    });
    this.ring = new ActionRing(homeGroup, this.buildGroup);
    this.life = new CityLife(this, standing);
    fingerWaitsAt(homeGroup.add(assign(new Group(), { inLayout: false }, ShipPos)), 'ship_build');
    scrBar.on('tap', this.onHomeClick, this);
    scrBar.on('scroll', this.namesGiveWay, this);
    scrBar.on('touchMove', ({ owner }) => owner === scrBar && this.closeActionLayer());
  }

  /** The map begins below the purse. In a wide window that covers only its middle, and beside it would lie a mirrored sky. */
  private fitWindow(): void {
    this.scrBar.top = isWide() ? 0 : belowPurse;
  }

  override open(): void {
    super.open();
    for (const building of this.buildings.all) building.open();
    this.camera.reset();
    this.life.open();
    App.TimerManager.doTimer(namesInterval, 0, this.namesGiveWay, this);
    if (this.isNeedRefreshAll) this.buildings.refresh();
    this.isNeedRefreshAll = false;
    this.wasInLeague = LeagueUtil.isHave();
    this.buildings.pointAtQuarry();
  }

  override close(): void {
    super.close();
    for (const building of this.buildings.all) building.close();
    this.isNeedRefreshAll = true;
    this.camera.stop();
    this.life.close();
  }

  /** Called for a tap on ground where nothing stands. */
  private onHomeClick(): void {
    if (!this.notTab) this.closeActionLayer();
    this.notTab = false;
  }

  // ---- where the player looks ----

  moveToBuild(building: BuildVo | undefined, clamps?: boolean, top?: number): void {
    const sprite = building && this.buildings.at(building.location);
    if (sprite) this.camera.moveTo(sprite.box, clamps, top);
  }

  /** Near to a building, or back to the scale from before. */
  scaleBuild(restores: boolean, scale: number, building: BuildVo, isAnimated?: boolean): void {
    const sprite = this.buildings.at(building.location);
    if (!sprite) return;
    const clamps = restores || !atTheEdge.includes(building.location);
    this.camera.zoom(sprite.box, restores ? scale : near, clamps, isAnimated);
  }

  moveToShip(place: Rect = ShipPos, clamps?: boolean, top?: number): void {
    this.camera.moveTo(place, clamps, top);
  }

  // ---- what can be done with a building ----

  onShowActionBtn(building: BuildVo): void {
    const sprite = this.buildings.at(building.location);
    if (!sprite) return;
    // Also when a link has led here.
    if (building.location === BuildCell.PALACE) sprite.tellTapped();
    this.ring.show(building);
    if (this.ring.box) this.camera.include(sprite.box, this.ring.box);
    this.namesGiveWay();
    const { newLand } = this;
    const isTaught = newLand?.building === building.id && newLand.step === App.NewGuideManager?.getCurrStepId();
    if (isTaught && building.level === 0) this.ring.pointAtLast();
  }

  /** Called in every frame of a drag. */
  closeActionLayer(): void {
    if (this.ring.hide()) this.namesGiveWay();
  }

  private namesGiveWay(): void {
    if (!this.isSeen) return;
    const bars = barsOver(this.homeGroup);
    for (const sprite of this.buildings.all) sprite.giveWay(bars, this.ring.buttonsBox);
    this.life.giveWay(bars);
  }

  onRefreshActionBtn(place: number): void {
    const sprite = this.buildings.at(place);
    if (sprite) this.ring.refresh(sprite.getBuildData());
  }

  // ---- changes ----

  override updateByModel(model: BaseModel, message?: Notice, ...details: unknown[]): void {
    const name = typeName(model);
    if (name === 'ShipModel') this.life.harbour.update();
    else if (name === 'AnswerModel') this.life.patrols.updateQuiz();
    else if (name === 'LeagueModel') {
      // Members can ask for help with any building.
      if (this.wasInLeague === LeagueUtil.isHave()) return;
      this.wasInLeague = LeagueUtil.isHave();
      this.refresh('all');
      return;
    }
    const places = concerned(name, message, details[0]);
    this.refresh(places);
    if (name !== 'BuildModel') return;
    // The load after a lost connection tells of each building as of a new one.
    const isLoad = App.MessageCenter.answered?.isOrder === false;
    if (places !== 'all' && details[1] && !isLoad) this.celebrate(places[0]);
    this.buildings.pointAtQuarry();
  }

  private refresh(places: readonly number[] | 'all'): void {
    const changed = places === 'all' ? this.buildings.places : places;
    if (this.visible) this.buildings.refresh(changed);
    else for (const place of changed) this.changed.add(place);
  }

  override setVisible(visible: boolean): void {
    super.setVisible(visible);
    if (!visible || this.changed.size === 0) return;
    this.buildings.refresh(this.changed);
    this.changed.clear();
  }

  private celebrate(place = 0): void {
    const sprite = this.buildings.at(place);
    if (sprite) showGrowth(this.effectsGroup, sprite);
  }

  /** The tutorial shows land that has just opened, and points at the last plot until the player touches something. */
  showGuideSuburb(places: readonly number[]): void {
    const guide = App.NewGuideManager;
    const { nextStep, tip } = guide?.currStep ?? {};
    if (nextStep === undefined) guide?.setCurrStepId();
    else guide?.showNewGuide(nextStep);
    const last = places.at(-1) ?? 0;
    this.newLand = nextStep ? { building: this.buildings.at(last)?.getBuildData().id, step: nextStep } : undefined;
    for (const [index, place] of places.entries())
      this.buildings.at(place)?.fall(100 * (index + 1), () => {
        this.celebrate(place);
        if (tip && place === last) this.buildings.at(place)?.pointHere(tip);
      });
  }

  // ---- life in the city ----

  soldierRun(building: number, count: number): void {
    this.life.soldierRun(building, count);
  }

  showGroundSoldiers(building?: number): void {
    this.life.showGroundSoldiers(building);
  }

  removeShipRelative(): void {
    this.life.harbour.removeShipRelative();
  }

  playShipInAnimation(type: number): void {
    this.life.harbour.playShipInAnimation(type);
  }
}
