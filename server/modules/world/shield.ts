import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { buff } from '../avatar/buff.ts';
import { post } from '../mail/mailbox.ts';
import { isInReach } from './foes.ts';

/** Seconds before the end of a peace shield at which its lord is warned. */
const notice = 3600;
/** The row of `mail_system` that warns him. */
const letter = 51;

const noticeAt = (lord: Lord): number => (lord.of(buff).ends.get(Buffs.shield8Hours) ?? 0) - notice;

/** Who plays then hears in time that his peace shield ends, if anybody could attack him. */
export const shield: GameModule<{ told: number }> = {
  state: () => ({ told: 0 }),
  ends: (lord) => [noticeAt(lord)],
  settle(lord) {
    const state = lord.of(shield);
    if (noticeAt(lord) !== lord.now || state.told === lord.now) return;
    state.told = lord.now;
    if (lord.send && isInReach(lord)) post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: letter }] });
  },
};
