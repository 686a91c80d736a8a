/*
 * Shows what a kind of piece can roll, read from the weight lists of its table row. Each list
 * becomes pairs whose k names an attachment or a suit. What is certain is shown as attribute
 * lines, and what is not is replaced by a text.
 */
import { type Pair, toNumbers, toPairList } from '#common/cells/pairs.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { type NameColour, nameColour } from '#common/items/icons/nameColour.ts';
import { formatPercent } from '#common/text/numbers.ts';
import { readable } from '#common/text/templates.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AttrConfig } from '../../attributes/AttrConfig.ts';
import type { AttrLine } from '../../attributes/AttrLines.ts';
import { EquipConfig } from '../EquipConfig.ts';
import type { EquipVo } from '../EquipVo.ts';
import { EquipUnDetailSkin } from './EquipUnDetailSkin.ts';

/**
 * The most suits and extra attributes that are shown; further ones are cut off.
 */
const [mostSuits, mostExtras] = [8, 4];

/** The attribute of an attachment with the values that it can roll; nothing where a row is missing. */
function rangeLine({ k }: Pair): AttrLine[] {
  // An empty list instead of undefined lets flatMap drop the line without a gap.
  const row = EquipConfig.getEquipAttach(k);
  const attribute = row && AttrConfig.getAttrDBData(row.attribute);
  if (!attribute) return [];
  // Flat values stay plain numbers, all others become percentages. The Set below joins equal ends:
  // 5 and 9 show as 5–9, but 5 and 5 as just 5.
  const ends = toNumbers(row.basevalue).map((end) => (row.type === AttrType.VAL ? `${end}` : formatPercent(end)));
  return [[attribute.id, App.tr(10023, `${attribute.name}:`, [...new Set(ends)].join('–'))]];
}

/** A kind of piece that nobody owns yet, with what it can roll. */
export class EquipUnDetailView extends viewOf(EquipUnDetailSkin) {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(piece: EquipVo, colour?: NameColour): void {
    super.open();
    this.equipView.update(piece, true, false, colour);
    this.equipView.hideLv(true);
    this.nameLb.textFlow = [{ text: piece.name, colour: nameColour(undefined, piece.quality, true) }];

    // Pairs with weight 0 do not count. The base attribute is certain only if exactly one is left;
    // with none or several, plainLb takes its place.
    const bases = toPairList(piece.weight, true).filter(({ v }) => v !== 0);
    this.baseAttr.show(bases.length === 1 ? bases.flatMap(rangeLine) : []);
    this.plainLb.visible = bases.length !== 1;

    // Extra attributes are known only if the piece gets all of those that it can roll.
    const extras = toPairList(piece.attrWeight, true);
    // If the first number is 2 and two extras are listed, both are certain. With three listed they
    // are not, and the description is shown. The full list is compared, before it is cut to four.
    const areKnown = toNumbers(piece.numberWeight)[0] === extras.length;
    this.extraAttrs.show(areKnown ? extras.slice(0, mostExtras).flatMap(rangeLine) : []);
    // Also visible when there are no extras at all, as the panel would otherwise be empty.
    assign(this.descLb, { textFlow: readable(piece.desc), visible: !areKnown || extras.length === 0 });

    const suits = toPairList(piece.bSuitId, true).slice(0, mostSuits);
    // Ids without a row in the suit table are dropped.
    this.suits.data = suits.flatMap(({ k }) => EquipConfig.getSuitById(k) ?? []);
    this.suitGp.visible = suits.length > 0;
    // Comes last, when the contents that decide the height are set.
    fitWindow(this.dlg, this.midGrp);
  }
}
