/** A gift whose price is paid back over some days. */
export class ZeroPurchaseInfo {
  m_GifIndex = 0;
  /** As the server counts. */
  m_Day = 0;
}
