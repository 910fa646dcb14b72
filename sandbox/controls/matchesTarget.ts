const API_BASES = ['', '/api', '/market', '/rewards'];

/**
 * A target is a path with an optional method before it: "user/me", "POST post/:id/react", "/market/cart".
 * ":name" stands for one segment and "*" for anything. The API's base may be left out.
 */
export function matchesTarget(target: string, method: string, path: string): boolean {
  const [, wantedMethod = method, wantedPath = ''] = /^(?:([A-Z]+) )?\/?(.*?)\/?$/.exec(target) ?? [];
  const pattern = wantedPath
    .replaceAll(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replaceAll('*', '.*')
    .replaceAll(/:\w+/g, '[^/]+');
  return wantedMethod === method && new RegExp(`^(${API_BASES.join('|')})/${pattern}/?$`).test(path);
}
