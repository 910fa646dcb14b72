/**
 * Gives a framed page what Android's web view would. The page posts `{ message }`, or `{ navigate }`
 * for a followed link, to its parent, and runs the `{ script }` that its parent posts.
 */
export const FRAME_BRIDGE = `<script>
  window.ReactNativeWebView = { postMessage: (message) => parent.postMessage({ message }, '*') };
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data.script) (0, eval)(data.script);
  });
  addEventListener('click', (event) => {
    const link = event.target.closest('a[href]:not([href^="#"])');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    parent.postMessage({ navigate: link.href }, '*');
  });
</script>`;
