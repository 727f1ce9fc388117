/** Scans one bar or QR code and gives its text; undefined when the user closed the scanner. */
export async function scanCode(): Promise<string | undefined> {
  if (__SANDBOX__) return window.prompt('Mã vạch hoặc mã QR') || undefined;
  const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint } = await import('@capacitor/barcode-scanner');
  const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({ hint: CapacitorBarcodeScannerTypeHint.ALL });
  return ScanResult || undefined;
}
