const PAUSE = 3_000;

/** A browser gives a font up after one failed request, and without theirs all icons are empty boxes. */
export function refetchFonts() {
  document.fonts?.addEventListener('loadingerror', ({ fontfaces }) => {
    const families = new Set(fontfaces.map(({ family }) => plain(family)));
    setTimeout(() => families.forEach(declareAnew), PAUSE);
  });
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
