import { randomUUID } from 'node:crypto';
import { requireQuery } from '../http/checks';
import { HttpError } from '../http/HttpError';
import { html, redirect } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { clientIdForm } from '../routes/session';
import { link, page, withQuery } from './page';
import { confirmPurchase, purchasePage } from './purchasePage';

const base = '/sso/rest/v1/oauth';
const rememberedCookie = 'demo-account';

const rememberedId = ({ headers }: DemoRequest) =>
  new RegExp(`(?:^|; )${rememberedCookie}=([^;]+)`).exec(headers.cookie ?? '')?.[1];

/**
 * The page on which the user chooses an account. The account that was last chosen in this browser comes first, as a
 * real sign-on service would remember it.
 */
function chooseAccount(request: DemoRequest) {
  requireQuery(request, {
    client_id: clientIdForm,
    state: /^[A-Za-z0-9]{8,}$/,
    response_type: ['code'],
    scope: ['profile'],
    response_strategy: ['message'],
  });
  const { client_id = '', state = '' } = request.query;
  const { accounts } = request.operator;
  const address = (account: string) => withQuery(`${base}/sign-in`, { account, client_id, state });
  const remembered = accounts.find(({ id }) => id === rememberedId(request));
  const links = [
    remembered ? link(address(remembered.id), `Continue as ${remembered.userName}`, '', 'main') : '',
    ...accounts.map(({ id, userName, purpose }) => link(address(id), userName, purpose)),
    link(`${base}/continue-as-guest`, 'Continue as a guest', '', 'quiet'),
  ];
  return html(page('Who are you today?', `<p>Choose one of the demo’s customers.</p>${links.join('')}`));
}

function signIn({ query, operator }: DemoRequest) {
  const account = operator.accounts.find(({ id }) => id === query.account);
  if (!account) throw new HttpError(404, `There is no account "${query.account}"`);
  const code = randomUUID();
  operator.signOnCodes.set(code, account.id);
  const { client_id = '', state = '' } = query;
  const response = redirect(withQuery(`${base}/done`, { code, client_id, state }));
  const cookie = `${rememberedCookie}=${account.id}; Path=/sso; Max-Age=31536000; SameSite=Lax; HttpOnly`;
  return { ...response, headers: { ...response.headers, 'Set-Cookie': cookie } };
}

const register = () =>
  html(
    page(
      'Create an account',
      `<p>The demo keeps nothing of what you write here.</p><form action="/sso/rest/v1/user/login-username">
       <label>E-mail<input type="email" autocomplete="off"></label><button class="main">Create account</button></form>`,
    ),
  );

export const signOnRoutes: Route[] = [
  { method: 'GET', pattern: `${base}/authorize`, handler: chooseAccount },
  { method: 'GET', pattern: `${base}/sign-in`, handler: signIn },
  { method: 'GET', pattern: `${base}/done`, handler: () => html(page('One moment …', '')) },
  { method: 'GET', pattern: `${base}/continue-as-guest`, handler: () => html(page('Welcome', '')) },
  { method: 'GET', pattern: `${base}/authorize-purchase`, handler: purchasePage },
  { method: 'GET', pattern: `${base}/purchase-confirmed`, handler: confirmPurchase },
  {
    method: 'GET',
    pattern: '/sso/rest/v1/user/register/email/:clientId',
    handler: ({ params }) => {
      if (!clientIdForm.test(params.clientId ?? ''))
        throw new HttpError(400, `"${params.clientId}" is not a valid client id`);
      return register();
    },
  },
  {
    method: 'GET',
    pattern: '/sso/rest/v1/user/login-username',
    handler: () => html(page('Your account is ready', '<p>Sign in with it now.</p>')),
  },
  {
    method: 'GET',
    pattern: '/demo/help/:topic',
    handler: () => html(page('Help', '<p>This is where the operator would help you on.</p>')),
  },
];
