export const style = `
.host { position: fixed; inset: 0; z-index: 10; pointer-events: none; font: 1rem system-ui, sans-serif; }
.host > div { position: absolute; inset: 0; }
.host-button { position: absolute; right: 16px; bottom: 20px; display: grid; place-items: center; width: 56px; height: 56px;
  border: 2px solid #fff; border-radius: 50%; background: #3f51b5; box-shadow: 0 4px 14px #0005; cursor: pointer; touch-action: none; pointer-events: auto; }
/* There stand the newest message and the buttons of the field where the page is for writing, fields of forms, a film's time, and a map's own button. */
body:has(#root :is(textarea, iframe[title="Nội dung bài viết"], input[type="tel"], [role="slider"], [role="application"], [aria-label="Tùy chọn cuộc trò chuyện"], [aria-label="Chọn câu hỏi"])) .host-button { display: none; }
.host-button > i { position: absolute; top: -2px; right: -2px; width: 16px; height: 16px; border: 2px solid #fff; border-radius: 50%; background: #d32f2f; }
.host-button:hover { background: #303f9f; }
.host-button:focus-visible, .host-window button:focus-visible { outline: 3px solid #ffb300; outline-offset: 2px; }
/* Lists and bars cut off what stands out of them. */
.host-content button:focus-visible { outline-offset: -3px; }
/* However narrow the page becomes, windows start within it, and can be caught wherever they were dragged. */
.host-window { --right: 24px; position: absolute; right: var(--right); bottom: 88px; display: flex; flex-direction: column; width: 390px;
  height: min(680px, calc(100% - 112px)); overflow: hidden; border-radius: 16px; background: #fff; pointer-events: auto;
  outline: none; box-shadow: 0 12px 40px #0006;
  transform: translate(max(max(var(--start), 398px + var(--right) - 100vw) + var(--x), 80px - 100vw), var(--y)); }
.host-window > header { display: flex; align-items: center; height: 44px; padding-left: 16px; color: #fff; background: #283593;
  cursor: move; touch-action: none; user-select: none; }
.host-window > header > span { flex: 1; overflow: hidden; font-weight: 600; text-overflow: ellipsis; white-space: nowrap; }
.host-window > header > button { width: 44px; height: 44px; border: 0; color: #fff; background: none; font-size: 1rem; cursor: pointer; }
.host-content { position: relative; display: flex; flex: 1; flex-direction: column; min-height: 0; }
@media (max-width: 599px) {
  /* Clear of the buttons that screens have in their lower corner. */
  .host-button { right: 6px; bottom: 60px; width: 52px; height: 52px; }
  .host-window { inset: 0; width: auto; height: auto; border-radius: 0; transform: none; }
  .host-window > header { display: none; }
  /* Neither read nor reached by keyboard: nobody would see where they are. */
  .host > div:not(.front) { visibility: hidden; }
  body:has(.host-window) :is(#root, .host-button) { visibility: hidden; }
}
@media (min-width: 600px) and (max-height: 500px) {
  /* A phone that lies on its side: beside the button, not above it. When a page becomes this low, 100% is its old height for a moment,
     and a window that grew by it would move conversations away from their end. */
  .host-window { --right: 84px; bottom: 8px; height: calc(min(100%, 100vh) - 16px); }
}
/* Chromium 104 and older can't tell where it would be in the way. */
@supports not selector(:has(*)) {
  .host-button { bottom: 45%; }
}`;
