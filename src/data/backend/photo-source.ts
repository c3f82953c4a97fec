/** An image and the headers that it is asked for with. They hold the member’s token: never log it. */
export interface PhotoSource {
  uri: string;
  headers?: Record<string, string>;
}
