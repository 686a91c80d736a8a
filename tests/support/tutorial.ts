import { vi } from 'vitest';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { type Finger, GuideConst } from '#framework/ids/GuideConst.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { GuideVo } from '#modules/mission/guide/GuideVo.ts';
import type { Client } from './client.ts';
import { whatIsShown } from './whatIsShown.ts';

/** Far from the ids of the tables. */
const firstStep = 900_001;

/** Whatever lies at the middle of the part gets the touch. */
function touch(part: Part): void {
  const { x, y } = toStage(part, part.width / 2, part.height / 2);
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
}

/** Touches the stage at the tip of the tutorial's finger. False if none shows. */
export async function tapFinger(client: Client): Promise<boolean> {
  const finger = App.NewGuideManager?.guideFinger;
  if (!finger?.onStage || !finger.visible) return false;
  touch(finger);
  await client.wait(0);
  return true;
}

/** Plays a run of forced steps with these fingers. Fails where a finger does not show, or its tap leads no further. */
export async function followFingers(client: Client, ...fingers: readonly Finger[]): Promise<void> {
  const steps = fingers.map((finger, at) =>
    new GuideVo().initData({
      step: firstStep + at,
      nextstep: firstStep + at + 1,
      fingerid: GuideConst[finger],
      force: 1,
    }),
  );
  const ofTables = GuideConfig.getGuideData;
  const spy = vi.spyOn(GuideConfig, 'getGuideData');
  spy.mockImplementation((id) => steps.find(({ step }) => step === id) ?? ofTables(id));
  GuideConst.isOpen = true;
  App.NewGuideManager?.showNewGuide(firstStep);
  for (const [at, finger] of fingers.entries()) {
    await client.wait(600);
    if (!(await tapFinger(client))) throw new Error(`No finger shows at "${finger}"`);
    // Buildings flash before they answer.
    await client.wait(400);
    if (App.NewGuideManager?.getCurrStepId() === firstStep + at) throw new Error(`A tap on "${finger}" leads nowhere`);
  }
  spy.mockRestore();
}

/** One move of a player who taps only what he is shown, and a moment to see what comes of it. Gives what he has tapped. */
export async function tapWhatIsShown(client: Client, moment = 1000): Promise<string | undefined> {
  const { part, name } = whatIsShown() ?? {};
  if (part) touch(part);
  await client.wait(moment);
  return name;
}
