import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Chat, Rank, RedPacket, Set: Settings, Social } = ControllerConst;

testScreens(Chat, Rank, RedPacket, Settings, Social);
