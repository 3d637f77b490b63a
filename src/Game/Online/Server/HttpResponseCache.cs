/*
 * Gives callers one shared object whose PreRequest call changes nothing.
 */
namespace LumoGame;

[StandsReady]
public sealed class HttpResponseCache : Singleton<HttpResponseCache>
{
    public void PreRequest() { }
}
