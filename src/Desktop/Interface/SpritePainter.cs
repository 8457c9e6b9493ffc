using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Desktop.Interface;

/// <summary>Paints sprites once at their exact size, and puts them on the window as textured quads.</summary>
sealed class SpritePainter : IPainter
{
    // The first use of a page's memory takes a while, so a small page makes a frame only a little late.
    const int PageSize = 1024;

    // Larger sprites have a page of their own.
    const int SharedWidth = 1024;
    const int SharedHeight = 420;

    // Several threads paint a large sprite, a strip of so many pixels each.
    const int StripPixels = 1 << 17;

    // Sprites grow with the window, and so does the room for them.
    const long BytesPerWindowPixel = 48;
    const long LeastMemory = 64 << 20;
    const long MostMemory = 256 << 20;

    readonly Dictionary<Sprite, (SpriteSheet Page, Rectangle Box)> places = [];
    readonly HashSet<Sprite> missing = [];
    readonly List<SpriteSheet> pages = [];
    SpriteSheet? pageWithRoom;
    long frame;

    public void Draw(ReadOnlySpan<Quad> quads)
    {
        frame++;
        foreach (var quad in quads)
            if (places.TryGetValue(quad.Sprite, out var place))
                place.Page.LastFrame = frame; // marked now, because making room for the missing ones might forget it otherwise
            else
                missing.Add(quad.Sprite);
        if (missing.Count > 0)
            PaintMissing();

        var window = new SKRectI(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var clip = window;
        BeginPixels(window);
        foreach (var quad in quads)
        {
            if (quad.Clip != clip)
            {
                clip = quad.Clip;
                Clip(clip, window);
            }
            var (page, box) = places[quad.Sprite];
            var place = new Rectangle(quad.X, quad.Y, quad.Sprite.Width, quad.Sprite.Height);
            Raylib.DrawTexturePro(page.Texture, box, place, default, 0, new Color(quad.Seen, quad.Seen, quad.Seen, quad.Seen));
        }
        if (clip != window)
            Clip(window, window);
        EndPixels();
    }

    public void ForgetAll()
    {
        foreach (var page in pages)
            Raylib.UnloadTexture(page.Texture);
        pages.Clear();
        places.Clear();
        pageWithRoom = null;
    }

    /// <summary>From here on, one unit is one pixel, even on screens that count their windows in larger units.</summary>
    static void BeginPixels(SKRectI window)
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DrawRenderBatchActive();
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.PushMatrix();
        Rlgl.LoadIdentity();
        Rlgl.Ortho(0, window.Width, window.Height, 0, 0, 1);
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.LoadIdentity(); // the old matrix isn't kept, because it would stay in force; each frame begins with a new one
    }

    static void EndPixels()
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.PopMatrix();
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Raylib.EndBlendMode();
    }

    static void Clip(SKRectI clip, SKRectI window)
    {
        Rlgl.DrawRenderBatchActive();
        if (clip == window)
            Rlgl.DisableScissorTest();
        else
        {
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(clip.Left, window.Height - clip.Bottom, clip.Width, clip.Height);
        }
    }

    void PaintMissing()
    {
        ForgetOld();
        var sprites = missing.ToArray();
        var bitmaps = Array.ConvertAll(sprites, Blank);
        var strips = StripsOf(bitmaps);
        SharedWork.Do(strips.Count, i => Paint(sprites[strips[i].Sprite], bitmaps[strips[i].Sprite], strips[i].Part));
        for (int i = 0; i < sprites.Length; i++)
        {
            var (page, place) = Place(bitmaps[i].Width, bitmaps[i].Height, isStretched: sprites[i].Stretch > 1);
            page.Upload(bitmaps[i], place);
            places[sprites[i]] = (page, new(place, bitmaps[i].Width, bitmaps[i].Height));
            bitmaps[i].Dispose();
        }
        missing.Clear();
    }

    static SKBitmap Blank(Sprite sprite)
    {
        int width = (sprite.Width + sprite.Stretch - 1) / sprite.Stretch;
        int height = (sprite.Height + sprite.Stretch - 1) / sprite.Stretch;
        return new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    static List<(int Sprite, SKRectI Part)> StripsOf(SKBitmap[] bitmaps)
    {
        var strips = new List<(int, SKRectI)>();
        for (int i = 0; i < bitmaps.Length; i++)
        {
            int rows = Math.Max(StripPixels / bitmaps[i].Width, 1);
            for (int top = 0; top < bitmaps[i].Height; top += rows)
                strips.Add((i, new(0, top, bitmaps[i].Width, Math.Min(top + rows, bitmaps[i].Height))));
        }
        return strips;
    }

    static void Paint(Sprite sprite, SKBitmap bitmap, SKRectI part)
    {
        using var surface = SKSurface.Create(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        var canvas = surface.Canvas;
        canvas.ClipRect(part);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(bitmap.Width / (float)sprite.Width, bitmap.Height / (float)sprite.Height);
        sprite.Paint(canvas);
    }

    (SpriteSheet, Vector2) Place(int width, int height, bool isStretched)
    {
        bool isShared = !isStretched && width <= SharedWidth && height <= SharedHeight;
        if (isShared && pageWithRoom != null && pageWithRoom.TryPlace(width, height, out var place))
            return (pageWithRoom, place);
        var page = isShared ? new SpriteSheet(PageSize, PageSize) : new SpriteSheet(width, height, isStretched);
        page.TryPlace(width, height, out place);
        page.LastFrame = frame;
        pages.Add(page);
        if (isShared)
            pageWithRoom = page;
        return (page, place);
    }

    /// <summary>When memory runs out, the pages that haven't been shown for longest are forgotten.</summary>
    void ForgetOld()
    {
        long limit = Math.Clamp(BytesPerWindowPixel * Raylib.GetRenderWidth() * Raylib.GetRenderHeight(), LeastMemory, MostMemory);
        long memory = pages.Sum(static p => p.Bytes);
        if (memory < limit)
            return;
        foreach (var page in pages.Where(p => p.LastFrame < frame - 1).OrderBy(static p => p.LastFrame).ToList())
        {
            if (memory < limit / 2)
                break;
            memory -= page.Bytes;
            foreach (var sprite in places.Where(p => p.Value.Page == page).Select(static p => p.Key).ToList())
                places.Remove(sprite);
            Raylib.UnloadTexture(page.Texture);
            pages.Remove(page);
            if (pageWithRoom == page)
                pageWithRoom = null;
        }
    }
}
