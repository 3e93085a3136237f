package com.skyvanta.go

import android.app.Activity
import android.os.Bundle

/**
 * Brings the client to the front, as a tap on its icon does. The cast library's notification can't open `MainActivity`
 * itself: Google's library would end the running one first, and the client would start anew.
 */
class CastNotificationActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    startActivity(packageManager.getLaunchIntentForPackage(packageName))
    finish()
  }
}
