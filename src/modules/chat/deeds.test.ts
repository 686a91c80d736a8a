import type { Lord } from '#server/core/Lord.ts';
import { social } from '#server/modules/chat/social.ts';
import { at, shown } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import { everybody } from './social/SocialConst.ts';

/** With fewer he sends fewer, or is led to more. */
const level =
  (lv: number) =>
  ({ record }: Lord) =>
    Object.assign(record, { lv });
const asMany = { isUnchecked: true };

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['SocialMain.enemies', 'enemyList/0/lockBtn', {}, 'SOCIAL_ENEMY_LOCK_REQ', { tid: 900011, lock: 1 }],
  ['SocialMain', 'lordList/0/actionBtn', {}, 'SOCIAL_GIFT_REQ', { tid: 900021 }],
  [
    at(social, { friends: new Set([900021]) }, shown('SocialMain')),
    'sendAllBtn',
    {},
    'SOCIAL_GIFT_REQ',
    { tid: everybody },
    { when: 'to the last one' },
  ],
  [
    at(social, { friends: new Set([900021]), sent: new Set([900021]) }, shown('SocialMain')),
    'sendAllBtn',
    {},
    'SOCIAL_GIFT_REQ',
    null,
    { when: 'once he has had one' },
  ],
  ['SocialMain.gifts', 'takeAllBtn', {}, 'SOCIAL_GIFT_OBTAIN_REQ', { tid: -1 }],
  ['AddFriendView', 'list/0/addBtn', {}, 'SOCIAL_FRIEND_REQ', { tid: 900001 }],
  ['SetTimeView', 'okBtn', {}, 'SETTING_UPDATETIME_REQ', { start: 22, end: 8 }],
  ['SendRedPacketToWorld', 'sendBtn', { 30010: 1 }, 'ENVELOPE_SEND_REQ', { c: 1, item: '30010:1' }, asMany],
  ['UnpackRedPacket', 'openBtn', {}, 'ENVELOPE_GRAB_REQ', { eid: 1 }],
  ['AddFriendView', 'refreshBtn', {}, 'SOCIAL_FRIEND_REC_REQ', {}],
  [at(social, {}, shown('SocialMain.gifts')), 'lordList/1/actionBtn', {}, 'SOCIAL_GIFT_OBTAIN_REQ', { tid: 900023 }],
  ['ChatMain.kinds', 'redPacketGp', {}, 'ENVELOPE_CHECK_REQ', { eid: 1 }],
  ['ChatMain', 'sendBtn', {}, 'CHAT_MSG_REQ', null, { state: level(7), says: 'Write something' }],
  ['ChatMain.private', 'sendBtn', {}, 'CHAT_MSG_REQ', null, { state: level(8), says: 'Write something' }],
  ['ShareView', 'worldBtn', {}, 'CHAT_TEXT_SHARE_REQ', { cid: 1, tid: 42, fill: [1, 2] }],
]);
