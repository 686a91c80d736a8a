/** The page for builds without a channel: the player registers and logs in by himself. */

import { assign, extend } from '#engine/assign.ts';
import type { ChannelLogin } from '../account/accountData.ts';
import { AccountHistory } from './AccountHistory.ts';
import { element, show } from './elements.ts';
import { endLoading, startPage } from './loader.ts';
import { passwords } from './passwords.ts';
import { randomAccount, randomPassword } from './randomAccount.ts';
import { tr } from './tr.ts';

const field = (id: string) => element(id) as HTMLInputElement;
const history = new AccountHistory(passwords);

const sdk = {
  logincallback: undefined as ((login: ChannelLogin) => void) | undefined,

  login(callback: (login: ChannelLogin) => void): void {
    sdk.logincallback = callback;
    show('bgImg', true);
    endLoading();
    show('server', true);
    openDialog('loginDialog');
  },
};

function openDialog(id: 'loginDialog' | 'registerDialog'): void {
  show('loginDialog', id === 'loginDialog');
  show('registerDialog', id === 'registerDialog');
  focusNext(id);
}

/** The next thing to type, or to type anew; Enter goes on. Not on a phone, whose keyboard would cover half of the page. */
function focusNext(id: string): void {
  if (!matchMedia('(pointer: fine)').matches) return;
  const fields = [...element(id).querySelectorAll('input')];
  const next = fields.find(({ value }) => !value) ?? fields[0];
  next?.focus();
  next?.select();
}

/** The dialogs stay in what a phone's keyboard leaves free. Who has zoomed in moves about by himself. */
function fitKeyboard(this: VisualViewport): void {
  const { offsetTop, height, scale } = this;
  if (scale === 1) assign(element('server').style, { top: `${offsetTop}px`, height: `${height}px` });
}

/** Puts an account into the login dialog. */
function fill(account: string, password = ''): void {
  field('accountInput').value = account;
  assign(field('passwordInput'), { value: password, type: 'password' });
}

/** What was typed, or nothing if a field is empty. */
function typed(accountId: string, passwordId: string): [account: string, password: string] | undefined {
  const [account, password] = [field(accountId).value.trim(), field(passwordId).value];
  if (account && password) return [account, password];
  alert(tr('账号或密码不能为空!'));
  return undefined;
}

function registered(account: string, password: string): void {
  fill(account, password);
  history.add(account, password);
  openDialog('loginDialog');
  show('registeredTip', true);
}

/** Nobody has chosen this password, so the player sees it until he logs in: his browser may not remember it for him. */
function fastRegister(): void {
  registered(randomAccount(), randomPassword());
  field('passwordInput').type = 'text';
}

function register(): void {
  const account = typed('regAccountInput', 'regPasswordInput');
  if (account) registered(...account);
}

function loginAccount(): void {
  const account = typed('accountInput', 'passwordInput');
  if (!account) return;
  field('passwordInput').type = 'password';
  history.renew(...account);
  loginUserAccount(...account);
}

function loginUserAccount(acc: string, pwd: string): void {
  if (!acc || !pwd) {
    alert(tr('账号或密码不能为空!'));
    return;
  }
  show('server', false);
  show('accountSelect', false);
  sdk.logincallback?.({ acc, pwd });
}

function toggleAccounts(): void {
  const list = element('accountSelect');
  const items = history.names.toReversed().map((account) => {
    const item = document.createElement('li');
    item.textContent = account;
    item.onclick = async () => {
      show('accountSelect', false);
      fill(account);
      const password = await passwords.find(account);
      if (password && field('accountInput').value === account) fill(account, password);
    };
    return item;
  });
  list.replaceChildren(...items);
  list.hidden = !list.hidden || items.length === 0;
}

async function fillNewest(): Promise<void> {
  const newest = history.names.at(-1);
  if (!newest) return;
  fill(newest);
  const password = await passwords.find(newest, true);
  // Meanwhile he may have begun to type.
  const isUntouched = field('accountInput').value === newest && !field('passwordInput').value;
  if (password && isUntouched) fill(newest, password);
  if (isUntouched) focusNext('loginDialog');
}

element('registerBtn').onclick = () => {
  show('registeredTip', false);
  // Who has typed his new account into the first dialog that he saw need not do so again.
  const isOld = (id: string) => history.names.includes(field(id).value);
  const isLeftOver = isOld('regAccountInput');
  if (!isOld('accountInput'))
    for (const name of ['accountInput', 'passwordInput']) {
      const target = field(`reg${name[0]?.toUpperCase()}${name.slice(1)}`);
      if (isLeftOver || !target.value) target.value = field(name).value;
    }
  openDialog('registerDialog');
};
element('backBtn').onclick = () => openDialog('loginDialog');
element('fastReg').onclick = fastRegister;
element('xialaBtn').onclick = toggleAccounts;
field('accountInput').onfocus = () => show('accountSelect', false);
for (const [id, submit] of [
  ['loginDialog', loginAccount],
  ['registerDialog', register],
] as const) {
  element(id).onsubmit = (event) => {
    event.preventDefault();
    submit();
  };
}

// By now the account is made. Until then each refused login leads back to the line about it.
addEventListener('entered', () => show('registeredTip', false));
for (const change of ['resize', 'scroll'] as const) globalThis.visualViewport?.addEventListener(change, fitKeyboard);

globalThis.InnerSdk = sdk;
extend(globalThis, { randomAccount, fastRegister, register, loginAccount, loginUserAccount });
void fillNewest();
startPage(tr('连接失败!请检查网络后重试...'));
