/** Takes a picture and gives it as a data URL, the form in which the backend receives pictures. */
export async function takePhoto(): Promise<string> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/camera')).takePhoto();
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera');
  const photo = await Camera.getPhoto({
    quality: 100,
    resultType: CameraResultType.Base64,
    source: CameraSource.Camera,
  });
  return `data:image/${photo.format};base64,${photo.base64String}`;
}
