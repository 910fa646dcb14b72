package expo.modules.requests;

import android.app.Application;
import android.content.Context;
import com.facebook.react.modules.network.NetworkingModule;
import expo.modules.core.interfaces.ApplicationLifecycleListener;
import expo.modules.core.interfaces.Package;
import java.io.IOException;
import java.net.ProtocolException;
import java.net.Socket;
import java.net.SocketTimeoutException;
import java.util.Collections;
import java.util.List;
import java.util.concurrent.TimeUnit;
import okhttp3.Connection;
import okhttp3.Dispatcher;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Protocol;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okhttp3.internal.connection.RealConnection;
import okhttp3.internal.http2.ConnectionShutdownException;
import okhttp3.internal.http2.ErrorCode;
import okhttp3.internal.http2.StreamResetException;

/** How the requests of the script go out. */
public class RequestsPackage implements Package {
  /** While a large file goes out on a slow line, an answer may take this long. */
  private static final long LONGEST_SILENCE_S = 60;
  /** Some have only eight. Whoever leaves a screen gives up sooner, and that says nothing about the connection. */
  private static final long IN_VAIN_S = 7;

  @Override
  public List<ApplicationLifecycleListener> createApplicationLifecycleListeners(Context context) {
    return Collections.singletonList(new ApplicationLifecycleListener() {
      @Override
      public void onCreate(Application application) {
        NetworkingModule.setCustomClientBuilder(builder -> {
          // All that are built here share it.
          Dispatcher dispatcher = builder.build().dispatcher();
          builder
              // A connection may die without a word, and all requests would wait on it in vain for a quarter of an hour.
              .pingInterval(LONGEST_SILENCE_S, TimeUnit.SECONDS)
              .addInterceptor(chain -> sendBesideFiles(chain, dispatcher))
              .addNetworkInterceptor(RequestsPackage::send);
        });
      }
    });
  }

  /**
   * The client has five requests to a host under way. Every other waits for one to end, without a time limit. Files may
   * take minutes, so they take no place from the rest.
   */
  private static Response sendBesideFiles(Interceptor.Chain chain, Dispatcher dispatcher) throws IOException {
    RequestBody body = chain.request().body();
    MediaType type = body == null ? null : body.contentType();
    if (type == null || !type.type().equals("multipart")) return chain.proceed(chain.request());

    addPlaces(dispatcher, 1);
    try {
      return chain.proceed(chain.request());
    } finally {
      addPlaces(dispatcher, -1);
    }
  }

  private static synchronized void addPlaces(Dispatcher dispatcher, int count) {
    dispatcher.setMaxRequestsPerHost(dispatcher.getMaxRequestsPerHost() + count);
  }

  /** After a request that has waited in vain, the next ones take a new connection. What still runs on this one goes on. */
  private static Response send(Interceptor.Chain chain) throws IOException {
    long sentAt = System.nanoTime();
    try {
      return sendOnce(chain);
    } catch (IOException error) {
      if (System.nanoTime() - sentAt > TimeUnit.SECONDS.toNanos(IN_VAIN_S)) {
        ((RealConnection) chain.connection()).setNoNewExchanges(true);
      }
      throw error;
    }
  }

  /**
   * The client repeats a request by itself when a connection that it has used before breaks ahead of the answer. The
   * server may have done the work by then, and a message or an order would be there twice. So only what reads is
   * repeated, and what the server has surely not taken. Of the rest the script hears that no answer came.
   */
  private static Response sendOnce(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    if (request.method().equals("GET")) return chain.proceed(request);

    boolean hadEnded = closeIfEnded(chain.connection());
    try {
      // A file can be read only once, so it is left to the repetition.
      Response answer = chain.proceed(hadEnded ? request.newBuilder().get().build() : request);
      // The client takes these for a reason to repeat, too, unless it has to wait.
      return answer.code() == 408 || answer.code() == 503
          ? answer.newBuilder().header("Retry-After", "1").build()
          : answer;
    } catch (IOException error) {
      if (hadEnded || wasRefused(error)) throw error;
      // After this kind of failure the client gives up.
      throw (IOException) new ProtocolException(error.toString()).initCause(error);
    }
  }

  /** Servers end a connection that rests, some after five seconds. The client itself looks only after ten. */
  private static boolean closeIfEnded(Connection connection) throws IOException {
    // A newer protocol says so, and others may be reading.
    if (connection.protocol() != Protocol.HTTP_1_1) return false;
    Socket socket = connection.socket();
    int limit = socket.getSoTimeout();
    try {
      socket.setSoTimeout(1);
      socket.getInputStream().read();
    } catch (SocketTimeoutException isOpen) {
      socket.setSoTimeout(limit);
      return false;
    } catch (IOException isBroken) {
      // As good as ended.
    }
    socket.close();
    return true;
  }

  private static boolean wasRefused(IOException error) {
    return error instanceof ConnectionShutdownException
        || (error instanceof StreamResetException
            && ((StreamResetException) error).errorCode == ErrorCode.REFUSED_STREAM);
  }
}
