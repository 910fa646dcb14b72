import { element } from './element';

type Edge = 'top' | 'bottom';

const stacks = new Map<Edge, HTMLElement>();

/** Shows a passing surface at an edge of the screen. Returns the function that takes it away early. */
export function showFloating(edge: Edge, node: HTMLElement, durationMs?: number): () => void {
  const stack =
    stacks.get(edge) ?? element('div', { className: `device-floating device-${edge}`, popover: 'manual' });
  stacks.set(edge, stack);
  stack.append(node);
  // Adding the stack anew puts it last in the top layer, over every modal and dialog.
  document.body.append(stack);
  stack.showPopover();

  const hide = () => node.remove();
  if (durationMs !== undefined) setTimeout(hide, durationMs);
  return hide;
}
