/** What the plugin fails with when the user closes the scanner. */
const CLOSED = 'OS-PLUG-BARC-0006';

/** Scans one bar or QR code and gives its text; undefined when the user closed the scanner. */
export async function scanCode(): Promise<string | undefined> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/scanner')).scanCode();
  const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint } = await import('@capacitor/barcode-scanner');
  try {
    const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({ hint: CapacitorBarcodeScannerTypeHint.ALL });
    return ScanResult || undefined;
  } catch (error) {
    if ((error as { code?: string }).code === CLOSED) return undefined;
    throw error;
  }
}
