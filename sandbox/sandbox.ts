/*
 * Assembles the backend and puts a gate before it. A request to the API is recorded, may meet a
 * fault, and lets the box catch up with its clock before the Hono app answers. Inside the app,
 * middleware checks access and repeats before an area handles the call, and whatever is thrown
 * becomes a JSON refusal. All state is in one box, which the caller gets back together with the
 * controls and a reset.
 */
import { Hono } from 'hono';
import { access } from './access';
import { catchUp } from './agenda';
import { areas } from './areas';
import { signedFiles } from './areas/files';
import { createBox } from './box';
import { Controls, controlRoutes } from './controls';
import { type Call, type Env, Refusal } from './http';
import { loginHistory } from './loginHistory';
import { history } from './market/history';
import { repeats } from './repeats';
import { spoken, type Text } from './text';
import './tasks';

const API_PATH = '/api/v1';

interface Options {
  readonly state?: Record<string, unknown>;
  readonly clock?: () => number;
  /** Where the app reaches the API. */
  readonly base?: string;
}

/** The stand-in backend: a plain function from request to response, with its state at hand. */
export function createSandbox({ state, clock, base }: Options = {}) {
  const box = createBox(state, clock, base);
  const controls = new Controls();

  // The order matters: `repeats` names its answers by the user, so the user must be known before
  // it runs, and a replayed answer goes no further, neither to the login history nor to an area.
  const api = new Hono<Env>().use(access(API_PATH), repeats, loginHistory(API_PATH));
  for (const area of areas) api.route('/', area);

  const reset = () => {
    // The keys are deleted one by one because others hold the same state object; a new object
    // would leave them with the old one.
    for (const name of Object.keys(box.state)) delete box.state[name];
    controls.faults = [];
    controls.requests = [];
  };

  const app = new Hono<Env>()
    .use(async (c, next) => {
      // Set before any route runs, since handlers and middleware read the box from the context.
      c.set('box', box);
      c.header('Date', new Date(box.now()).toUTCString());
      c.set('call', async (method, path, body) => {
        const headers = new Headers(c.req.raw.headers);
        // The inner call keeps the caller's other headers, such as the authorization, but must not
        // store or replay an answer under the outer request's key. It goes to the app directly, so
        // it is neither recorded nor met by faults.
        headers.delete('Idempotency-Key');
        const url = new URL(API_PATH + path, c.req.url);
        return app.fetch(new Request(url, { method, headers, body: JSON.stringify(body) }));
      });
      await next();
    })
    .route(API_PATH, api)
    .route('/files', signedFiles)
    .route('/sandbox', controlRoutes(controls, reset))
    .notFound((c) => c.json(refusalBody(new Refusal(404, 'NOT_FOUND', `No ${c.req.path} here.`)), 404))
    .onError((error, c) => {
      // Anything thrown that is not a Refusal is answered as a 500 with its text.
      const refusal = error instanceof Refusal ? error : new Refusal(500, 'SERVER_ERROR', String(error));
      return c.json(refusalBody(refusal, c), refusal.status, { ...refusal.headers });
    });

  async function fetch(request: Request): Promise<Response> {
    const { pathname, search } = new URL(request.url);
    // Files and the sandbox's own controls skip recording, faults and catching up.
    if (!pathname.startsWith(API_PATH)) return app.fetch(request);
    const path = pathname.slice(API_PATH.length);
    // Recorded before the fault is taken, so dropped and failed requests appear in the list too.
    controls.requests.push({
      method: request.method,
      path: path + search,
      headers: Object.fromEntries(request.headers),
      body: await bodyText(request),
      at: box.time(),
    });
    const fault = controls.take(request.method, path);
    if (fault?.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
    // A dropped or failed request ends here and changes nothing in the app; a lost one goes
    // through below and only its answer is withheld.
    if (fault?.kind === 'drop') return Response.error();
    if (fault?.kind === 'fail') {
      const status = (fault.status ?? 500) as 500;
      return Response.json(refusalBody(new Refusal(status, fault.code ?? 'SERVER_ERROR')), { status });
    }
    // Past and due tasks come first, so the answer shows the state as of now.
    history(box);
    catchUp(box);
    const answer = await app.fetch(request);
    if (fault?.kind === 'lose') return Response.error();
    // A body given by the fault replaces the real answer, with status 200, although the app has
    // done its work.
    return fault?.body === undefined ? answer : Response.json(fault.body);
  }

  return { box, controls, fetch, reset };
}

function refusalBody({ code, detail, fields }: Refusal, c?: Call) {
  // Texts in two languages are resolved only when there is a call to tell the language; an
  // injected failure has none and is passed on as it is.
  const say = (text?: string | Text) => (c && typeof text === 'object' ? spoken(c, text) : text);
  const said = Object.entries(fields ?? {}).map(([field, texts]) => [field, texts.map(say)]);
  return {
    errors: [{ code, detail: say(detail), meta: fields ? { fields: Object.fromEntries(said) } : {} }],
  };
}

const FILE = /"(data|file_base64)":"([^"]*)"/;

/** Files are named or measured, not kept: a film would fill the list. */
async function bodyText(request: Request): Promise<string> {
  const type = request.headers.get('Content-Type') ?? '';
  if (request.method === 'GET' || !/json|text/.test(type)) return type;
  // Read from a clone, because a body can be read only once and the app still needs it.
  const text = await request.clone().text();
  return text.length > 10_000
    ? text.replace(FILE, (_, name, file) => `"${name}":"${file.length} characters"`)
    : text;
}
