function detectSystem(agent: string): string {
  if (/windows phone/i.test(agent)) return 'Windows Phone';
  if (/android/i.test(agent)) return 'Android';
  if (/iphone|ipad|ipod/i.test(agent)) return 'iOS';
  if (/macintosh|mac os/i.test(agent)) return 'Mac OS';
  return /windows/i.test(agent) ? 'Windows PC' : 'Unknown';
}

/** What the engine runs on. */
export const capabilities = {
  /** "iOS", "Android", "Windows PC", "Mac OS", "Windows Phone" or "Unknown". */
  os: detectSystem(typeof navigator === 'undefined' ? '' : navigator.userAgent),
  /** "webgl" while the graphics card draws. */
  renderMode: 'webgl',
  engineVersion: '5.4.0',
};
