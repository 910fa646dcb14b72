import type { Member } from '../world/members.ts';
import { requireMember, viewerOf } from '../world/sessions.ts';
import type { Fields } from './fields.ts';

type ParamNames<Path extends string> = Path extends `${infer Head}/${infer Tail}`
  ? ParamNames<Head> | ParamNames<Tail>
  : Path extends `:${infer Name}`
    ? Name extends `${infer Bare}{${string}`
      ? Bare
      : Name
    : never;

export interface Call<Params extends string = string, Me = Member> {
  me: Me;
  params: Record<Params, string>;
  query: Fields;
  /** The JSON or form body. Any other kind is still unread in `request`. */
  body: Fields;
  request: Request;
}

type Register<Me> = <Path extends string>(
  path: Path,
  handle: (call: Call<ParamNames<Path>, Me>) => unknown,
) => void;
type Verbs<Me> = Record<'get' | 'post' | 'put' | 'patch' | 'delete', Register<Me>>;

export interface Route {
  method: string;
  path: string;
  handle: (call: Omit<Call, 'me'>) => unknown;
}

export const routes: Route[] = [];

function verbs<Me>(base: string, identify: (request: Request) => Me): Verbs<Me> {
  const register =
    (method: string): Register<Me> =>
    (path, handle) => {
      routes.push({
        method,
        path: `${base}/${path}`.replaceAll(/\/+/g, '/').replace(/(?<=.)\/$/, ''),
        handle: (call) => handle({ ...call, me: identify(call.request) }),
      });
    };
  return {
    get: register('GET'),
    post: register('POST'),
    put: register('PUT'),
    patch: register('PATCH'),
    delete: register('DELETE'),
  };
}

/** Routes that ask for no token. `me` is there when a good one came along. */
export const openRoutes = (base: string) => verbs(base, viewerOf);

const memberRoutes = (base: string) => ({ ...verbs(base, requireMember), open: openRoutes(base) });

/** The main API. What a handler returns is the JSON body as it stands; a `Response` goes out untouched. */
export const api = memberRoutes('/api');
export const market = memberRoutes('/market');
export const rewards = memberRoutes('/rewards');

/** An outside service, under `/ext/<name>/`. */
export const ext = (name: string) => openRoutes(`/ext/${name}`);

/** Test controls, under `/__sandbox/`. */
export const control = openRoutes('/__sandbox');
