export interface HttpRequest {
  url: string;
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
  /** The answer's text, once the server accepted the request. */
  onLoad?: (text: string) => void;
  /** The server refused the request or was not reached. */
  onError?: (reason: unknown) => void;
}

export type HttpSender = (request: HttpRequest) => void;

async function fetchText(request: HttpRequest): Promise<string> {
  const { url, method = 'GET', headers, body } = request;
  const response = await fetch(url, { method, headers, body });
  if (!response.ok) throw new Error(`${url}: ${response.status}`);
  return response.text();
}

let sender: HttpSender = (request) => {
  fetchText(request).then(request.onLoad, request.onError ?? (() => {}));
};

/** Replaces what carries the requests, for tests; answers what did before. */
export function setHttpSender(next: HttpSender): HttpSender {
  const previous = sender;
  sender = next;
  return previous;
}

export function sendHttp(request: HttpRequest): void {
  sender(request);
}
