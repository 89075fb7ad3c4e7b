/**
 * A browser lets nobody run scripts in a page of another origin, as a phone's web view does. A page that carries
 * this script (the service's own do) lets the app that frames it run them, and can speak to it as on the phone.
 */
export const webViewPageScript = `(function () {
  if (window.ReactNativeWebView || window.parent === window) return;
  function tell(kind, data) {
    window.parent.postMessage({ webView: kind, data: data, url: window.location.href }, '*');
  }
  window.ReactNativeWebView = { postMessage: function (data) { tell('message', String(data)); } };
  try { document.cookie; } catch (error) {
    // A framed page may be refused cookies: it keeps its own, as long as it is open.
    var jar = {};
    Object.defineProperty(document, 'cookie', {
      get: function () { return Object.keys(jar).map(function (name) { return name + '=' + jar[name]; }).join('; '); },
      set: function (text) {
        var pair = text.split(';')[0], equals = pair.indexOf('=');
        jar[pair.slice(0, equals).trim()] = pair.slice(equals + 1).trim();
      },
    });
  }
  window.addEventListener('message', function (event) {
    if (event.source === window.parent && event.data && typeof event.data.runScript === 'string') (0, eval)(event.data.runScript);
  });
  window.addEventListener('load', function () { tell('load', ''); });
})();`;
