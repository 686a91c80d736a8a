import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatLevel } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { wornText } from '../../widgets/wornText.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import { ArtifactVo } from '../ArtifactVo.ts';
import { ArtifactIconBase } from './ArtifactIconBase.ts';

/** Width of the bar by the number of breakthroughs: it uncovers one mark for each. */
const barWidths = [0, 25, 54, 84, 114, 142];
const marks = (source: string) => [0, 29, 59, 89, 117].map((x) => image({ source, at: [x, 0, 25, 25] }));

const ArtifactIconBigBaseSkin = skin(
  { width: 276, height: 128 },
  image('frameImg', whole),
  // Light letters can't be read on bright gold. A frame has the notches of the one round it.
  image('shadeImg', { source: ArtifactConfig.getRectangleBg(1), at: [8, 8, 260, 112], alpha: 0.4 }),
  leaf(ArtifactIconBase)('artifactIcon', { at: [12, 16, 96, 96] }),
  label('nameLb', { left: 112, width: 152, mostLines: 2 }),
  group(
    'ownGp',
    whole,
    image('kindImg', { at: [8, 8, 30, 30] }),
    label('effectLb', { at: [112, 51, 152, 20], look: 'lit x gilt' }),
    group({ at: [112, 71, 142, 25], alpha: 0.35 }, ...marks('ui/star-empty')),
    group('gradeBar', { at: [112, 71, 0, 25], clip: true }, ...marks('v1_img_xxl_png')),
    label('wearerLb', { at: [112, 96, 152, 20], look: 'lit x', leastScale: 0.75 }),
  ),
  image('newImg', { source: 'v1_img_xin_png', top: 5, right: 5, visible: false }),
);

/** Two cards side by side in the width of a page. */
export const relicGrid = {
  tileLayout: true,
  itemWidth: 276,
  itemHeight: 128,
  horizontalGap: 12,
  verticalGap: 10,
} as const;

/**
 * The large card of an artifact, or of an item by which artifacts grow. Whoever holds it hears the taps.
 * The card has the colour of the quality, so that the name needs none.
 */
export class ArtifactIconBigBase extends withSkin(Component, ArtifactIconBigBaseSkin) {
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.shadeImg.tint = 0x1c1208;
  }

  updateView(value: ArtifactVo | Drop, hidesGlow = false): void {
    this.make();
    this.artifactIcon.update(value, hidesGlow);
    const isItem = !(value instanceof ArtifactVo);
    this.ownGp.visible = !isItem;
    assign(
      this.nameLb,
      isItem ? { top: 40, height: 48, look: 'lit s lines' } : { top: 9, height: 42, look: 'lit x middle' },
    );
    if (value instanceof ArtifactVo) this.showArtifact(value);
    else this.showItem(value.id);
  }

  private showArtifact(artifact: ArtifactVo): void {
    const { row, quality, sl, bt, w } = artifact;
    const { getEffectLv, getArtifactLvMaxByQua } = ArtifactConfig;
    this.frameImg.source = ArtifactConfig.getRectangleBg(quality);
    this.kindImg.source = ArtifactConfig.getKindImg(artifact.getKind());
    this.effectLb.text = `${formatLevel(getEffectLv(sl))}/${getEffectLv(getArtifactLvMaxByQua(bt))}`;
    this.nameLb.text = ArtifactConfig.getArtifactName(row?.name ?? '', bt);
    this.wearerLb.text = wornText(w, 4006);
    this.gradeBar.width = barWidths[Math.min(bt, barWidths.length) - 1] ?? 0;
    this.gradeBar.visible = bt > 1;
  }

  private showItem(id: number): void {
    const quality = ItemConfig.getItemQuality(id) ?? 0;
    this.frameImg.source = ArtifactConfig.getRectangleBg(quality);
    this.nameLb.text = ItemConfig.getItemName(id);
  }

  showRTIcon(isNew: boolean): void {
    this.newImg.visible = isNew;
  }

  removeRTIcon(): void {
    this.showRTIcon(false);
  }
}
