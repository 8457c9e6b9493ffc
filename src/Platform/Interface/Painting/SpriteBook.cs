namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Finds the one sprite for each look and size. Asking for a known one allocates nothing.</summary>
sealed class SpriteBook
{
    const int MostSprites = 3000;
    const int UnseenFrames = 600;

    readonly Dictionary<Type, IShelf> shelves = [];
    long frame;
    int count;

    interface IShelf
    {
        int RemoveOlder(long frame);
    }

    sealed class Shelf<TLook> : Dictionary<(TLook, int, int), Sprite>, IShelf
        where TLook : ILook
    {
        public int RemoveOlder(long frame)
        {
            int before = Count;
            foreach (var (key, sprite) in this)
                if (sprite.LastFrame < frame)
                    Remove(key);
            return before - Count;
        }
    }

    public Sprite Find<TLook>(in TLook look, int width, int height, float scale)
        where TLook : ILook
    {
        if (!shelves.TryGetValue(typeof(TLook), out var shelf))
            shelves[typeof(TLook)] = shelf = new Shelf<TLook>();
        var sprites = (Shelf<TLook>)shelf;
        if (!sprites.TryGetValue((look, width, height), out var sprite))
        {
            int bleed = (int)MathF.Ceiling(TLook.Bleed * scale);
            sprites[(look, width, height)] = sprite = new(look, width, height, bleed, scale, TLook.Stretch, TLook.IsOpaque);
            count++;
        }
        sprite.LastFrame = frame;
        return sprite;
    }

    /// <summary>Call this once a frame. When there are many looks, those that nobody showed for ten seconds are forgotten.</summary>
    public void EndFrame()
    {
        frame++;
        if (count < MostSprites || frame % UnseenFrames != 0)
            return;
        foreach (var shelf in shelves.Values)
            count -= shelf.RemoveOlder(frame - UnseenFrames);
    }

    public void Clear()
    {
        shelves.Clear();
        count = 0;
    }
}
