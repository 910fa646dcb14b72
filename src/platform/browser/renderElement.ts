/**
 * Draws a DOM element onto a canvas, loading html2canvas-pro only when first needed.
 */
export async function renderElement(
  element: HTMLElement,
  backgroundColor: string | null,
  scale: number,
): Promise<HTMLCanvasElement> {
  const { default: html2canvas } = await import('html2canvas-pro');
  return html2canvas(element, { backgroundColor, scale, useCORS: true, logging: false });
}
