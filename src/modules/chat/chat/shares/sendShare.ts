import { ColorUtils } from '#common/look/ColorUtils.ts';
import { addSender } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ChatConst, type Fill } from '../ChatConst.ts';

/** Shares that are a text of the chat. All other things are sent by the module that owns them. */

/** The row of `chat_share` for equipment from a report. */
const reportedGear = 72;

const post = (channel: number, template: number, values: Fill, thing?: string): void =>
  App.ControllerManager.applyFunc(
    ControllerConst.Chat,
    ChatConst.CHAT_TEXT_SHARE_REQ,
    channel,
    template,
    values,
    thing,
  );

addSender(ShareType.RANK, ({ shareId = 0, fill = [] }, channel) => post(channel, shareId, fill));
addSender(ShareType.TEXT, ({ shareId = 0, fill = [], svo }, channel) => post(channel, shareId, fill, svo));
addSender(ShareType.REPORTEQUIP, ({ equipRp: gear }, channel) => {
  if (!gear) return;
  const values = [ColorUtils.getColorValueByQuality(gear.quality), gear.name];
  post(channel, reportedGear, values, JSON.stringify({ evo: gear.evo }));
});
