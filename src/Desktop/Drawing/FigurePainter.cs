using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws people and things, each as finely as its size in the picture requires.</summary>
sealed class FigurePainter(GpuStore store)
{
    const float PersonHeight = 18;

    // A body's meshes get coarser from level to level. These are the least heights in pixels for each level but the last.
    static readonly float[] pixelsForLevel = [420, 190, 62];
    static readonly float[] pixelsInAHurry = [800, 190, 62];

    // At each level of graphics, a body counts as so many times smaller.
    static readonly float[] smallerAtQuality = [1.5f, 1, 0.7f];
    static readonly float[] smallerInAHurry = [2, 2, 1.4f];

    // Up to this level, a body is near.
    const int LastNearLevel = 1;

    readonly Predicate<BodyModel> canDraw = store.HasPicturesOf;
    readonly RigidPalette rigid = new();
    readonly Vector4[] bends = new Vector4[2];
    Figure[] seen = [];
    float[] distances = [];
    ShaderProgram? current;

    /// <summary>Whether vertices cost little, as on a graphics card and in pictures that are taken one by one.</summary>
    public bool HasTime { get; set; }

    /// <summary>Whether people have their pictures in full size, which only a graphics card has the memory for.</summary>
    public bool HasFullPictures { get; set; }

    /// <summary>Whether at least people who are near have their pictures in full size.</summary>
    public bool HasFullPicturesNearBy { get; set; }

    Sampling Skin => Sampling.Crisp | (HasFullPictures ? Sampling.Repeat : Sampling.Coarse);

    public void Draw(in Shot shot, Focus focus)
    {
        current = null;
        foreach (var figure in NearestFirst(shot))
        {
            if (!Request(figure.Body))
                continue;
            var (sharp, soft) = shot.Presence.Of(shot.Camera, figure);
            float share = focus switch
            {
                Focus.Sharp => sharp,
                Focus.Blurred => soft,
                _ => MathF.Min(sharp + soft, 1),
            };
            if (share > 0)
                Draw(shot, figure, share, isBlurred: focus == Focus.Blurred);
        }
        Rlgl.SetCullFace(0);
        foreach (var prop in shot.View.Props)
        {
            if (!IsSeen(shot, prop, focus))
                continue;
            Use(prop.Body.HasMetal ? shot.Shaders.Metal : shot.Shaders.Figure).Set("palette", rigid.At(prop.Place));
            Draw(prop.Body, Level(shot, prop.Place.Translation, isBlurred: focus == Focus.Blurred, Enlarged(prop)));
        }
    }

    /// <param name="share">How much of him is seen, from 0 to 1, while he goes out of focus or comes into it.</param>
    void Draw(in Shot shot, Figure figure, float share, bool isBlurred)
    {
        int level = Level(shot, figure.Joint(Bone.Pelvis), isBlurred);
        var program = Use(
            share < 1 ? shot.Shaders.FadingFigure
            : level > LastNearLevel ? shot.Shaders.FarFigure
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

    bool IsSeen(in Shot shot, Prop prop, Focus focus)
    {
        if (!prop.Visible || !Request(prop.Body) || !shot.Lens.Sees(prop.Place.Translation, prop.Radius))
            return false;
        if (prop.IsAlwaysSeen)
            return focus != Focus.Blurred;
        float distance = Vector3.Distance(prop.Place.Translation, shot.Lens.Eye);
        return !Visibility.IsLeftOut(shot, prop) && focus.Includes(distance, shot.Camera);
    }

    ShaderProgram Use(ShaderProgram program)
    {
        if (program != current)
            program.Use();
        current = program;
        return program;
    }

    // In this order, what people hide of others behind them costs nothing.
    ReadOnlySpan<Figure> NearestFirst(in Shot shot)
    {
        var figures = shot.View.Figures;
        if (seen.Length < figures.Count)
            (seen, distances) = (new Figure[figures.Count], new float[figures.Count]);
        int count = 0;
        foreach (var figure in figures)
            if (Visibility.IsSeen(shot, figure, out float distance))
                (seen[count], distances[count++]) = (figure, distance);
        Array.Sort(distances, seen, 0, count);
        Array.Clear(seen, count, seen.Length - count); // otherwise the clothes of people who have left would be kept
        return seen.AsSpan(0, count);
    }

    void Draw(BodyModel body, int level)
    {
        bool hasFullPicture = HasFullPicturesNearBy && level <= LastNearLevel && store.Request(body.Albedo, Sampling.Crisp);
        store.Picture(body.Albedo, hasFullPicture ? Sampling.Crisp : Skin).Bind(0);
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
        var leastPixels = HasTime ? pixelsForLevel : pixelsInAHurry;
        var smaller = HasTime ? smallerAtQuality : smallerInAHurry;
        float pixels = shot.Lens.Pixels(place, PersonHeight * enlarged) / smaller[(int)shot.Quality];
        if (isBlurred)
            pixels /= Backdrop.Shrink;
        int level = 0;
        while (level < leastPixels.Length && pixels < leastPixels[level])
            level++;
        return level;
    }

    /// <summary>Requests both pictures of a body at once. Returns whether they have arrived.</summary>
    public bool Request(BodyModel body)
    {
        bool isHere = store.Request(body.Albedo, Skin);
        isHere &= store.Request(body.Relief);
        return isHere;
    }

    public bool Request(View view)
    {
        bool isHere = true;
        foreach (var figure in view.Figures)
            isHere &= Request(figure.Body);
        foreach (var prop in view.Props)
            isHere &= Request(prop.Body);
        return isHere;
    }

    public bool RequestForCloseUp(BodyModel body)
    {
        bool isHere = Request(body);
        if (HasFullPicturesNearBy)
            isHere &= store.Request(body.Albedo, Sampling.Crisp);
        isHere &= store.Request(body.Levels[0]);
        return isHere;
    }

    /// <summary>A cut may bring anybody into the picture, and he mustn't appear some frames late.</summary>
    public void KeepReady(View view)
    {
        view.CanDraw = canDraw;
        foreach (var figure in view.Figures)
            Request(figure.Body);
        foreach (var prop in view.Props)
            Request(prop.Body);
        foreach (var body in view.Expected)
            Request(body);
    }
}
