/*
 * Lets the player choose materials for one artifact and sends them off. The base class
 * StrengthenView runs the window, and this class fills in its steps: what the piece is, which
 * materials there are, what the choice would bring, and the request. Two gains are kept apart:
 * experience raises the level up to the cap of the ladder, and addTupo raises the grade up to its
 * own maximum. showFacts() works out both and then marks which materials may still be chosen,
 * which checkChoice() reads.
 */
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { _ccStr } from '#common/look/colours.ts';
import { formatCount } from '#common/text/numbers.ts';
import { readable, toHtmlStr } from '#common/text/templates.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { LevelPreview } from '../../strengthen/levelRules.ts';
import { itemCounts, mostMaterials, uidsOf, unitsOf } from '../../strengthen/materials.ts';
import { type Fed, StrengthenView } from '../../strengthen/StrengthenView.ts';
import { wornText } from '../../widgets/wornText.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import { ArtifactConst } from '../ArtifactConst.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';
import { relicGrid } from '../icons/ArtifactIconBigBase.ts';
import { ArtifactEnhancedItem, type ArtifactMaterial } from './ArtifactEnhancedItem.ts';
import { artifactLines, skillTextAt } from './artifactLines.ts';

/** Why a material can't be chosen, and the toast that says so. */
const Grey = { not: 0, gradeCap: 1, topLevel: 2, topGrade: 3 } as const;
/**
 * Grey.not has no entry, and checkChoice() takes the missing toast as leave to choose.
 */
const refusals: Readonly<Record<number, number>> = {
  [Grey.gradeCap]: 4020,
  [Grey.topLevel]: 4021,
  [Grey.topGrade]: 4025,
};

/** Feeds an artifact: experience raises its level, copies and breakthrough items its grade. */
export class ArtifactEnhancedView extends StrengthenView<ArtifactMaterial> {
  protected readonly cells = { ...relicGrid, render: ArtifactEnhancedItem };
  protected readonly reply = ProtoType.ARTIFACT_INTENSIFY_RES;
  protected readonly capText = 4016;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setResGp('release_artenhance');
    this.dlg.title = App.tr(4024);
    this.dlg.help = ViewMapingIndex.artifaceDec;
    this.noteLb.visible = true;
    fingerWaitsAt(this.botBtn, 'artifact_enhance_enbtn');
  }

  override open(uid: string): void {
    super.open();
    this.showPiece(uid);
  }

  /**
   * Looked up anew each time, so that a record replaced in the model is never held on to here.
   */
  private get artifact(): ArtifactVo | undefined {
    return modelOf(ControllerConst.Artifact)?.getArtifactVo(this.uid);
  }

  protected findPiece(): Fed | undefined {
    const { artifact } = this;
    if (!artifact?.row) return undefined;
    const { i, row, quality, rank, sl, exp, bt, ladder } = artifact;
    return {
      id: i,
      name: ArtifactConfig.getArtifactName(row.name, bt),
      quality,
      rank,
      level: sl,
      exp,
      wornText: wornText(artifact.w, 4006),
      ladder,
      isTop: artifact.isFullLv(),
      ...(ladder.cap < ArtifactConfig.getArtifactLvMax() && { capTexts: [4020] }),
      // The base class passes only the added experience. Level, experience and grade to start from
      // are those of the moment findPiece() ran.
      preview: (added) => ArtifactConfig.getPrevLvExp(added, sl, exp, bt, Number(row.levelparm)),
      costOf: ArtifactConfig.getArtifactLvUpCost,
    };
  }

  protected listMaterials(): ArtifactMaterial[] {
    const [copies, others] = modelOf(ControllerConst.Artifact)?.getEnhanceArtifactList(this.uid) ?? [[], []];
    const items = modelOf(ControllerConst.Pack)?.getBagArtifactItems(PackArtifactSort.QUALITY_DOWN) ?? [];
    const fed = (vo: ArtifactVo, addTupo: number) => ({
      id: vo.i,
      uid: vo.u,
      rank: vo.rank,
      vo,
      addExp: vo.getSupExp(),
      addTupo,
    });
    const units = items.flatMap((item) => {
      // Only units of breakthrough items get an addTupo of 1. The others have none, which counts
      // as 0 wherever it is read.
      const raisesGrade = ItemConfig.getItemEffecttype(item.id) === PackEff.ARTIFACTUP;
      return raisesGrade ? unitsOf([item]).map((unit) => ({ ...unit, addTupo: 1 })) : unitsOf([item]);
    });
    // A copy raises the grade by its own grade, so one of grade 3 adds 3, while any other relic
    // adds 0. fillOrder() walks this order backwards, so a change here also changes what is filled
    // in first.
    return [...copies.map((vo) => fed(vo, vo.bt)), ...units, ...others.map((vo) => fed(vo, 0))];
  }

  // ---- rules ----

  /** The smallest items first. What raises the grade is too dear to be taken unasked. */
  protected override fillOrder(): ArtifactMaterial[] {
    // Relics that are no copies come before the experience items, each group from its end.
    // filter() makes a new array, so reverse() leaves listData in its order.
    return this.listData.filter(({ addTupo }) => !addTupo).reverse();
  }

  protected override inSlots(): ArtifactMaterial[] {
    return this.chosen;
  }

  protected override isFilled(): boolean {
    // Filling also ends at the level cap, where more experience would bring no further level.
    return super.isFilled() || this.isAtCap();
  }

  protected override fillStopped(): void {
    // 4021 is for a cap that is already the highest level of all; otherwise the cap belongs to the
    // present grade, and capText is shown.
    say(this.fed?.ladder.cap === ArtifactConfig.getArtifactLvMax() ? 4021 : this.capText);
  }

  protected override checkChoice({ grayType = Grey.not }: ArtifactMaterial): boolean {
    // A full choice is refused without a toast; only the reasons in refusals have one.
    if (this.chosen.length >= mostMaterials) return false;
    const refusal = refusals[grayType];
    if (refusal) say(refusal);
    return !refusal;
  }

  /** A breakthrough item brings no experience. */
  protected override canSend(): boolean {
    return this.chosen.length > 0;
  }

  // ---- what stands there ----

  protected showFacts({ lv }: LevelPreview): void {
    const { artifact } = this;
    if (!artifact) return;
    const { i, sl, bt, ladder } = artifact;
    // Two breakthrough items and a copy of grade 3 make 1 + 1 + 3 = 5.
    const raises = this.chosen.reduce((total, { addTupo = 0 }) => total + addTupo, 0);
    const next = ArtifactConfig.getLvAttrs(i, lv);
    this.lvLb.textFlow = readable(toHtmlStr(sl, _ccStr.gray) + toHtmlStr(`/${ladder.cap}`, '0xfff0c8'));
    this.kindImg.source = ArtifactConfig.getKindImg(artifact.getKind());
    this.btImg.visible = raises > 0;
    this.addLb.visible = lv > sl;
    // The gain of each attribute, shown only if the level rises: 120 now and 150 then give +30. An
    // attribute missing at the new level counts as unchanged.
    this.attrs.show(
      artifactLines(artifact, 4017, (id, now) => (lv > sl ? `+${formatCount((next[id] ?? now) - now)}` : '')),
    );
    this.noteLb.textFlow = readable(App.tr(4018, ArtifactConfig.getEffectLv(lv)) + skillTextAt(artifact, lv));

    // The highest level is tested first, because there the cap of the ladder may be reached as
    // well and would give the wrong reason. The cap is that of the present grade, without the
    // raises chosen.
    const atCap = lv >= ArtifactConfig.getArtifactLvMax() ? Grey.topLevel : lv >= ladder.cap ? Grey.gradeCap : Grey.not;
    // Room is left while the grade with all chosen raises is below the maximum: if that were 6,
    // grade 4 could take one raise and still have room, but not after two.
    this.markMaterials(bt + raises < ArtifactConfig.getArtifactQualityMax(), atCap);
  }

  private markMaterials(canRise: boolean, atCap: number): void {
    for (const material of this.listData) {
      const { selected, itemVo, addTupo = 0 } = material;
      // A chosen material keeps its marker, also where the choice has reached the top grade.
      material.isShowBt = addTupo > 0 && (selected ? material.isShowBt !== false : canRise);
      // Chosen materials are never greyed, and those that raise the grade stay open even at the
      // level cap. Once the grade has no room, breakthrough items get topGrade, while copies,
      // which have no itemVo but do bring experience, follow the level cap like the rest.
      if (selected || (addTupo > 0 && canRise)) material.grayType = Grey.not;
      else material.grayType = addTupo > 0 && itemVo ? Grey.topGrade : atCap;
    }
  }

  protected override strengthen(): void {
    super.strengthen();
    fingerTapped('artifact_enhance_enbtn');
  }

  protected send(): void {
    const { uid, chosen } = this;
    // Items travel as counts and relics as uids, so the choice is split into two strings.
    this.applyFunc(ArtifactConst.ARTIFACT_INTENSIFY_REQ, uid, itemCounts(chosen).join(';'), uidsOf(chosen).join(','));
  }
}
