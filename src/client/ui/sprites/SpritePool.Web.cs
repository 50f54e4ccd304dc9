/*
 * Shows pictures by their url and keeps them in httpSpDict, or keeps the url in httpSpNoList after
 * a failure. SetHttpSprite answers from these two or starts a request; TakeWebPicture stores the
 * result and hands it to Show. The waiting table, shared with the package loads, holds each
 * image's newest request, so a late answer can't replace a newer picture.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using zub.util;

namespace zub.ui.common;

/// <summary>Pictures from the web.</summary>
public sealed partial class SpritePool
{
    /// <summary>Shows a picture from the web. An address that failed is not asked again until the failures are forgotten.</summary>
    public void SetHttpSprite(string url, Image? img, bool setNativeSize)
    {
        StartSweep();
        if (httpSpNoList.Contains(url))
        {
            if (img.Alive()) waiting.Remove(img);
            return;
        }
        if (httpSpDict.TryGetValue(url, out var known))
        {
            if (!img.Alive()) return;
            waiting.Remove(img);
            Show(known, img, setNativeSize);
            return;
        }
        var request = new object();
        if (img.Alive()) waiting.AddOrUpdate(img, request);
        // The ticks make the requested address differ from earlier ones, while the dictionary and
        // the failure set go by the plain url.
        var fresh = url + "?t=" + DateTime.Now.Ticks.ToString(CultureInfo.InvariantCulture);
        WWWUtil.GetTexture(fresh, texture => TakeWebPicture(url, texture, img, setNativeSize, request));
    }

    public void ClearHttpNoList() => httpSpNoList.Clear();

    /// <summary>Lets an address be loaded anew; whoever shows its picture goes on showing it.</summary>
    public void ClearHttpSprite(string url) => httpSpDict.Remove(url);

    private void TakeWebPicture(string url, Texture? texture, Image? img, bool setNativeSize, object request)
    {
        if (texture == null)
        {
            httpSpNoList.Add(url);
            return;
        }
        // Two requests for one url may be under way together; the second to arrive uses the first
        // one's item.
        if (!httpSpDict.TryGetValue(url, out var item))
        {
            var sprite = new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f));
            httpSpDict[url] = item = new PictureItem<Sprite, Image>(sprite);
        }
        // The picture stays stored even if the image is gone, was forgotten or has asked for
        // another since.
        if (!img.Alive() || !waiting.TryGetValue(img, out var latest) || latest != request) return;
        waiting.Remove(img);
        Show(item, img, setNativeSize);
    }

    private static void Show(PictureItem<Sprite, Image> item, Image img, bool setNativeSize)
    {
        item.AddUser(img);
        Set(img, item.Picture!, setNativeSize);
    }
}
