/** What texts are drawn with. A browser takes the first that it has, and Apple's is a good deal wider than the others. */
const FONTS = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';
/** Headlines have narrower letters. Amounts that need every point are about this small. */
const SIZE = 17;
/** For what browsers round. */
const SPARE = 1.02;

const pen = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
pen.font = `bold ${SIZE}px ${FONTS}`;

/** How wide a bold text is in relation to its size. */
export function relativeWidth(text: string): number {
  const inColumns = text.replace(/[0-9]/g, '0'); // all digits are as wide
  return (pen.measureText(inColumns).width * SPARE) / SIZE;
}
