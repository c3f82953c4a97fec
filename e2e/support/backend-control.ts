import { type HeardRequest, type ScriptedAnswer } from '../../backend/control';

/** Drives the local backend from a test. */
export class BackendControl {
  constructor(readonly url: string) {}

  /** As new; with a time given, its rows are made for that moment. */
  reset(now?: Date) {
    return this.post('reset', now ? { now: now.toISOString() } : {});
  }

  /** What the next requests of one path are answered with. */
  answer(answers: ScriptedAnswer) {
    return this.post('answers', answers);
  }

  /** Tokens that are out already are refused as well. */
  async endSignIns() {
    await this.post('rows', { table: 'sessions', remove: true });
    await this.post('clock', { forwardSeconds: 3600 });
  }

  async requests(): Promise<HeardRequest[]> {
    const answer = await fetch(`${this.url}/control/requests`);
    return answer.json();
  }

  async post<Answer = unknown>(name: string, body: unknown): Promise<Answer> {
    const answer = await fetch(`${this.url}/control/${name}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    const text = await answer.text();
    if (!answer.ok) throw new Error(`/control/${name}: ${answer.status} ${text}`);
    return (text ? JSON.parse(text) : undefined) as Answer;
  }
}
