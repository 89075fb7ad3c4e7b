const script = 'window.harmed=1';

/** What people with bad intentions, or odd keyboards, put into messages, names and addresses. */
export const hostile: string[] = [
  // Markup
  `<script>${script}</script>`,
  `<img src=x onerror="${script}">`,
  `<svg onload="${script}">`,
  `<svg><animate onbegin="${script}" attributeName=x dur=1s>`,
  `"><img src=x onerror=${script}>`,
  `'><svg/onload=${script}>`,
  `<iframe src="javascript:parent.${script}"></iframe>`,
  `<a href="javascript:${script}">bấm vào đây</a>`,
  `<details open ontoggle="${script}">`,
  `<body onload="${script}">`,
  `<style>*{display:none!important}</style>`,
  `<style>@import 'http://gallery.test/x.css';</style>`,
  `<link rel=stylesheet href="data:text/css,*{display:none}">`,
  `<meta http-equiv=refresh content="0;url=http://gallery.test/gone">`,
  `<base href="http://gallery.test/elsewhere/">`,
  `<form action="http://gallery.test/"><input autofocus onfocus="${script}">`,
  `<math><mtext></mtext><img src=x onerror=${script}></math>`,
  `<template><img src=x onerror=${script}></template>`,
  `<object data="javascript:${script}"></object>`,
  `<video><source onerror="${script}"></video>`,
  '</div></div></div></body></html>',
  '<!--', '-->', '<![CDATA[', ']]>', '<b>đậm', '</b>', '<plaintext>', '<textarea>', '<div style="position:fixed;inset:0;background:red">',
  // References and other ways to write the same
  `&lt;img src=x onerror=${script}&gt;`,
  `&#60;img src=x onerror=${script}&#62;`,
  `&#x3C;script&#x3E;${script}&#x3C;/script&#x3E;`,
  `&amp;lt;script&amp;gt;`,
  `%3Cscript%3E${script}%3C/script%3E`,
  `\\u003cscript\\u003e${script}\\u003c/script\\u003e`,
  '&lt;quote&gt;', '&lt;quote&gt;{}&lt;&#x2f;quote&gt; trống', '&lt;quote&gt;[]&lt;&#x2f;quote&gt; x', '&lt;quote&gt;{"data":5}&lt;&#x2f;quote&gt; x',
  '&lt;quote&gt;{"data":{"id":{},"type":"photo","attachment":{"a":1,"b":{"data":7}}}}&lt;&#x2f;quote&gt; x',
  `{{constructor.constructor('${script}')()}}`, `\${${script}}`, `<%= ${script} %>`, '__proto__', 'constructor', 'toString', '[object Object]', 'undefined', 'null', 'NaN',
  // Addresses
  `javascript:${script}`,
  `JaVaScRiPt:${script}//http://gallery.test`,
  `java\tscript:${script}`,
  `data:text/html,<script>${script}</script>`,
  `vbscript:${script}`,
  `http://gallery.test/"onclick="${script}`,
  `http://gallery.test/'onclick='${script}`,
  `http://gallery.test/<script>${script}</script>`,
  'http://gallery.test@evil.test/', 'http://', 'http://!!!!!!', 'https://xn--80ak6aa92e.com/', `org.jitsi.meet://x'onclick='${script}`, 'file:///etc/passwd', 'intent://scan/#Intent;scheme=zxing;end', '//gallery.test/x',
  `http://${'http://'.repeat(60)}`,
  // Long ones
  'W'.repeat(3000), 'ư'.repeat(800), `https://gallery.test/${'a'.repeat(1500)}`, 'a '.repeat(700), '\n'.repeat(12), `${'_'.repeat(300)}.pdf`, '🏳️‍🌈'.repeat(120), '.'.repeat(900), 'x'.repeat(200) + '\u200b'.repeat(50),
  // Directions
  '\u202Egnp.exe', 'ảnh\u202Egpj.exe', '\u202E\u202E\u202Eabc\u202D', 'مرحبا بالعالم', 'שלום עולם http://gallery.test/שלום', '\u2067abc\u2066def', 'abc مرحبا 123 :) def', '\u200F:) \u200F',
  // Letters
  'Z̸̢̧̡̛̛͎̖͈̘̣̤̲̬̝̥̰̙̳̞̟̫̱̓̈́̔̇̐̑̄̅̀́̏̒̕̚͜͝͝͠ͅa̴̢̛̖̱l̵̨̛̫̳̲g̶̨̢̛̱̘ǫ̷̛̖̱',
  `a${'\u0301'.repeat(400)}`, '\ud83d', '\udc00\ud800', '\u0000\u0001\u0007\u001b[31m', '\ufeff\ufffe\uffff', '﷽﷽﷽', 'Tiếng Việt', 'ｆｕｌｌｗｉｄｔｈ', '\u2028\u2029x', '\u00ad'.repeat(80),
  // Emoji of every kind
  '👨‍👩‍👧‍👦👩🏿‍🚀🧑🏽‍🤝‍🧑🏻', '🇻🇳🏴󠁧󠁢󠁥󠁮󠁧󠁿🏴‍☠️', '1️⃣#️⃣©️™️❤️‍🔥', '😀😃😄😁😆😅🤣😂', '☺︎☺️♥︎♥️', ':) :)) :(( <:P >:D< *\\o/* ~O)', '=|=] ', '🫠🫨🪿🩷',
  // Names of files
  '../../../../etc/passwd', '..\\..\\windows\\system32\\cmd.exe', '.htaccess', 'CON', 'báo cáo\r\nSet-Cookie: x=1.pdf', 'a/b/c.pdf', '...', ' ', "'; DROP TABLE messages; --", '$(touch x)`touch x`',
];
