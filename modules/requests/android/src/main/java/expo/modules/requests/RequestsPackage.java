package expo.modules.requests;

import android.app.Application;
import android.content.Context;
import com.facebook.react.modules.network.NetworkingModule;
import expo.modules.core.interfaces.ApplicationLifecycleListener;
import expo.modules.core.interfaces.Package;
import java.io.IOException;
import java.net.ProtocolException;
import java.util.Collections;
import java.util.List;
import java.util.concurrent.TimeUnit;
import okhttp3.Interceptor;
import okhttp3.Request;
import okhttp3.Response;

/** How the requests of the script go out. */
public class RequestsPackage implements Package {
  /** While a large file goes out on a slow line, an answer may take this long. */
  private static final long LONGEST_SILENCE_S = 60;

  @Override
  public List<ApplicationLifecycleListener> createApplicationLifecycleListeners(Context context) {
    return Collections.singletonList(new ApplicationLifecycleListener() {
      @Override
      public void onCreate(Application application) {
        NetworkingModule.setCustomClientBuilder(builder -> builder
            // A connection may die without a word, and all requests would wait on it in vain for a quarter of an hour.
            .pingInterval(LONGEST_SILENCE_S, TimeUnit.SECONDS)
            .addNetworkInterceptor(RequestsPackage::sendOnce));
      }
    });
  }

  /**
   * The client repeats a request by itself when a connection that it has used before breaks ahead of the answer. The
   * server may have done the work by then, and a message or an order would be there twice. So only what reads is
   * repeated, and of the rest the script hears that no answer came.
   */
  private static Response sendOnce(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    try {
      return chain.proceed(request);
    } catch (IOException error) {
      if (request.method().equals("GET")) throw error;
      // After this kind of failure the client gives up.
      throw (IOException) new ProtocolException(error.toString()).initCause(error);
    }
  }
}
