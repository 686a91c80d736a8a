/*
 * Plays a battle's formation screen as a player would, through touches and taps rather than by
 * calling the screen's own code. A test first calls open, which starts from the gallery's sample
 * for that battle. The other helpers then work on the screen that is shown, so they need it to be
 * open. The client comes in as a function and is asked for at each use, so it may be created after
 * these helpers.
 */
import { vi } from 'vitest';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { EmbattleConst, type EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { EmbattleRecord } from '#modules/fight/embattle/EmbattleRecord.ts';
import { EmbattleHeroPos } from '#modules/fight/embattle/field/EmbattleHeroPos.ts';
import { openings } from '#tools/gallery/openings.ts';
import type { Client } from './client.ts';
import { partsOf } from './screen.ts';

/** The sample that the gallery opens this battle's formation with. */
function sampleRecord(type: keyof typeof EmbattleType): EmbattleRecord {
  // A battle without a function under either name gives undefined here; open then spreads nothing
  // and sends only what the caller adds.
  const entry = openings[`Embattle.${type}`] ?? openings[`EmbattleSingle.${type}`];
  const [record] = typeof entry === 'function' ? entry() : [];
  return record as EmbattleRecord;
}

/** What a player does on the formation's screens. */
export function formations(client: () => Client) {
  const open = (type: keyof typeof EmbattleType, more: Partial<EmbattleRecord> = {}) =>
    App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
      ...sampleRecord(type),
      ...more,
    });

  /** The middle of an own position on the stage. */
  function pointOf(position: number): Point {
    const panels = partsOf(client().find('posGroup')).filter((part) => part instanceof EmbattleHeroPos);
    // Positions count from 1 while the panels count from 0, so position 3 is the panel at index 2.
    const panel = panels[position - 1];
    return toStage(panel, panel.width / 2, panel.height / 2);
  }

  function drag(from: number, to: number): void {
    const [start, end] = [pointOf(from), pointOf(to)];
    stage.touches.begin(start.x, start.y);
    // Without a move the touch begins and ends on one spot, which is how tapPosition makes a tap
    // out of drag(3, 3).
    if (from !== to) stage.touches.move(end.x, end.y);
    stage.touches.end(end.x, end.y);
  }
  const tapPosition = (position: number) => drag(position, position);

  /** What the screen has asked of other modules than its own, and whether it is still open. */
  async function send(): Promise<{ asked: unknown[][]; saves: boolean; stays: boolean }> {
    const calls = vi.spyOn(App.ControllerManager, 'applyFunc').mockReturnValue(undefined);
    await client().tap('sendBtn');
    const all = calls.mock.calls;
    calls.mockRestore();
    // Calls to the Hero controller count as saving the formation and are kept out of the asked
    // list; calls to other controllers land there with all their arguments.
    return {
      asked: all.filter(([module]) => module !== ControllerConst.Hero),
      saves: all.some(([module]) => module === ControllerConst.Hero),
      stays: [ViewConst.Embattle, ViewConst.EmbattleSingle].some((view) => App.ViewManager.isOpen(view)),
    };
  }

  return { open, drag, tapPosition, send };
}
