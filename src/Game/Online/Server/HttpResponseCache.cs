namespace LumoGame;

public sealed class HttpResponseCache : Singleton<HttpResponseCache>
{
    public void PreRequest() { }
}
