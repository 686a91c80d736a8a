import { button } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import {
  CentralPlainsArmyState,
  CentralPlainsCamp,
  CentralPlainsConst,
  CentralPlainsPointState,
} from '../CentralPlainsConst.ts';
import { flagOf, pointName, stateTexts } from './campTexts.ts';

const { red, blue, npc } = CentralPlainsCamp;

const CentralPlainsArmySelectSkin = skin(
  { width: 524, height: 146 },
  rowPanel({}),
  label('nameLb', { at: [20, 10, 220, 30], look: 'b' }),
  image('stateImg', { at: [326, 42, 46, 62] }),
  label('stateLb', { at: [20, 42, 300, 26], look: 's' }),
  label('armiesLb', { at: [20, 72, 300, 26], look: 's muted' }),
  label('countsLb', { at: [20, 102, 360, 26], look: 's muted' }),
  button('goBtn', { colour: 'jade', label: tr(20794), at: [388, 48, 120, 50] }),
);

/** Colours of the words and of the time, on silk. */
const [plain, stressed] = ['0x7d5c3b', '0xc4301f'];

/** A point to which an army can go. */
export class CentralPlainsArmySelect extends rowOf(CentralPlainsArmySelectSkin)<
  readonly [point: number, army: number]
> {
  private readonly seconds = new SecondTick(this, () => this.showTime());

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  private get model() {
    return modelOf(ControllerConst.CentralPlains);
  }

  protected override dataChanged(): void {
    const [point] = this.data;
    const { pm = {}, getArmyIDList } = this.model ?? {};
    const place = pm[point] ?? { p: point, s: CentralPlainsPointState.wait };
    const { s, cac = {} } = place;
    const own = getArmyIDList?.(point) ?? [];
    this.nameLb.text = pointName(point);
    this.armiesLb.text = own.length > 0 ? App.tr(20814, own.join('.')) : App.tr(20813);
    this.countsLb.text = App.tr(20815, cac[blue] ?? 0, cac[red] ?? 0, cac[npc] ?? 0);
    this.stateImg.source = s === CentralPlainsPointState.fight ? 'v1_img_cz_gongji_png' : flagOf(place);
    if (stateTexts[s]) this.seconds.start();
    else {
      this.seconds.stop();
      this.stateLb.text = App.tr(20833);
    }
  }

  private showTime(): void {
    const [point] = this.data;
    const place = this.model?.pm[point];
    const left = this.model?.getCdByKey(place?.cd, point) ?? 0;
    const text = place && stateTexts[place.s];
    if (text) this.stateLb.markup = App.tr(text, plain, stressed, DateUtils.formatByType(1000 * left, 3));
    if (left <= 0) this.seconds.stop();
  }

  private go(): void {
    const [point, army] = this.data;
    const state = this.model?.playerArmys[army]?.s;
    const { PLAINS_DISPATCH_REQ, PLAINS_BREAK_OUT_REQ } = CentralPlainsConst;
    const send = (request: typeof PLAINS_DISPATCH_REQ) =>
      App.ControllerManager.applyFunc(ControllerConst.CentralPlains, request, army, point);
    if (state === CentralPlainsArmyState.wait) send(PLAINS_DISPATCH_REQ);
    else if (state === CentralPlainsArmyState.shou) send(PLAINS_BREAK_OUT_REQ);
    App.ViewManager.close(ViewConst.CentralPlainsPopupView);
  }
}
