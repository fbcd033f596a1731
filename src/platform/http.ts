/** Phones pass over `cache`: Android heeds the header in its place, and an iPhone keeps no answers at all. */
export function httpFetch(url: string, request: RequestInit): Promise<Response> {
  const headers = new Headers(request.headers);
  if (request.cache === 'no-store') headers.set('Cache-Control', 'no-store');
  return fetch(url, { ...request, headers });
}
