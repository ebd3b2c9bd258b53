// A pretend phone for development and tests: the plugins that the native shell offers, and a panel to press what a
// browser doesn't have. It runs in the page before the app does.
;(() => {
  // Returns the timer's id, so that `Media.stop` can cancel an answer that is still due. The delay
  // lets the caller's own code finish before a callback runs, as with a real plugin.
  const later = (run, time = 300) => setTimeout(run, time)

  /** What the phone would do of itself; tests change it. */
  const phone = {
    finger: true,
    face: true,
    build: 230,
    scan: 'stone_owl_qrcode=L-1024',
    operator: '中国移动',
    left: false,
    locates: true,
  }
  // The plugins look at these fields at the moment they answer, so a change that a test makes
  // while an answer is pending still counts.
  window.phone = phone

  window.device = { platform: 'Android', serial: 'SAMPLE-0001', uuid: 'sample-device' }
  window.AppVersion = {
    version: '2.3.0',
    // A getter, so that the app sees a build number that a test sets later; a plain value would
    // stay at 230.
    get build() {
      return phone.build
    },
  }
  navigator.app = {
    exitApp: () => {
      phone.left = true
      // `panel` is declared further down. That works because this body runs on a call, after the
      // whole script has been through.
      panel.note('应用已退出')
    },
  }

  window.FingerprintAuth = {
    isAvailable: (success) => later(() => success({ isAvailable: true })),
    encrypt: (_request, success, error) =>
      later(() => (phone.finger ? success({ withFingerprint: true }) : error('FINGERPRINT_CANCELLED'))),
  }
  // A face that doesn't match still comes through `success`, with `login_success: false`, while a
  // refused finger goes to `error`.
  window.BaiduFace = { login: (_key, success) => later(() => success({ login_success: phone.face })) }

  window.NetworkOperatorName = {
    // With an empty `phone.operator` no answer comes at all, neither a name nor an error.
    getNetworkOperatorName: (answer) => later(() => phone.operator && answer(phone.operator)),
  }

  window.JPush = {
    setDebugMode() {},
    init() {},
    getRegistrationID: (answer) => answer('sample-registration'),
    setApplicationIconBadgeNumber() {},
  }
  // The `Event` constructor drops options it doesn't know, so `extras` is put on the finished
  // event.
  phone.openNotification = (extras) =>
    document.dispatchEvent(Object.assign(new Event('jpush.openNotification'), { extras }))
  window.vornixLog = {
    // Keeps the app's callback on `phone`, where a test can call it as the log would. A second
    // `listen` replaces the first callback.
    listen: (report) => {
      phone.reportActivity = report
    },
  }

  window.UpdateApk = {
    // Adds 20 every 200 ms: progress reads 20, 40, 60, 80 and 100, and ends after about a second.
    // With `phone.downloadFails` set, 20 and 40 are reported and the third step calls `error` in
    // place of 60.
    updateApk(_apk, progress, error) {
      let percent = 0
      const timer = setInterval(() => {
        percent += 20
        if (phone.downloadFails && percent > 40) {
          clearInterval(timer)
          error('下载中断')
          return
        }
        progress(JSON.stringify({ status: 'onRunning', progress: String(percent) }))
        if (percent >= 100) clearInterval(timer)
      }, 200)
    },
    cancelDownload() {},
  }

  const samplePhoto = () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 240, height: 180 })
    const pen = canvas.getContext('2d')
    pen.fillStyle = '#7a8b99'
    pen.fillRect(0, 0, 240, 180)
    pen.fillStyle = '#fff'
    pen.font = '20px sans-serif'
    pen.fillText(new Date().toLocaleTimeString(), 60, 95)
    // Hands over bare base64, without the prefix of a data URL.
    return canvas.toDataURL('image/png').replace('data:image/png;base64,', '')
  }
  /** A low tone of so many seconds, as a recorder would have stored it. */
  const tone = (seconds) => {
    const RATE = 8000
    const samples = Math.round(RATE * seconds)
    // A WAV file has 44 bytes of header here, then one byte for each sample: two seconds make
    // 16,000 samples and 16,044 bytes. The `true` in the calls below writes numbers with the low
    // byte first, as the format asks.
    const file = new DataView(new ArrayBuffer(44 + samples))
    const write = (place, text) => {
      for (let index = 0; index < text.length; index++) file.setUint8(place + index, text.charCodeAt(index))
    }
    write(0, 'RIFF')
    // The length that follows "RIFF" leaves out the first 8 bytes of the file, hence 36 and not
    // 44.
    file.setUint32(4, 36 + samples, true)
    write(8, 'WAVEfmt ')
    // In order: the length of the format block, samples per second, bytes per second and the
    // length of the sound. The two rates agree because a sample is a single byte on a single
    // channel.
    for (const [place, value] of [
      [16, 16],
      [24, RATE],
      [28, RATE],
      [40, samples],
    ])
      file.setUint32(place, value, true)
    // Uncompressed sound, one channel, one byte per sample frame, 8 bits per sample.
    for (const [place, value] of [
      [20, 1],
      [22, 1],
      [32, 1],
      [34, 8],
    ])
      file.setUint16(place, value, true)
    write(36, 'data')
    // Silence is 128 in unsigned 8-bit sound, so the wave swings between 98 and 158. It repeats
    // about every 38 samples, which is roughly 212 Hz.
    for (let place = 0; place < samples; place++) file.setUint8(44 + place, 128 + 30 * Math.sin(place / 6))
    return new Blob([file.buffer], { type: 'audio/wav' })
  }
  // Recorded sounds by file name. `Media` fills it and plays from it, and the file system below
  // reads and removes the same entries.
  const recordings = new Map()
  const [PLAYING, STOPPED] = [2, 4]
  window.Media = class {
    constructor(name, _success, _error, status) {
      Object.assign(this, { name, status })
    }
    startRecord() {
      phone.records = true
      this.startedAt = Date.now()
    }
    stopRecord() {
      phone.records = false
      // The tone lasts as long as the recording really took.
      recordings.set(this.name, tone((Date.now() - this.startedAt) / 1000))
    }
    play() {
      this.status(PLAYING)
      // At 8000 bytes a second, 8 bytes last a millisecond, so 16,044 bytes end after about 2005
      // ms. The name must have been recorded before, or there is no size to read.
      this.end = later(() => this.status(STOPPED), recordings.get(this.name).size / 8)
    }
    stop() {
      // Without this, a sound stopped early would report its end a second time when the timer ran
      // out.
      clearTimeout(this.end)
      this.status(STOPPED)
    }
    release() {}
  }
  window.resolveLocalFileSystemURL = (_url, success) =>
    later(() =>
      success({
        // The folder's address isn't looked at; a file is known by its name alone, and only
        // recordings exist.
        getFile: (name, _options, found, error) =>
          recordings.has(name)
            ? found({
                file: (read) => read(recordings.get(name)),
                remove: (done) => recordings.delete(name) && done(),
              })
            : error({ code: 1 }),
      }),
    )

  const place = { longitude: 102.71, latitude: 25.62 }
  // Browsers give `geolocation` a getter and no setter, so an assignment wouldn't take; an own
  // property on `navigator` hides theirs.
  Object.defineProperty(navigator, 'geolocation', {
    value: {
      getCurrentPosition: (success, error) =>
        later(() => (phone.locates ? success({ coords: place }) : error({ code: 1, message: 'denied' }))),
    },
  })
  // Follows `phone.locates` whichever permission is asked for, and reports a refusal through
  // `success` too.
  const answerPermission = (_name, success) => success({ hasPermission: phone.locates })

  const secrets = new Map()
  window.cordova = {
    exec(success, _error, service, action, [number, kind] = []) {
      // "Photograph" answers with one picture, other actions with a list, here of one.
      if (service === 'SelectPhotoPlugin')
        later(() => success(action === 'Photograph' ? samplePhoto() : [samplePhoto()]))
      if (service === 'PhonePlugin') {
        panel.note(`正在${kind === 'video' ? '视频' : '语音'}呼叫 ${number}`)
        success()
      }
    },
    file: { externalRootDirectory: 'file:///storage/emulated/0/' },
    plugins: {
      permissions: {
        checkPermission: answerPermission,
        requestPermission: answerPermission,
        requestPermissions: (_names, success) => success({ hasPermission: true }),
      },
      settings: {
        open(page, success) {
          panel.note(`已打开系统设置：${page}`)
          success()
        },
      },
      PdfViewer: {
        open(url, title) {
          // Leaves the address where a test can read which document was opened.
          phone.document = url
          panel.note(`已打开文档：${title}`)
        },
      },
      barcodeScanner: { scan: (success) => later(() => success({ text: phone.scan })) },
      SecureStorage: {
        get: (key, success) => success(secrets.get(key)),
        // `set` on a map returns the map, which is truthy, so the key is what `success` receives.
        // `remove` passes false when there was nothing under the key.
        set: (key, value, success) => success(secrets.set(key, value) && key),
        remove: (key, success) => success(secrets.delete(key) && key),
      },
      WeLink: {
        isReady: () => true,
        // The seventh argument is the callback for success; the others are ignored.
        init: (...args) => later(args[6]),
        call(name, _department, _number, kind, _account, success) {
          panel.note(`正在与${name}${kind === 'video' ? '视频' : '语音'}通话`)
          success()
        },
        logout() {},
      },
    },
  }

  // How many `backbutton` listeners the app holds. It counts calls, so each listener added has to
  // be removed once for `pressBack` to go through history again.
  let backTakers = 0
  // Taken before the two methods are replaced below, and bound because they need `document` as
  // their `this`.
  const [listen, forget] = [document.addEventListener, document.removeEventListener].map((own) => own.bind(document))
  document.addEventListener = (type, run, options) => {
    if (type === 'backbutton') backTakers += 1
    // The shell tells late listeners as well that it is ready.
    if (type === 'deviceready') later(() => run(new Event(type)), 0)
    else listen(type, run, options)
  }
  document.removeEventListener = (type, ...rest) => {
    if (type === 'backbutton') backTakers -= 1
    forget(type, ...rest)
  }
  /** Goes back in history, unless the app has taken the button over. */
  phone.pressBack = () => (backTakers ? document.dispatchEvent(new Event('backbutton')) : history.back())

  const panel = {
    buttons: {
      返回键: phone.pressBack,
      '打开通知（应用内页面）': () =>
        phone.openNotification({
          'cn.jpush.android.ALERT': '您有新的公告，请及时查看',
          urlType: 'H5',
          url: '/aboutUs',
        }),
      '打开通知（网页）': () =>
        phone.openNotification({
          'cn.jpush.android.ALERT': '请查看安全生产通知',
          urlType: 'External',
          url: 'https://example.com',
        }),
      '指纹/人脸：通过': () => Object.assign(phone, { finger: true, face: true }),
      '指纹/人脸：不通过': () => Object.assign(phone, { finger: false, face: false }),
      '定位：允许': () => Object.assign(phone, { locates: true }),
      '定位：不允许': () => Object.assign(phone, { locates: false }),
    },

    // Needs the element that `show` makes when the page has loaded. A note disappears after three
    // seconds.
    note(text) {
      const line = document.createElement('output')
      line.textContent = text
      this.element.append(line)
      later(() => line.remove(), 3000)
    },

    show() {
      this.element = document.createElement('details')
      this.element.style.cssText =
        'position:fixed;left:8px;top:45%;z-index:9999;padding:8px;background:#1d2733;color:#fff;border-radius:8px;opacity:.85;font:13px sans-serif'
      this.element.append(Object.assign(document.createElement('summary'), { textContent: '手机' }))
      for (const [text, press] of Object.entries(this.buttons)) {
        const button = Object.assign(document.createElement('button'), { textContent: text, onclick: press })
        button.style.cssText = 'display:block;margin-top:8px;width:100%;padding:8px'
        this.element.append(button)
      }
      document.body.append(this.element)
    },
  }
  // The script runs in the head, before there is a body to append to.
  window.addEventListener('load', () => panel.show())
})()
