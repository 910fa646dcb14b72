/**
 * Holds the styles for the DOM surfaces that `element` builds and adds them to the document once.
 * Class names here must match the `className` strings given to `element`. Order matters:
 * `.device-sheet` and `.device-tray` override the width and corners of `.device-dialog` only
 * because they come later with equal specificity. A floating layer lets taps through to the app
 * beneath, and each card in it takes them back, except a notice, where only its links do. The
 * handle sets its own font because it sits directly in the body, outside the dialog and floating
 * rules.
 */
const STYLES = `
.device-dialog, .device-floating { font: 14px/1.45 Roboto, system-ui, sans-serif; color: #ececf1; border: 0; padding: 0; background: none; box-sizing: border-box; }
.device-dialog *, .device-floating * { box-sizing: border-box; }
.device-dialog button, .device-floating button { font: inherit; color: inherit; background: none; border: 0; cursor: pointer; min-height: 44px; }
.device-dialog :focus-visible, .device-floating :focus-visible { outline: 2px solid #a9c7ff; outline-offset: -2px; }
.device-dialog button:hover, .device-card button:hover { background: #ffffff12; }

.device-dialog { width: min(330px, 100vw - 48px); outline: 0; border-radius: 28px; background: #2a2b31; box-shadow: 0 16px 48px #0009; animation: device-appear .14s ease-out; }
.device-dialog::backdrop { background: #0009; }
.device-dialog > div { padding: 24px 24px 14px; }
.device-dialog h2 { margin: 0 0 12px; font-size: 21px; line-height: 1.3; font-weight: 500; overflow-wrap: anywhere; }
.device-dialog p { margin: 0 0 12px; color: #c6c7d0; white-space: pre-wrap; overflow-wrap: anywhere; }
.device-sheet { margin-bottom: 0; width: min(430px, 100vw); max-width: none; border-radius: 28px 28px 0 0; text-align: center; }
.device-sheet .device-actions { justify-content: center; }
.device-actions { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 0 4px; margin: 0 -10px; }
.device-actions button { padding: 0 14px; border-radius: 22px; color: #a9c7ff; font-weight: 600; }
.device-actions .device-destructive { color: #ffb4ab; }

.device-choices { max-height: 50vh; overflow-y: auto; margin: 0 -24px 8px; }
.device-choices button { display: flex; align-items: center; gap: 14px; width: 100%; padding: 8px 24px; text-align: start; }
.device-lines { display: grid; min-width: 0; flex: 1; }
.device-lines > * { overflow: hidden; text-overflow: ellipsis; }
.device-lines strong { font-weight: 600; white-space: nowrap; }
.device-lines span { color: #c6c7d0; font-size: 13px; max-height: 4.4em; }
.device-avatar { flex: none; display: grid; place-items: center; width: 40px; height: 40px; border-radius: 50%; object-fit: cover; background: #3d4a66; color: #dbe6ff; font-size: 17px; font-weight: 600; }
.device-preview { padding: 14px; max-height: 30vh; overflow-y: auto; border-radius: 16px; background: #1c1d22; text-align: start; }
.device-sensor { display: block; width: 84px; height: 84px; margin: 20px auto; padding: 18px; border-radius: 50%; background: #a9c7ff1f; fill: none; stroke: #a9c7ff; stroke-width: 1.4; stroke-linecap: round; }

.device-floating { display: flex; flex-direction: column; align-items: center; gap: 8px; width: min(406px, 100vw - 24px); overflow: visible; pointer-events: none; }
.device-floating > * { animation: device-appear .14s ease-out; }
.device-top { margin-top: 26px; }
.device-bottom { margin-bottom: 96px; }
.device-toast { max-width: 90%; padding: 12px 20px; border-radius: 22px; background: #34353c; box-shadow: 0 4px 18px #0007; white-space: pre-wrap; overflow-wrap: anywhere; }
.device-card { width: 100%; overflow: hidden; border-radius: 22px; background: #2a2b31; box-shadow: 0 6px 24px #0008; text-align: start; pointer-events: auto; }
.device-notice { display: grid; padding: 14px 18px; pointer-events: none; }
.device-notice a { justify-self: start; max-width: 100%; color: #a9c7ff; overflow: hidden; text-overflow: ellipsis; white-space: nowrap; pointer-events: auto; }
.device-notification { display: grid; grid-template-columns: minmax(0, 1fr) auto; }
.device-notification > button { display: flex; align-items: center; gap: 12px; padding: 12px 16px; text-align: start; }
.device-notification .device-actions { grid-column: 1 / -1; justify-content: start; margin: 0; padding: 0 12px 6px 54px; }
.device-dialog .device-notification { margin-bottom: 8px; background: #1c1d22; box-shadow: none; }
.device-tray { margin-top: 0; width: min(430px, 100vw); max-width: none; border-radius: 0 0 28px 28px; }
.device-tray > div { padding: 20px 16px 8px; }
.device-handle { position: fixed; inset: 0 auto auto 50%; translate: -50%; margin: 0; padding: 1px 14px 3px; border: 0; border-radius: 0 0 12px 12px; background: #a9c7ff; color: #0b2550; font: 600 11px system-ui, sans-serif; cursor: pointer; }

@keyframes device-appear { from { opacity: 0; } }
`;

/**
 * Stays undefined until the first call and is kept for the life of the page, so it also serves as
 * the mark that the styles are in place.
 */
let sheet: CSSStyleSheet | undefined;

/**
 * `element` calls this for each node it makes, so no surface has to install the styles itself, and
 * a repeated call must cost next to nothing.
 */
export function installStyles(): void {
  // Without this return, each new node would add one more copy of the sheet to the document.
  if (sheet) return;
  sheet = new CSSStyleSheet();
  // Parses the text synchronously, so the rules already apply when the node that asked for them is
  // attached.
  sheet.replaceSync(STYLES);
  // Pushing keeps sheets that other code has adopted, which assigning a new array would drop.
  // Adopted sheets come after the document's own in the cascade, so at equal specificity these
  // rules win.
  document.adoptedStyleSheets.push(sheet);
}
