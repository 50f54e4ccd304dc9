/*
 * Checks the web requests that Lua scripts make through WWWUtil, against a local WebPeer. The
 * constructor lays out the files to serve and defines the Lua function got, which stores an answer
 * in the global "result". A test starts a request from Lua and runs until that global is set. Each
 * test has its own Lua state, so no earlier result is left in it.
 */
using System.Text;
using Client.Tests.res;
using Engine;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class WWWUtilTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly WebPeer web = new();
    private readonly LuaState state = new(new LuaReader());

    public WWWUtilTests()
    {
        web.Files["/text"] = Encoding.UTF8.GetBytes("灯屿");
        web.Files["/picture.png"] = Pictures.Wide(7);
        // A path with null is answered with status 404.
        web.Files["/gone.png"] = web.Files["/gone"] = null;
        state.Register();
        state.Start();
        state.Set("web", web.Url);
        // An answer is either a text or a picture. For a picture the width is stored, so one
        // comparison serves both.
        state.DoString("www = zub.util.WWWUtil  function got(answer) result = type(answer) == 'string' and answer or answer.Texture.Width end");
    }

    public void Dispose()
    {
        state.Dispose();
        web.Dispose();
        frames.Dispose();
    }

    /// <summary>
    /// After a failure GetUrl answers with an empty text, PostUrlDic with the reason and GetTexture
    /// with nil, but the callback always comes. Lua numbers arrive as double, hence 7.0.
    /// </summary>
    [Theory]
    [InlineData("www.GetUrl(web .. 'text', got)", "灯屿")]
    [InlineData("www.GetUrl(web .. 'gone', got)", "")]
    [InlineData("www.GetUrl('http://127.0.0.1:1/', got)", "")]
    [InlineData("www.GetUrl(web .. 'picture.png', got)", 7.0)]
    [InlineData("www.GetUrl(web .. 'gone.png', got)", "")]
    [InlineData("www.GetUrl2(web .. 'text', 3, got)", "灯屿")]
    [InlineData("www.PostUrlDic(web .. 'text', {name = 'a b', count = 2}, got)", "灯屿")]
    [InlineData("www.PostUrlDic(web .. 'gone', {}, got)", "HTTP status 404")]
    [InlineData("www.GetTexture(web .. 'picture.png', function(texture) result = texture.Width end)", 7.0)]
    [InlineData("www.GetTexture(web .. 'text', function(texture) result = texture == nil end)", true)]
    public void Scripts_get_an_answer_to_every_request(string request, object answer)
    {
        state.DoString(request);
        Store.Until(() => state.Get("result") != null);
        Assert.Equal(answer, state.Get("result"));
    }

    [Fact]
    public void A_form_carries_the_texts_of_the_table()
    {
        // The ampersand must be escaped, or it would end the field.
        state.DoString("www.PostUrlDic(web .. 'form', {name = '灯 &'}, got)");
        Store.Until(() => state.Get("result") != null);
        Assert.Equal(["/form name=%E7%81%AF+%26"], web.Bodies);
    }

    [Fact]
    public void A_silent_host_is_given_up_after_its_time()
    {
        // The answer would take weeks, so the request can only end by the limit given as the
        // second argument of GetUrl2.
        using var silent = new WebPeer(answerMs: int.MaxValue);
        state.Set("silent", silent.Url);
        state.DoString("www.GetUrl2(silent, 1, got)");
        Store.Until(() => state.Get("result") != null);
        Assert.Equal("", state.Get("result"));
    }
}
