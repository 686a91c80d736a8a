import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import type { IconLabel } from '#engine/controls/IconLabel.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import type { Label } from '#engine/display/Label.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import type { Merged } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { labourOf } from './labourOf.ts';
import type { CaptureVo } from './messages.ts';
import { CaptiveStatus } from './PrisonConst.ts';
import { prisonerCard } from './PrisonerCardView.ts';
import { ransomOf } from './ransom.ts';

/** What the windows about a captive and about a captured hero have in common. */

const caption = preset(label, { left: 250, width: 308, height: 28, look: 's muted' });
const fact = preset(label, { left: 250, width: 308, height: 36, look: 'h' });

/** Above the deeds, which begin at 314. `lord` is what the other lord is to him. */
export const prisonerHead = (lord: string) =>
  [
    group({ at: [38, 62, 188, 240], clip: true, clipCorner: 8 }, prisonerCard('card', { at: [0, 0] })),
    caption({ top: 70, text: lord }),
    fact('lordLb', { top: 96 }),
    caption({ top: 146, text: tr(11113) }),
    fact('allianceLb', { top: 172 }),
    label('stateLb', { at: [250, 224, 308, 60], look: 'lines' }),
  ] as const;

/** In the place of a deed's line. */
export const ransomLine = preset(iconLabel, { at: [90, 44, 270, 32], iconSize: 28, look: 's muted' });

export function showRansom(label: IconLabel, capture: CaptureVo): void {
  const ransom = ransomOf(capture);
  const text = ransom ? formatStock(ransom.v) : App.tr(11117);
  assign(label, { icon: ransom ? ItemConfig.getItemIcon(ransom.k) : '', text });
}

/** Fills `prisonerHead`. `labour`: the words for what his work brings. */
export function showPrisoner(
  window: Merged<ReturnType<typeof prisonerHead>>,
  captive: CaptureVo,
  labour: 11118 | 20174,
): void {
  const { ava, lg, st } = captive;
  window.card.updateCapture(captive);
  window.lordLb.text = ava.v;
  window.allianceLb.text = lg?.v ?? App.tr(11117);
  window.stateLb.text = st === CaptiveStatus.CORVEE ? App.tr(labour, labourOf(captive)) : App.tr(11114, App.tr(11115));
}

export const showShare = (label: Label, words: number, count: number, most: number): void => {
  label.textFlow = StringUtils.formatTextFlow(App.tr(words, count > 0 ? '0x2a8a4c' : '0xc4301f', count, most));
};
