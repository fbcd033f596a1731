/** What texts are drawn with. A browser takes the first that it has, and Apple's is a good deal wider than the others. */
const FONTS = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';
/** Headlines have narrower letters. Amounts that need every point are about this small. */
const SIZE = 17;
/** For what browsers round. */
const SPARE = 1.02;

/** Of digits in the widest of these fonts. */
const USUAL = 0.64;

const pen = drawingPen();
if (pen) pen.font = `bold ${SIZE}px ${FONTS}`;

/** How wide a bold text is in relation to its size. */
export function relativeWidth(text: string): number {
  const inColumns = text.replace(/[0-9]/g, '0'); // all digits are as wide
  if (!pen) return inColumns.length * USUAL;
  return (pen.measureText(inColumns).width * SPARE) / SIZE;
}

/** Some people keep pages from drawing by themselves, since that can tell who they are. */
function drawingPen(): CanvasRenderingContext2D | null {
  try {
    return document.createElement('canvas').getContext('2d');
  } catch {
    return null;
  }
}
