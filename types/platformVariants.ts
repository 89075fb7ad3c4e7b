/**
 * Everything is checked against the phone's modules. What a variant lacks would show only when somebody comes
 * across it, so each is compared here.
 */
type Offers<Phone, Variant extends Phone> = Variant;

/**
 * Each entry names the phone's module first and its variant second. The constraint in `Offers`
 * makes the type check fail at the entry whose variant lacks an export or has one of a type that
 * doesn't fit: if `alert` offered a function that `alert.web` didn't, the first entry would be the
 * error. What a variant exports beyond the phone's module is accepted. The entries don't depend on
 * each other, so their order is free, but a new `.web` or `.node` file is compared here only once
 * it has an entry of its own. These are types alone and leave nothing at run time.
 */
export type Variants = [
  Offers<typeof import('../app/platform/alert'), typeof import('../app/platform/alert.web')>,
  Offers<typeof import('../app/platform/app'), typeof import('../app/platform/app.web')>,
  Offers<typeof import('../app/platform/audio'), typeof import('../app/platform/audio.web')>,
  Offers<typeof import('../app/platform/camera'), typeof import('../app/platform/camera.web')>,
  Offers<typeof import('../app/platform/cookies'), typeof import('../app/platform/cookies.web')>,
  Offers<typeof import('../app/platform/editorPage'), typeof import('../app/platform/editorPage.web')>,
  Offers<typeof import('../app/platform/files'), typeof import('../app/platform/files.web')>,
  Offers<typeof import('../app/platform/host'), typeof import('../app/platform/host.web')>,
  Offers<typeof import('../app/platform/hostEvents'), typeof import('../app/platform/hostEvents.web')>,
  Offers<typeof import('../app/platform/linkProps'), typeof import('../app/platform/linkProps.web')>,
  Offers<typeof import('../app/platform/modalLayer'), typeof import('../app/platform/modalLayer.web')>,
  Offers<typeof import('../app/platform/notifications'), typeof import('../app/platform/notifications.web')>,
  Offers<typeof import('../app/platform/openAddress'), typeof import('../app/platform/openAddress.web')>,
  Offers<typeof import('../app/platform/permissions'), typeof import('../app/platform/permissions.web')>,
  Offers<typeof import('../app/platform/photos'), typeof import('../app/platform/photos.web')>,
  Offers<typeof import('../app/platform/position'), typeof import('../app/platform/position.web')>,
  Offers<typeof import('../app/platform/push'), typeof import('../app/platform/push.web')>,
  Offers<typeof import('../app/platform/recorder'), typeof import('../app/platform/recorder.web')>,
  Offers<typeof import('../app/platform/share'), typeof import('../app/platform/share.web')>,
  Offers<typeof import('../app/platform/speechRecognition'), typeof import('../app/platform/speechRecognition.web')>,
  Offers<typeof import('../app/platform/storage'), typeof import('../app/platform/storage.web')>,
  Offers<typeof import('../app/platform/hostModal'), typeof import('../app/platform/hostModal.web')>,
  Offers<typeof import('../app/platform/toast'), typeof import('../app/platform/toast.web')>,
  Offers<typeof import('../app/platform/video'), typeof import('../app/platform/video.web')>,
  Offers<typeof import('../app/platform/webView'), typeof import('../app/platform/webView.web')>,
  Offers<typeof import('../app/platform/alert'), typeof import('../app/platform/alert.node')>,
  Offers<typeof import('../app/platform/app'), typeof import('../app/platform/app.node')>,
  Offers<typeof import('../app/platform/cookies'), typeof import('../app/platform/cookies.node')>,
  Offers<typeof import('../app/platform/files'), typeof import('../app/platform/files.node')>,
  Offers<typeof import('../app/platform/hostEvents'), typeof import('../app/platform/hostEvents.node')>,
  Offers<typeof import('../app/platform/http'), typeof import('../app/platform/http.node')>,
  Offers<typeof import('../app/platform/notifications'), typeof import('../app/platform/notifications.node')>,
  Offers<typeof import('../app/platform/push'), typeof import('../app/platform/push.node')>,
  Offers<typeof import('../app/platform/storage'), typeof import('../app/platform/storage.node')>,
];
