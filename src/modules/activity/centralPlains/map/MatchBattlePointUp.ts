/*
 * Shows one point of the battlefield with its counts by camp, its flag, its effects and a clock
 * for its state. `update` keeps only the point's number and reads the rest from the model. It then
 * brings the running effects into line with the state and starts or stops the tick, which rewrites
 * the remaining time through `showTime`. Both the tick and the effects outlive a single update, so
 * `closeView` has to end them.
 */
import { tapGroup } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { flagOf, stateTexts } from '../armies/campTexts.ts';
import { CentralPlainsCamp, CentralPlainsPointState } from '../CentralPlainsConst.ts';
import type { CentralPlainsPointVo } from '../messages.ts';
import { mapSign } from './mapSign.ts';

const { match, fight, wait } = CentralPlainsPointState;
const { red, blue, npc } = CentralPlainsCamp;

/** In the colours of the camps, as at their bases. */
const count = <const Name extends string>(name: Name, source: string) =>
  group({ width: 54, height: 34 }, image({ source, ...whole }), label(name, { ...whole, look: 'lit c' }));

const MatchBattlePointUpSkin = skin(
  { width: 190, height: 210 },
  tapGroup('place', { left: 10, right: 10, top: 20, bottom: 10 }),
  group('effGrp', { x: 95, y: 100, touchEnabled: false }),
  image('flagImg', { at: [140, 30, 40, 55], touchEnabled: false }),
  group(
    { at: [5, 147, 180, 34], touchEnabled: false, flow: 'row', align: 'center', gap: 4 },
    count('blueLb', 'v1_img_npc01_png'),
    count('redLb', 'v1_img_npc02_png'),
    count('npcLb', 'ui/plate'),
  ),
  // Above the counts: the clock of the battle hides what stands over the upper point.
  mapSign('stateGp', 'stateLb', { at: [-15, 110, 220, 36] }),
  mapSign('armyGp', 'armyLb', { at: [15, 182, 160, 34] }),
);

const effects = { swords: 'plix_qjtx_xa_s_001', storm: 'cczd_db_gc_001' } as const;
const stormScale = 0.35;
const cream = 16_776_311;

/** A point of the map: who stands there, what goes on, and for how long. */
class MatchBattlePointUp extends withSkin(Component, MatchBattlePointUpSkin) {
  private point = 0;
  /**
   * Effects that are playing now, by skeleton name. An entry means that this class owns the
   * skeleton and has to destroy it.
   */
  private readonly running = new Map<string, SkeletonEx>();
  private readonly seconds = new SecondTick(this, () => this.showTime());

  private get model() {
    return modelOf(ControllerConst.CentralPlains);
  }

  /**
   * Looked up afresh on each access, so the tick sees new data without another `update`. A point
   * that the model lacks counts as waiting, with no camp, time or armies.
   */
  private get vo(): CentralPlainsPointVo {
    return this.model?.pm[this.point] ?? { p: this.point, s: wait };
  }

  update(point: number): void {
    this.make();
    this.point = point;
    const { s, cac = {} } = this.vo;
    const armies = this.model?.getArmyIDList(point) ?? [];
    this.armyGp.visible = armies.length > 0;
    this.armyLb.text = App.tr(20824, armies.join(', '));
    this.blueLb.text = cac[blue] ?? 0;
    this.redLb.text = cac[red] ?? 0;
    this.npcLb.text = cac[npc] ?? 0;
    this.flagImg.source = flagOf(this.vo);
    // A match plays the swords alone and a fight plays both effects. When a match turns into a
    // fight, the swords therefore run on and the storm is added at 0.35 of its size.
    this.play(effects.swords, s === match || s === fight, 1);
    this.play(effects.storm, s === fight, stormScale);
    this.stateGp.visible = !!stateTexts[s];
    if (stateTexts[s]) this.seconds.start();
    else this.seconds.stop();
  }

  private play(name: string, isOn: boolean, scale: number): void {
    const known = this.running.get(name);
    // Nothing to do when the effect is already as wanted; without this, each update in the same
    // state would destroy a running effect or start a second one.
    if (isOn === !!known) return;
    if (known) {
      known.destroy();
      this.running.delete(name);
      return;
    }
    const effect = new SkeletonEx(this.effGrp);
    // Entered before its data are loaded, so that an update in the meantime finds it and does not
    // create another.
    this.running.set(name, effect);
    effect.initData(name, () => effect.gotoAction('bf'));
    effect.setScale(scale);
  }

  private showTime(): void {
    const { s, cd } = this.vo;
    // Counted in seconds, hence the factor below: 6 seconds left go to the formatter as 6000.
    const left = this.model?.getCdByKey(cd, this.point) ?? 0;
    const text = stateTexts[s];
    this.stateLb.markup = text ? App.tr(text, cream, cream, DateUtils.formatByType(1000 * left, 3)) : '';
    // The tick ends itself once the time is up; a later `update` starts it again if the state has
    // a text.
    if (left <= 0) this.seconds.stop();
  }

  closeView(): void {
    this.seconds.stop();
    for (const effect of this.running.values()) effect.destroy();
    // Emptied as well as destroyed, so that a later `update` builds new effects and does not take
    // the destroyed ones for running.
    this.running.clear();
  }
}

export const pointBanner = leaf(MatchBattlePointUp);
