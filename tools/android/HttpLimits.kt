package com.skyvanta.go

import android.os.SystemClock
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.net.SocketTimeoutException
import java.util.concurrent.TimeUnit.SECONDS
import okhttp3.Cache
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.Request
import okhttp3.Response

private const val CACHE_BYTES = 10L * 1024 * 1024

/** OkHttp uses a dead connection for one more second after a request on it has failed. */
private const val RETRY_AFTER_MS = 1100L

/** The client sends this type with each of its own requests, also with those that have no body. */
private val Request.isForData
  get() = header("Content-Type") == "application/json"

/**
 * Sets the time limits that React Native lacks on Android. Without them, OkHttp would never try the next address if one
 * doesn't respond. And if a router has forgotten a connection overnight, every request on it would fail, until Android
 * gives the connection up after a quarter of an hour.
 *
 * `pingInterval` is no alternative: when it closes a connection, OkHttp sends the open requests again, even a payment.
 */
fun limitHttpRequests(cacheDir: File) {
  val cache = Cache(File(cacheDir, "http-cache"), CACHE_BYTES)
  // React Native calls this several times: data, images and videos have a client each.
  OkHttpClientProvider.setOkHttpClientFactory {
    val dispatcher = Dispatcher()
    OkHttpClientProvider.createClientBuilder()
      .cache(cache)
      .dispatcher(dispatcher)
      .connectTimeout(10, SECONDS)
      .addInterceptor { chain ->
        // By default, five slow requests hold up all others. For images this is right: the first ones appear sooner.
        if (chain.request().isForData) dispatcher.maxRequestsPerHost = 32
        proceedWithLimit(chain)
      }
      .addNetworkInterceptor(::cacheOnlyData)
      .build()
  }
}

/**
 * OkHttp only checks a connection after a request has exceeded the limit for reading, and not if the client has cancelled
 * the request. So this limit is shorter than the client's own ones.
 */
private fun proceedWithLimit(chain: Interceptor.Chain): Response {
  val request = chain.request()
  val isGet = request.method == "GET"
  // A change, such as a payment, may take longer.
  if (request.isForData && !isGet) return chain.proceed(request)
  try {
    return chain.withReadTimeout(12, SECONDS).proceed(request)
  } catch (timeout: SocketTimeoutException) {
    // The client repeats its own requests. But nobody would load an image again, and on a slow network, the fifth of five
    // may wait this long for its first byte.
    if (request.isForData || !isGet) throw timeout
    SystemClock.sleep(RETRY_AFTER_MS)
    return chain.withReadTimeout(30, SECONDS).proceed(request)
  }
}

/** Images and videos would fill the cache. */
private fun cacheOnlyData(chain: Interceptor.Chain): Response {
  val response = chain.proceed(chain.request())
  // The response to a check of a cached one has no type.
  val type = response.body?.contentType()
  if (type == null || type.subtype == "json") return response
  return response.newBuilder().header("Cache-Control", "no-store").build()
}
