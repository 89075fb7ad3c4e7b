const PAUSE = 3_000;

/** A browser gives a font up after one failed request, and without theirs all icons are empty boxes. */
export function refetchFonts() {
  if (!('FontFaceSetLoadEvent' in window)) askForIcons();
  document.fonts?.addEventListener('loadingerror', ({ fontfaces }) => {
    const families = new Set(fontfaces.map(({ family }) => plain(family)));
    setTimeout(() => families.forEach(declareAnew), PAUSE);
  });
}

/** Safari tells of no failure, and knows the icons' font only once one of them is shown. */
function askForIcons() {
  setTimeout(async () => {
    const found = await document.fonts.load('1em ionicons').catch(() => declareAnew('ionicons'));
    if (!found?.length) askForIcons();
  }, PAUSE);
}

function declareAnew(family: string) {
  for (const sheet of document.styleSheets) {
    // Sheets of other origins keep their rules to themselves.
    if (sheet.href) continue;
    [...sheet.cssRules].forEach((rule, index) => {
      if (!(rule instanceof CSSFontFaceRule) || plain(rule.style.getPropertyValue('font-family')) !== family) return;
      sheet.deleteRule(index);
      sheet.insertRule(rule.cssText, index);
    });
  }
}

const plain = (family: string) => family.replace(/["']/g, '');
