import { type SupabaseConfig } from '@/data/backend/backend-config';

/** For tests: what a backend answers to every request. */
export interface FakeAnswer {
  status?: number;
  body?: unknown;
  /** In place of a body: what is no JSON. */
  text?: string;
  /** The connection breaks off. */
  lost?: true;
}

export const FAKE_CONFIG: SupabaseConfig = {
  url: 'https://backend.example',
  anonKey: 'publishable',
};

/** Keeps what was asked. */
export function fakeBackend({ status = 200, body = null, text, lost }: FakeAnswer = {}) {
  const asked: { url: string; init: RequestInit }[] = [];
  const http = async (url: string, init?: RequestInit) => {
    asked.push({ url, init: init! });
    if (lost) throw new TypeError('Failed to fetch');
    return new Response(status === 204 ? null : (text ?? JSON.stringify(body)), { status });
  };
  return { asked, http };
}
