/**
 * Passes the request to `fetch` unchanged, since browsers heed `cache` themselves.
 */
export const httpFetch = (url: string, request: RequestInit): Promise<Response> => fetch(url, request);
