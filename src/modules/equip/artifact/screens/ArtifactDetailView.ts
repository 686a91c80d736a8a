/*
 * Shows one artifact in a window whose mode decides what can be done with it. open() stores the
 * artifact, the mode and the hero's id, and updateView() redraws everything from these fields. For
 * an artifact of the player's own, the buttons send requests or lead to other windows, and the
 * reply to a lock request returns through updateByModel(). In the other modes the main button only
 * closes the window.
 */
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { formatCount } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { wornText } from '../../widgets/wornText.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import { ArtifactConst, ArtifactMode } from '../ArtifactConst.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';
import { ArtifactDetailViewSkin } from './ArtifactDetailViewSkin.ts';
import { artifactLines, skillTextAt } from './artifactLines.ts';

const { HERO, BAG, PREVIEW } = ArtifactMode;

/** An artifact in large, and what can be done with it. */
export class ArtifactDetailView extends viewOf(ArtifactDetailViewSkin) {
  /**
   * A stand-by record, so that the field holds an artifact even before the first open().
   */
  private artifact = ArtifactConfig.createArtifactVo(0);
  private mode: ArtifactMode = PREVIEW;
  private hid = 0;

  protected override childrenCreated(): void {
    this.setResGp('release_artifact');
    this.firstBtn.on('tap', this.act, this);
    this.changeBtn.on('tap', () => App.ViewManager.open(ViewConst.SelectArtifact, this.hid));
    this.enhanceBtn.on('tap', this.strengthen, this);
    this.shareGrp.on('tap', () => this.shareGrp.share(ShareType.ARTIFACT, this.artifact.u));
    this.lockGrp.on('tap', () => {
      // Sends 2 for a locked artifact and 1 for any other. Nothing is redrawn here: the sign
      // changes when the reply arrives in updateByModel().
      this.applyFunc(ArtifactConst.ARTIFACT_LOCK_REQ, this.artifact.u, this.artifact.lock === 1 ? 2 : 1);
    });
    fingerWaitsAt(this.enhanceBtn, 'artifact_detail_enbtn');
  }

  override open(artifact: ArtifactVo, mode: ArtifactMode, hid = 0): void {
    super.open();
    this.artifact = artifact;
    this.mode = mode;
    this.hid = hid;
    this.updateView();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    // Taking off and strengthening close this window, so the lock is the one change it has to
    // follow. A previewed or shared artifact is no record of the player's and is left as it was
    // opened.
    if (notice !== ProtoType.ARTIFACT_LOCK_RES || !this.isOwn) return;
    // Since a reconnect the model has another record of it.
    this.artifact = modelOf(ControllerConst.Artifact)?.getArtifactVo(this.artifact.u) ?? this.artifact;
    this.updateView();
  }

  private get isOwn(): boolean {
    return this.mode === HERO || this.mode === BAG;
  }

  private updateView(): void {
    const { row, quality, sl, bt } = this.artifact;
    this.bgImg.source = ArtifactConfig.getBigRectangleBg(quality);
    this.bigImg.source = row?.bigicon;
    this.starImg.source = ArtifactConfig.getStarImg(row?.star ?? 0);
    this.kindImg.source = ArtifactConfig.getKindImg(this.artifact.getKind());
    this.lvLb.text = `+${sl}`;
    ArtifactConfig.setArtifactName(this.nameLb, row?.name ?? '', bt, quality);
    this.showValues();
    this.showActions();
    // Comes last, because the texts and the groups shown or hidden above decide how much room the
    // middle part needs.
    fitWindow(this.dlg, this.midGrp);
  }

  /** A preview also tells what becomes of it at the highest level. */
  private showValues(): void {
    const { artifact } = this;
    const isFull = this.mode === PREVIEW;
    const top = ArtifactConfig.getArtifactLvMax();
    // Values at the highest level by attribute id. An attribute that is missing there is shown as
    // 0.
    const atTop = ArtifactConfig.getLvAttrs(artifact.i, top);
    this.attrs.show(artifactLines(artifact, isFull ? 4026 : 4001, (id) => formatCount(atTop[id] ?? 0)));
    this.capLb.text = App.tr(isFull ? 4027 : 4002, artifact.ladder.cap, top);
    this.effectLb.text = App.tr(4007, ArtifactConfig.getEffectLv(artifact.sl));
    this.skillLb.textFlow = readable(skillTextAt(artifact, artifact.sl));
    this.topGp.visible = isFull;
    this.topEffectLb.text = App.tr(4007, ArtifactConfig.getEffectLv(top));
    this.topSkillLb.textFlow = readable(skillTextAt(artifact, top));
  }

  private showActions(): void {
    const { isOwn, artifact } = this;
    this.ownGp.visible = isOwn;
    this.wearerLb.text = wornText(artifact.w, 4006);
    this.lockGrp.showLock(artifact.lock === 1, App.tr(artifact.lock === 1 ? 4004 : 4005));
    this.changeBtn.visible = this.mode === HERO;
    this.enhanceBtn.visible = isOwn;
    // The three cases here must stay the same as in act(), or the label would promise something
    // else than the tap does: worn gives 4008 and takes off, own but free gives 4012 and leads to
    // the heroes, the rest gives 4011 and closes.
    const isWorn = isOwn && !artifact.isFree();
    this.firstBtn.colour = isWorn ? 'red' : 'blue';
    this.firstBtn.label = App.tr(isWorn ? 4008 : isOwn ? 4012 : 4011);
  }

  /** Takes it off, leads to the heroes who could wear it, or only closes. */
  private act(): void {
    const { isOwn, artifact } = this;
    if (isOwn && !artifact.isFree()) this.applyFunc(ArtifactConst.ARTIFACT_TAKE_OFF_REQ, artifact.u);
    else if (isOwn) {
      // While the heroes are not open to the player, this return also skips closeView(), so the
      // window stays.
      if (!AvatarUtil.getIsSysOpen(SystemId.heroes)) return;
      this.applyControllerFunc(ControllerConst.Hero, HeroConst.openHeroMainView);
    }
    App.ViewManager.closeView(this);
  }

  private strengthen(): void {
    // Hands over the uid and not the record, since the next window looks the artifact up in the
    // model itself.
    App.ViewManager.open(ViewConst.ArtifactEnhanced, this.artifact.u);
    App.ViewManager.closeView(this);
    // The key must be the one given to fingerWaitsAt() in childrenCreated().
    fingerTapped('artifact_detail_enbtn');
  }
}
