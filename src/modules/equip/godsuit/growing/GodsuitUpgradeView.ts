/*
 * Raises one piece of regalia on either of two ladders, its level or its stars, a step at a time.
 * Opening the window stores the piece and the ladder, and drawing reads both to compare the
 * present step with the next. A tap only sends the request of that ladder. The reply arrives as a
 * model update, which looks the piece up again by its uid, redraws, and plays the effect that
 * belongs to the reply.
 */
import { toPairList } from '#common/cells/pairs.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { noteLevel, playGrowth } from '#common/growth/growth.ts';
import { button, commonDlg, costPanels } from '#common/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { formatScore } from '../../attributes/gearAttrs.ts';
import { silkPanel } from '../../widgets/detailParts.ts';
import { attrGains, gainLines } from '../../widgets/GainLines.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { GodsuitConst, GodsuitUpType } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { GodsuitIcon } from '../icons/GodsuitIcon.ts';

/**
 * The quoted names are the fields that the view uses, such as `gains` and `costs`, so a name
 * changed here must change there too. `effectGp` is a point without size over the middle of the
 * icon: 177 + 170 / 2 = 262.
 */
const GodsuitUpgradeSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 144 },
        leaf(GodsuitIcon)('icon', { at: [177, 4, 170, 140], touchEnabled: false }),
        group('effectGp', { at: [262, 52, 0, 0] }),
      ),
      silkPanel(gainLines('gains', { width: 488 })),
      label('topLb', { width: 524, height: 60, look: 'c h good' }),
      group('costGp', { width: 524, height: 72 }, costPanels('costs', { centerX: 0, top: 0 })),
    ),
    windowButtons(button('actBtn', { colour: 'gold' })),
  ),
);

/** What differs between the two ladders. */
const ladders = {
  [GodsuitUpType.Strength]: {
    title: 21039,
    button: 4010,
    level: 21042,
    icon: 'v1_img_jiacheng_qh_png',
    top: 21073,
    request: GodsuitConst.GODSUIT_STRENG_REQ,
    effect: 'plix_qhcg_s1_001',
    animation: 'bf',
  },
  [GodsuitUpType.Star]: {
    title: 21040,
    button: 21036,
    level: 21043,
    icon: 'v1_img_star_middle_png',
    top: 21074,
    request: GodsuitConst.GODSUIT_STAR_REQ,
    effect: 'szxt_dp_sxdz_001',
    animation: 'bf_2',
  },
} as const;

/** Raises the level or the stars of a worn piece, a step at a time. */
export class GodsuitUpgradeView extends viewOf(GodsuitUpgradeSkin)<GodsuitController> {
  /**
   * Empty until the window is opened, and again once the model no longer finds the piece. The tap
   * and the drawing both check for that.
   */
  private piece: GodsuitVo | undefined;
  private type: GodsuitUpType = GodsuitUpType.Strength;

  protected override childrenCreated(): void {
    // Piece and ladder are read at the time of the tap, so this one listener serves whichever
    // piece and ladder the window was last opened with.
    this.actBtn.on('tap', () => this.piece && this.applyFunc(ladders[this.type].request, this.piece.uid));
    hearGains(this, () => this.draw());
  }

  /**
   * The texts set here depend on the ladder alone, which stays the same while the window is open.
   * What a step can change is left to `draw`.
   */
  override open(piece: GodsuitVo, type: GodsuitUpType): void {
    super.open();
    this.piece = piece;
    this.type = type;
    const texts = ladders[type];
    this.dlg.title = App.tr(texts.title);
    this.actBtn.label = App.tr(texts.button);
    this.topLb.text = App.tr(texts.top);
    this.draw();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { model } = this.controller;
    // Only the uid is carried over, so that level, stars and score come from the model's present
    // piece.
    this.piece = this.piece && model.updateGodsuitVo(this.piece.uid);
    if (!this.piece) {
      App.ViewManager.closeView(this);
      return;
    }
    this.draw();
    // The effect follows the reply and not the ladder on show. Any other notice only redraws.
    if (notice === ProtoType.GODSUIT_STRENG_RES) this.celebrate(GodsuitUpType.Strength);
    if (notice === ProtoType.GODSUIT_STAR_RES) this.celebrate(GodsuitUpType.Star);
  }

  override close(): void {
    this.stopEffects();
    super.close();
  }

  /**
   * An effect still running is removed first, so that quick steps do not pile up effects on the
   * same point.
   */
  private celebrate(type: GodsuitUpType): void {
    const { effect, animation } = ladders[type];
    this.stopEffects();
    App.SkeletonUtils?.addUIEffect(this.effectGp, effect, 0, 0, 1, { animation });
  }

  /**
   * Clears the effects of both ladders, so a caller need not know which one was played last.
   */
  private stopEffects(): void {
    for (const { effect } of Object.values(ladders)) App.SkeletonUtils?.removeEffect(this.effectGp, effect);
  }

  private draw(): void {
    const { piece, type } = this;
    const { model } = this.controller;
    if (!piece) return;
    const isLevel = type === GodsuitUpType.Strength;
    const level = isLevel ? piece.strLv : piece.starLv;
    // The key joins uid and ladder, so that the level and the stars of a piece, or the levels of
    // two pieces, are never compared with each other.
    if (noteLevel(this, `${piece.uid} ${type}`, level)) playGrowth(isLevel ? 'step' : 'leap');
    // The row of the step to come: at level 8 it is that of 9. At the top there is none, which
    // must be null, since the cost and the button below are hidden by a comparison with null.
    const next = GodsuitConfig.getUpgradeConf(piece.conf.grade, level + 1, type);
    const refined = model.getWashScore(piece.conf.position);
    const attributesAt = (step?: number) =>
      isLevel ? model.getBasisAttr(piece, step) : model.getStarAttr(piece, step);
    this.icon.data = piece;
    // The score from refining belongs to the position and is added on both sides, so the
    // difference shown is that of the step alone. At the top the right side stays empty.
    this.gains.show([
      {
        icon: 'v1_img_jiacheng_bs_png',
        text: App.tr(7259),
        now: formatScore(piece.score + refined),
        next: next ? formatScore(model.getGuosuitScore(piece, level + 1, type) + refined) : '',
      },
      { icon: ladders[type].icon, text: App.tr(ladders[type].level), now: level, next: next ? level + 1 : '' },
      ...attrGains(attributesAt().slice(0, 2), next ? attributesAt(level + 1) : undefined),
    ]);
    this.topLb.visible = !next;
    this.costGp.visible = next !== null;
    this.actBtn.visible = next !== null;
    this.costs.show(toPairList(next?.item).map(({ k, v }) => [k, v]));
    // Asked only after `show`, because the answer concerns the prices just handed over.
    this.actBtn.grey = !this.costs.enough;
    // Fitted anew on each draw, before the 74 below are taken off, so that repeated draws do not
    // shrink the window further and further.
    fitWindow(this.dlg, this.midGrp);
    // Nothing stands in the place of the button, so the window is lower.
    if (!next) this.dlg.dlgHeight -= 74;
  }
}
