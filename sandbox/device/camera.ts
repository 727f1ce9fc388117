let taken = 0;

/** A drawn picture, another one each time, so that one can tell them apart. */
export async function takePhoto(): Promise<string> {
  const canvas = document.createElement('canvas');
  canvas.width = 480;
  canvas.height = 360;
  const brush = canvas.getContext('2d') as CanvasRenderingContext2D;
  brush.fillStyle = `hsl(${(++taken * 67) % 360} 45% 72%)`;
  brush.fillRect(0, 0, 480, 360);
  brush.fillStyle = '#1b2430';
  brush.font = '600 120px "Be Vietnam Pro", sans-serif';
  brush.textAlign = 'center';
  brush.fillText(String(taken), 240, 220);
  return canvas.toDataURL('image/jpeg', 0.8);
}
