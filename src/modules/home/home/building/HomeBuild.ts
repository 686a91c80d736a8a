import { giveWay } from '#common/bars/covers.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { attempt } from '#framework/kit/attempt.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import type { BuildShowData } from '#modules/build/build/showData.ts';
import { runningIn } from '#modules/build/build/signs/countdowns.ts';
import { addLamp, addStreetLamp } from '../map/lamps.ts';
import type { Standing } from '../map/Standing.ts';
import { BuildCdGroupView } from './BuildCdGroupView.ts';
import { BuildingEffects } from './BuildingEffects.ts';
import { Glow } from './Glow.ts';
import { isPlot, lookOf } from './looks.ts';
import { NamePlate } from './NamePlate.ts';
import { openBuilding } from './openBuilding.ts';
import { Sign } from './Sign.ts';

/** Where on the map buildings put what is seen of them. */
export interface CityLayers {
  readonly floorGroup: Group;
  readonly standing: Standing;
  readonly lampGroup: Group;
  readonly buildUpGroup: Group;
  readonly effectsGroup: Group;
  readonly bubbleGroup: Group;
}

/** Colours that a building takes when it is tapped, and the milliseconds that each stays. */
const flash = [0x999999, 0xcccccc, 0xffffff] as const;
const flashStep = 100;
const [fallHeight, fallTime] = [47, 170];

/** A building in the city, or a plot outside its walls. It lives as long as the map. */
export class HomeBuild {
  private readonly tapArea: Group;
  private readonly picture = assign(new Image(), { inLayout: false, touchEnabled: false });
  private readonly plate = new NamePlate();
  private readonly lamp: Image;
  /** Lamps of the street that it may hide. */
  private readonly lampsBehind: readonly Image[];
  private readonly glow: Glow;
  private readonly effects: BuildingEffects;
  private readonly sign: Sign;
  private countdown: BuildCdGroupView | undefined;
  /** Name of the picture that it shows, or will show. */
  private wanted = '';

  /** `tapped` is called before the tap reaches the map. */
  constructor(
    private buildData: BuildVo,
    private readonly showData: BuildShowData,
    private readonly layers: CityLayers,
    private readonly tapped: () => void,
  ) {
    const { at, plate, light, behind } = showData;
    const { lampGroup, buildUpGroup, effectsGroup, bubbleGroup } = layers;
    this.lamp = addLamp(lampGroup, ...light, 2.1);
    this.lampsBehind = behind.map((lamp) => addStreetLamp(lampGroup, ...lamp.at));
    this.glow = new Glow(buildUpGroup, showData);
    this.tapArea = buildUpGroup.add(assign(new Group(), { inLayout: false }));
    this.tapArea.on('tap', this.touchHandler, this);
    buildUpGroup.add(assign(this.plate, { x: plate[0], y: plate[1] }));
    this.plate.isLarge = this.location === BuildCell.PALACE;
    this.effects = new BuildingEffects(effectsGroup, at);
    this.sign = new Sign(bubbleGroup);
    this.updateViews();
  }

  get location(): number {
    return this.buildData.location;
  }

  getBuildData(): BuildVo {
    return this.buildData;
  }

  /** The middle of its ground. */
  get ground(): BuildShowData['at'] {
    return this.showData.at;
  }

  /** The part of the map that its picture takes. */
  get box(): Rect {
    const { x, y, buildW: width, buildH: height } = this.showData;
    return { x, y, width, height };
  }

  /** The tutorial may point at it while the map is open. */
  open(): void {
    App.NewGuideManager?.registeredBuildSelfEnter(this.picture, this.buildData, false, this.touchHandler.bind(this));
    this.sign.point(true);
  }

  close(): void {
    App.NewGuideManager?.registeredBuildSelfEnter(this.picture, this.buildData, true);
    this.sign.point(false);
    this.setNewGuideFingerByTopRock(false);
    Tween.remove(this.picture);
    Tween.remove(this);
    this.tint = 0xffffff;
  }

  /** The flash of a tap ends no other tween of the picture, which may still be coming down. */
  set tint(tint: number) {
    this.picture.tint = tint;
  }

  setNewGuideFingerByTopRock(add: boolean): void {
    fingerWaitsAt(this.picture, add && 'toplv_rock_build');
  }

  /** Puts up a finger with a few words. */
  pointHere(words: string): void {
    App.NewGuideManager?.setFingerInUi(this.tapArea, true);
    App.NewGuideManager?.setTipInUi(this.tapArea, words, 10, -90);
  }

  // ---- looks ----

  /** Shows it as the model knows it now. */
  updateViews(): void {
    const building = modelOfCity().getSomeBuildByCell(this.location) ?? this.buildData;
    this.buildData = building;
    const { picture, alpha, isEmpty, isFree, hasLock, isNamed, level } = lookOf(building);
    const { x, y, buildW, buildH, spaceX, spaceY, spaceW, spaceH } = this.showData;
    const isBuilt = picture === building.showData?.buildImg;
    const box = isBuilt
      ? { x, y, width: buildW, height: buildH }
      : { x: spaceX, y: spaceY, width: spaceW, height: spaceH };
    assign(this.picture, box, { alpha, visible: picture !== '' });
    void this.look(picture);
    assign(this.tapArea, building.showData?.clickGpAttr ?? this.showData.clickGpAttr);
    this.putOnMap(isEmpty);
    const stands = isBuilt && !isEmpty;
    this.lamp.visible = stands;
    const { behind } = building.showData ?? this.showData;
    for (const [index, lamp] of this.lampsBehind.entries()) lamp.visible = !(stands && behind[index]?.isHidden);
    this.glow.isOn = isFree;
    this.plate.visible = isNamed;
    if (isNamed) this.plate.show(App.tr(1370, building.name), level, !building.isLock && building.getIsCanUpgrade());
    this.plate.hasLock = hasLock;
    const what = `What building ${building.id} shows of its module`;
    attempt(what, () => this.sign.update(building));
    attempt(what, () => this.effects.update(building));
    attempt(what, () => this.updateCountdown(building));
  }

  /** An empty site is a piece of the land, and as dark by night. */
  private putOnMap(isEmpty: boolean): void {
    const { picture, showData, layers } = this;
    const { floorGroup, standing } = layers;
    if (picture.parent && isEmpty === (picture.parent === floorGroup)) return;
    if (isEmpty) floorGroup.add(picture);
    // A building's picture has clear edges.
    else standing.add(picture, showData.at[1], showData.x + showData.buildW * 0.1, showData.buildW * 0.8);
  }

  /** A building that grows stands as it was until its new look is there, however long the server can't be reached. */
  private async look(picture: string): Promise<void> {
    this.wanted = picture;
    const waits = this.picture.source !== '' && picture !== '' && !resources.picture(picture);
    if (waits && !(await resources.loadPicture(picture))) return;
    if (this.wanted === picture && !this.picture.node.destroyed) this.picture.source = picture;
  }

  /** `ring`: that of a building whose buttons are shown. */
  giveWay(bars: readonly Rect[], ring: Rect | undefined): void {
    this.plate.giveWay(ring ? [...bars, ring] : bars);
    giveWay(this.countdown, bars);
  }

  private updateCountdown(building: BuildVo): void {
    const runs = !building.isLock && (building.canUp || isPlot(building)) && runningIn(building).length > 0;
    if (runs) this.countdown ??= this.makeCountdown();
    this.countdown?.setData(building);
  }

  private makeCountdown(): BuildCdGroupView {
    // The Palace is too fine to be covered: there the bar stands below the name, and is as large as that.
    const isPalace = this.location === BuildCell.PALACE;
    const [x, y] = isPalace ? [this.plate.x, this.plate.y + this.plate.foot + 4] : this.showData.at;
    const group = assign(new BuildCdGroupView(), { inLayout: false, x, y, scale: isPalace ? 1.2 : 1 });
    return this.layers.buildUpGroup.add(assign(group, { anchorX: '50%', anchorY: isPalace ? 0 : '50%' } as const));
  }

  /** Lets the building come down from above when its turn is there. */
  fall(wait: number, landed: () => void): void {
    const { picture } = this;
    // Called anew while it comes down, it would else stay above its ground.
    Tween.remove(picture);
    this.updateViews();
    const { y } = picture;
    assign(picture, { y: y - fallHeight, alpha: 0.39 });
    Tween.get(picture).wait(wait).to({ y, alpha: 1 }, fallTime).call(landed);
  }

  // ---- taps ----

  private touchHandler(): void {
    const { buildData: building, picture } = this;
    if (picture.source === '') return;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (building.id === BuildId.WHARF) return;
    if (building.isLock) {
      Toast.showTipsDownToUp(building.getLockTips());
      return;
    }
    this.tapped();
    Tween.remove(this);
    const tween = Tween.get(this);
    for (const tint of flash) tween.set({ tint }).wait(tint === flash[2] ? 0 : flashStep);
    tween.call(this.onClickBuild, this);
  }

  /** The tutorial's finger may have pointed here. */
  tellTapped(): void {
    App.NewGuideManager?.onClickedNewGuideFinger(this.picture);
  }

  private onClickBuild(): void {
    this.tellTapped();
    openBuilding(this.buildData);
  }
}
