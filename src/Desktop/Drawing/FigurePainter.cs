using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws people and things, each as finely as its size in the picture requires.</summary>
sealed class FigurePainter(GpuStore store)
{
    const float Reach = 16;

    // A body at least this many pixels tall gets the level, and smaller ones get the last.
    static readonly float[] pixelsForLevel = [420, 190, 62];
    static readonly float[] pixelsInAHurry = [800, 190, 62];

    static readonly float[] coarserBy = [1.5f, 1, 0.7f];
    static readonly float[] coarserInAHurry = [2, 2, 1.4f];

    const int LastNearLevel = 1;

    readonly Predicate<BodyModel> canDraw = store.HasPicturesOf;
    readonly Vector4[] still = new Vector4[Skeleton.Count * 3];
    readonly Vector4[] bends = new Vector4[2];
    Figure[] seen = [];
    float[] distances = [];
    ShaderProgram? current;

    public void Draw(in Shot shot, float from = 0, float until = float.MaxValue)
    {
        current = null;
        foreach (var figure in NearestFirst(shot))
        {
            if (!Request(figure.Body))
                continue;
            var (sharp, soft) = shot.Presence.Of(shot.Camera, figure);
            float share =
                from > 0 ? soft
                : until < float.MaxValue ? sharp
                : MathF.Min(sharp + soft, 1);
            if (share > 0)
                Draw(shot, figure, share, isBlurred: from > 0);
        }
        Rlgl.SetCullFace(0);
        foreach (var prop in shot.View.Props)
            if (IsSeen(shot, prop, from, until))
            {
                Use(prop.Body.HasMetal ? shot.Shaders.Metal : shot.Shaders.Figure).Set("palette", Still(prop.Place));
                Draw(prop.Body, Level(shot, prop.Place.Translation, isBlurred: from > 0, Enlarged(prop)));
            }
    }

    void Draw(in Shot shot, Figure figure, float share, bool isBlurred)
    {
        int level = Level(shot, figure.Joint(Bone.Pelvis), isBlurred);
        var program = Use(
            share < 1 ? shot.Shaders.FadingFigure
            : level >= 2 ? shot.Shaders.FarFigure
            : shot.Shaders.Figure
        );
        if (share < 1)
            program.Set("share", new Vector4(share));
        Rlgl.SetCullFace(figure.Mirrored ? 1 : 0);
        program.Set("palette", figure.Palette);
        LimbBends.Read(figure, bends);
        program.Set("bends", bends);
        Draw(figure.Body, level);
        if (figure.Held is not { } held || !Request(held))
            return;
        if (held.HasMetal && share >= 1)
            Use(shot.Shaders.Metal).Set("palette", figure.Palette);
        Draw(held, level);
    }

    bool IsSeen(in Shot shot, Prop prop, float from, float until)
    {
        var place = prop.Place.Translation;
        float away = Vector3.Distance(place, shot.Lens.Eye);
        return prop.Visible
            && Request(prop.Body)
            && (prop.IsAlwaysSeen ? from <= 0 : away >= Math.Max(from, Nearest(shot, prop)) && away < until)
            && shot.Lens.Sees(place, prop.Radius);
    }

    ShaderProgram Use(ShaderProgram program)
    {
        if (program != current)
            (current = program).Use();
        return program;
    }

    // What the nearest people hide of others then costs nothing.
    ReadOnlySpan<Figure> NearestFirst(in Shot shot)
    {
        var figures = shot.View.Figures;
        if (seen.Length < figures.Count)
            (seen, distances) = (new Figure[figures.Count], new float[figures.Count]);
        int count = 0;
        foreach (var figure in figures)
            if (IsSeen(shot, figure, out float away))
                (seen[count], distances[count++]) = (figure, away);
        Array.Sort(distances, seen, 0, count);
        Array.Clear(seen, count, seen.Length - count); // otherwise the clothes of people who have left would be kept
        return seen.AsSpan(0, count);
    }

    /// <summary>
    /// A circle on the ground around what matters in the picture: the nearest person or thing, and everything that isn't much farther away.
    /// </summary>
    public static (Vector3 Middle, float Reach) Gathering(in Shot shot, float muchFarther, float farthest)
    {
        const float shadow = 16;
        float nearest = float.MaxValue;
        foreach (var figure in shot.View.Figures)
            if (IsSeen(shot, figure, out float away))
                nearest = Math.Min(nearest, away);
        foreach (var prop in shot.View.Props)
            if (IsSeen(shot, prop, out float away))
                nearest = Math.Min(nearest, away);
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        void Take(Vector3 place)
        {
            low = Vector3.Min(low, place);
            high = Vector3.Max(high, place);
        }
        foreach (var figure in shot.View.Figures)
            if (IsSeen(shot, figure, out float away) && away <= nearest * muchFarther)
                Take(figure.Joint(Bone.Pelvis));
        foreach (var prop in shot.View.Props)
            if (IsSeen(shot, prop, out float away) && away <= nearest * muchFarther)
                Take(prop.Place.Translation);
        if (low.X > high.X)
            return (Vector3.Zero, farthest);
        var half = (high - low) / 2;
        return ((low + half) with { Y = MathF.Max(low.Y - Reach, 0) }, Math.Min(Math.Max(half.X, half.Z) + shadow, farthest));
    }

    static bool IsSeen(in Shot shot, Prop prop, out float away)
    {
        var place = prop.Place.Translation;
        away = Vector3.Distance(place, shot.Lens.Eye);
        return prop.Visible && away >= Nearest(shot, prop) && shot.Lens.Sees(place, 1);
    }

    // A stump hides less than a man does, so it may be nearer.
    static float Nearest(in Shot shot, Prop prop) => prop.IsAlwaysSeen ? 0 : shot.Camera.NearestPerson / 2;

    static bool IsSeen(in Shot shot, Figure figure, out float away)
    {
        var hips = figure.Joint(Bone.Pelvis);
        away = Vector3.Distance(hips, shot.Lens.Eye);
        return figure.Visible && shot.Presence.Of(shot.Camera, figure) != Presence.Shares.None && shot.Lens.Sees(hips, Reach);
    }

    /// <summary>Whether somebody is left out of the picture. He then casts no shadow into it either.</summary>
    public static bool IsLeftOut(in Shot shot, Figure figure) => shot.Presence.Of(shot.Camera, figure) == Presence.Shares.None;

    public static bool IsLeftOut(in Shot shot, Prop prop) => Vector3.Distance(prop.Place.Translation, shot.Lens.Eye) < Nearest(shot, prop);

    // A person and his shadow on the ground lie in a ball around the middle between them.
    static bool ShadesPicture(in Shot shot, Vector3 hips)
    {
        var key = shot.View.Light.Key;
        var down = key * (hips.Y / MathF.Max(key.Y, 0.05f) / 2);
        return shot.Lens.Sees(hips - down, down.Length() + Reach / MathF.Max(key.Y, 0.3f));
    }

    /// <summary>Draws only how far away everybody is from the key light.</summary>
    /// <param name="without">People well inside this circle have been drawn already.</param>
    public void DrawDepth(in Shot shot, (Vector3 Spot, float Reach) around, (Vector3 Spot, float Reach) without = default)
    {
        const float shade = 20;
        var (spot, reach) = around;
        bool IsDrawn(Vector3 place) => Vector3.Distance(place, without.Spot) < without.Reach - shade;
        shot.Shaders.Depth.Use();
        foreach (var figure in shot.View.Figures)
        {
            var hips = figure.Joint(Bone.Pelvis);
            if (!figure.Visible || Vector3.Distance(hips, spot) > reach * 1.5f + 30 || IsDrawn(hips) || !store.HasPicturesOf(figure.Body))
                continue;
            if (IsLeftOut(shot, figure) || !ShadesPicture(shot, hips))
                continue;
            shot.Shaders.Depth.Set("palette", figure.Palette);
            store.Mesh(figure.Body.Levels[^1]).Draw();
            if (figure.Held is { } held)
                store.Mesh(held.Levels[^1]).Draw();
        }
        foreach (var prop in shot.View.Props)
        {
            var place = prop.Place.Translation;
            if (!prop.Visible || Vector3.Distance(place, spot) > reach * 1.5f || IsDrawn(place) || IsLeftOut(shot, prop))
                continue;
            shot.Shaders.Depth.Set("palette", Still(prop.Place));
            store.Mesh(prop.Body.Levels[^1]).Draw();
        }
    }

    /// <summary>A cut may bring anybody into the picture, and he mustn't appear some frames late.</summary>
    public void KeepReady(View view)
    {
        view.CanDraw = canDraw;
        foreach (var figure in view.Figures)
            KeepReady(figure.Body);
        foreach (var prop in view.Props)
            KeepReady(prop.Body);
        foreach (var body in view.Expected)
            KeepReady(body);
    }

    /// <summary>Whether people have their pictures in full size, which only a graphics card has the memory for.</summary>
    public bool IsFine { get; set; }

    /// <summary>Whether vertices cost little, as on a graphics card and in pictures that are taken one by one.</summary>
    public bool HasTime { get; set; }

    /// <summary>Whether at least people who are large in the picture have them.</summary>
    public bool IsFineFromNear { get; set; }

    Sampling Skin => Sampling.Crisp | (IsFine ? Sampling.Repeat : Sampling.Coarse);

    /// <summary>Requests both pictures of a body at once. Returns whether they have arrived.</summary>
    public bool Request(BodyModel body) => store.Request(body.Albedo, Skin) & store.Request(body.Relief);

    public bool Request(View view)
    {
        bool isHere = true;
        foreach (var figure in view.Figures)
            isHere &= Request(figure.Body);
        foreach (var prop in view.Props)
            isHere &= Request(prop.Body);
        return isHere;
    }

    public bool RequestForCloseUp(BodyModel body) =>
        Request(body) & (!IsFineFromNear || store.Request(body.Albedo, Sampling.Crisp)) & store.Request(body.Levels[0]);

    void KeepReady(BodyModel body)
    {
        if (!Request(body))
            return;
        store.Picture(body.Albedo, Skin);
        store.Picture(body.Relief);
    }

    void Draw(BodyModel body, int level)
    {
        bool isFine = IsFineFromNear && level <= LastNearLevel && store.Request(body.Albedo, Sampling.Crisp);
        store.Picture(body.Albedo, isFine ? Sampling.Crisp : Skin).Bind(0);
        store.Picture(body.Relief).Bind(1);
        level = Math.Min(level, body.Levels.Length - 1);
        while (!store.Request(body.Levels[level]))
            level++; // a coarser one is used until the finest comes from the disk
        store.Mesh(body.Levels[level]).Draw();
    }

    /// <summary>A ball far away is drawn many times as large as it is, so its corners could be seen.</summary>
    static float Enlarged(Prop prop) => Vector3.TransformNormal(Vector3.UnitX, prop.Place).Length();

    int Level(in Shot shot, Vector3 place, bool isBlurred, float enlarged = 1)
    {
        var pixels = HasTime ? pixelsForLevel : pixelsInAHurry;
        float tall = shot.Lens.Pixels(place, 18 * enlarged) / (HasTime ? coarserBy : coarserInAHurry)[(int)shot.Quality];
        if (isBlurred)
            tall /= Backdrop.Shrink;
        int level = 0;
        while (level < pixels.Length && tall < pixels[level])
            level++;
        return level;
    }

    // All bones go to the thing's own place, so it doesn't matter to which of them a vertex belongs.
    Vector4[] Still(in Matrix4x4 m)
    {
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41);
        Vector4 y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43);
        for (int i = 0; i < still.Length; i += 3)
            (still[i], still[i + 1], still[i + 2]) = (x, y, z);
        return still;
    }
}
