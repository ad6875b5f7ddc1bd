/** An error response in the services' format. Routes throw it, and the server sends it. */
export class ServiceError extends Error {
  readonly status: number;
  readonly body: Readonly<Record<string, unknown>>;

  constructor(status: number, message: string, errorCode = `M${status}`, further: Record<string, unknown> = {}) {
    super(message);
    this.status = status;
    this.body = { message, errorCode, errorDesc: message, ...further };
  }
}

export const refuse = (status: number, message: string, errorCode?: string): never => {
  throw new ServiceError(status, message, errorCode);
};
