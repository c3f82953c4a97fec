/** An answer of the backend that says no. Thrown from anywhere while a request is served. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly details: string | null = null,
    readonly hint: string | null = null,
  ) {
    super(message);
    this.name = 'Refusal';
  }
}

/** As a database function raises it: the code names the status. */
export const raised = (status: number, message: string) =>
  new Refusal(status, `PT${status}`, message);
