import type { Merged } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { signButton } from '../../widgets/SignButton.ts';
import type { GodsuitModel } from '../GodsuitModel.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { godsuitAttrs } from '../icons/GodsuitAttrItem.ts';
import { godsuitInfo } from '../icons/GodsuitInfoItem.ts';

/** A piece of the regalia with the button that shares it, and all that it gives. */
export const pieceParts = [
  group(
    { width: 524, height: 144 },
    godsuitInfo('info', { left: 0, top: 0 }),
    signButton('shareGrp', { at: [448, 4], icon: 'icon/share', caption: tr(10510) }),
  ),
  godsuitAttrs('basis', {}),
  godsuitAttrs('stars', {}),
  godsuitAttrs('refined', {}),
] as const;

/** Fills `pieceParts`. `showsRefined`: also what refining has given to the piece's position. */
export function showPiece(
  window: Merged<typeof pieceParts>,
  piece: GodsuitVo,
  model: GodsuitModel,
  showsRefined: boolean,
): void {
  const { position } = piece.conf;
  window.info.show(piece, showsRefined ? model.getWashScore(position) : 0);
  window.basis.showAttrs(10111, model.getBasisAttr(piece));
  window.stars.showAttrs(21034, model.getStarAttr(piece));
  const refined = showsRefined ? (model.sts?.[position]?.polishs ?? []) : [];
  window.refined.visible = refined.length > 0;
  window.refined.showRefined(refined);
}
