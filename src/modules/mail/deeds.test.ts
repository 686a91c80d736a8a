import { expect } from 'vitest';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['Mail.inbox', 'list/0', {}, 'MAIL_READ_REQ', { mid: expect.any(Number) }],
  ['Mail.inbox', 'claimAllBtn', {}, 'MAIL_ATTACHE_OBTAIN_REQ', { mid: null }],
  ['MailReportAttkDetail', 'collectBtn', {}, 'MAIL_REPORT_SAVE_REQ', { c: 1, mid: 5001 }],
  ['MailReportAttkDetail', 'shareBtn btnWorld', {}, 'MAIL_REPORT_SHARE_REQ', { c: 1, mid: 5001, channel: 1 }],
  ['MailReportAttkDetail', 'replayBtn', {}, 'MAIL_REPORT_RECALL_REQ', { rptId: 9 }],
]);
