const fromBuild = import.meta.env ?? {};

/**
 * The services around the client. A build sets them by environment variables; where an address is missing, nothing is
 * sent.
 */
export const settings = {
  /** Server of the error collector, such as "https://sdk.example.com". */
  errorServer: (fromBuild.VITE_ERROR_SERVER as string | undefined) ?? '',
  /** Three digits by which the collector reads the reports. They hide nothing from anybody. */
  errorKey: (fromBuild.VITE_ERROR_KEY as string | undefined) ?? '000',
  analyticsServer: (fromBuild.VITE_ANALYTICS_SERVER as string | undefined) ?? '',
  /** Where the publisher's payment tells of what was paid. */
  paymentCallback: (fromBuild.VITE_PAYMENT_CALLBACK as string | undefined) ?? '',
};

/** Player data travel encrypted, except on a developer's own machine. */
export function toHttps(url: string): string {
  const isLocal = /^http:\/\/(localhost|127\.0\.0\.1|\[::1\])([:/]|$)/.test(url);
  return isLocal ? url : url.replace(/^http:/, 'https:');
}
