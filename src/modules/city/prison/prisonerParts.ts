import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import type { IconLabel } from '#engine/controls/IconLabel.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import type { Label } from '#engine/display/Label.ts';
import { frame, preset } from '#engine/layout/furniture/place.ts';
import type { Merged } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { labourOf } from './labourOf.ts';
import type { CaptureVo } from './messages.ts';
import { CaptiveStatus } from './PrisonConst.ts';
import { prisonerCard } from './PrisonerCardView.ts';

/** What the windows about a captive and about a captured hero have in common. */

const about = (at: number) => ({ at: [230, 64 + at * 34, 328, 30], look: at === 0 ? 'b' : '' }) as const;

export const prisonerHead = [
  prisonerCard('card', { at: [34, 62] }),
  label('line1Lb', about(0)),
  label('line2Lb', about(1)),
  label('line3Lb', about(2)),
  group(
    { at: [226, 176, 332, 118] },
    frame('ui/field'),
    label('line4Lb', { at: [16, 10, 140, 34], look: 'b' }),
    iconLabel('ransomLb', { at: [16, 10, 300, 34], iconSize: 30, look: 'b', align: 'end' }),
  ),
] as const;

/** Place of one of three buttons at the foot. */
export const thirdButton = (place: 0 | 1 | 2) => ({ at: [34 + place * 179, 352, 166, 60] }) as const;
export const ransomButton = preset(button, { colour: 'blue', at: [376, 232, 170, 52] });

export const [enough, lacking] = ['0x2a8a4c', '0xc4301f'] as const;

function showRansom(label: IconLabel, { cr, rs }: CaptureVo): void {
  const ransom = cr === 1 ? rs : undefined;
  const text = ransom ? formatStock(ransom.v) : App.tr(11117);
  assign(label, { icon: ransom ? ItemConfig.getItemIcon(ransom.k) : '', text });
}

/** Ids of the words that differ. */
interface PrisonerWords {
  readonly lord: number;
  readonly labour: number;
}

/** Fills `prisonerHead`. */
export function showPrisoner(window: Merged<typeof prisonerHead>, captive: CaptureVo, words: PrisonerWords): void {
  const { ava, lg, st } = captive;
  window.card.updateCapture(captive);
  window.line1Lb.text = App.tr(words.lord, ava.v);
  window.line2Lb.text = App.tr(11113, lg?.v ?? App.tr(11117));
  window.line3Lb.text =
    st === CaptiveStatus.CORVEE ? App.tr(words.labour, labourOf(captive)) : App.tr(11114, App.tr(11119));
  window.line4Lb.text = App.tr(11115);
  showRansom(window.ransomLb, captive);
}

export const showShare = (label: Label, words: number, count: number, most: number, isGood: boolean): void => {
  label.textFlow = StringUtils.formatTextFlow(App.tr(words, isGood ? enough : lacking, count, most));
};
