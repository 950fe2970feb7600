export interface HttpRequest {
  url: string;
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
  /** The server refused the request or was not reached. */
  onError?: (reason: unknown) => void;
}

export type HttpSender = (request: HttpRequest) => void;

async function send({ url, onError, ...options }: HttpRequest): Promise<void> {
  try {
    const response = await fetch(url, options);
    if (!response.ok) throw new Error(`${url}: ${response.status}`);
  } catch (reason) {
    onError?.(reason);
  }
}

let sender: HttpSender = send;

/** Replaces what carries the requests, for tests; answers what did before. */
export function setHttpSender(next: HttpSender): HttpSender {
  const previous = sender;
  sender = next;
  return previous;
}

export function sendHttp(request: HttpRequest): void {
  sender(request);
}
