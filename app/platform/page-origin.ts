/** Phones have no page. They take the hosts of the services from the build's settings. */
export const pageOrigin: string | undefined = undefined;
