/** What the tutorial's adviser and the story's speakers have in common. */

import type { DialogueSkin } from '#common/dialogs/DialogueSkin.ts';
import { clock } from '#engine/clock.ts';
import type { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { letPlaceRest, letRest } from '#engine/input/rest.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { GuideConfig } from '../GuideConfig.ts';
import type { SpeakerRow } from '../rows.ts';

export function showSpeaker(parts: PartsOf<typeof DialogueSkin>, speaker: SpeakerRow | undefined): void {
  parts.npcImg.source = speaker?.icon ?? '';
  parts.nameLabel.text = speaker?.name ?? '';
  parts.nameImg.visible = Boolean(speaker?.name);
}

/** Says that a tap goes on. */
export function bob(arrow: Part): void {
  Tween.remove(arrow);
  arrow.bottom = 21;
  Tween.get(arrow, { loop: true }).to({ bottom: 31 }, 500).to({ bottom: 21 }, 500);
}

/** Milliseconds in which everybody can read a letter. */
const letterTime = 150;

/** Milliseconds for which taps count for nothing then: who was still reading meant the words. */
const closing = 2500;

/**
 * Goes on by itself when a line that came at that moment has stood for long enough, the longer the more it says. For a
 * while the next line rests then, and what stands under the words: after the last one all other buttons work at once.
 */
export function goOnWhenRead(since: number, words: Label, talk: Part, goOn: () => void): void {
  if (!(clock.now() - since > Math.max(GuideConfig.talkTime, words.text.length * letterTime))) return;
  letRest(talk, closing);
  letPlaceRest(words.parent ?? words, closing);
  goOn();
}
