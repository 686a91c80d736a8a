import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { DATA_RELOADED } from '#framework/view/Views.ts';

const changes = [ProtoType.ITEM_UPDATE_PUSH, ProtoType.AVATAR_UPDATE_PUSH, DATA_RELOADED] as const;

/**
 * For parts that show in red what the player lacks: he may come back with it while they are open. Whenever he has gained or
 * spent something, and at the end of a reconnect, `redraw` is called, as long as the part is on the stage.
 */
export function hearGains(part: Part, redraw: () => void): void {
  const hear = () => {
    if (App.readyNotify) redraw();
  };
  part.on('added', () => {
    for (const change of changes) App.MessageCenter.addListener(change, hear, part);
  });
  part.on('removed', () => {
    for (const change of changes) App.MessageCenter.removeListener(change, hear, part);
  });
}
