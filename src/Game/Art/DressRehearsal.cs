using System.Numerics;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>
/// The next scene as one picture. It is drawn once behind the loading page, so that nothing in the scene is drawn for the first time.
/// </summary>
public static class DressRehearsal
{
    // In world units.
    const float Gap = 7;

    // One row stands near the eye and one far away, because people are drawn differently there.
    const float NearRow = -160;
    const float FarRow = 160;

    public static readonly Vector3 NearEye = new(0, 17, -200);
    public static readonly Vector3 HighEye = new(0, 200, -900);

    /// <summary>Sees no horizon, so that the turf is drawn in a simpler way.</summary>
    public static readonly Vector3 SteepEye = new(0, 200, -120);

    public static readonly Vector3 Middle = new(0, 17, 0);

    // As large as the picture of the runners, which a match shows over its own.
    static readonly Vector2 insetSize = new(0.47f, 0.163f);

    // Things of one colour have the smallest pictures, and rooms and benches have wide ones without a relief. Some mirror.
    static readonly BodyModel[] things =
    [
        Thing(Plain(1, 1), Plain(1, 1)),
        Thing(Plain(4, 4), Plain(2, 2)),
        Thing(Plain(8, 3), Plain(1, 1)),
        Thing(Plain(8, 4), Plain(1, 1)),
        Thing(Plain(4, 4), Plain(2, 2), gloss: byte.MaxValue),
        Thing(Plain(8, 4), Plain(1, 1), gloss: byte.MaxValue),
    ];

    internal static View Of(Ground ground, Light light, IReadOnlyList<BodyModel> people)
    {
        var view = new View
        {
            Ground = ground,
            Light = light,
            BigScreen = ScoreScreen.Idle,
        };
        for (int i = 0; i < people.Count; i++)
        {
            var figure = new Figure(people[i]);
            var place = new Vector3((i / 2 - people.Count / 4f) * Gap, 0, i % 2 == 0 ? NearRow : FarRow);
            new Pose().ToPalette(Matrix4x4.CreateTranslation(place), figure.Palette);
            view.Figures.Add(figure);
        }
        foreach (var thing in things)
            view.Props.Add(new(thing) { Place = Matrix4x4.CreateTranslation(Middle) });
        var before = NearEye + Vector3.UnitZ * 20;
        foreach (bool dims in (ReadOnlySpan<bool>)[false, true])
            view.Trails.Add(new() { Points = [before, before + Vector3.UnitX], Dims = dims });
        view.Particles.Add(new(before, Vector3.UnitY, Width: 1, Vector4.One, Glows: true));
        var inset = new Inset { Size = insetSize, Visible = true };
        inset.Camera.Position = HighEye;
        inset.Camera.LookAt(Middle);
        view.Insets.Add(inset);
        return view;
    }

    static BodyModel Thing(PictureData albedo, PictureData relief, byte gloss = 0)
    {
        Vertex corner = new() { Material = new(gloss, 0, 0, 0) };
        return new([new([corner, corner, corner], [0, 1, 2])], albedo, relief);
    }

    static PictureData Plain(int width, int height) => new(width, height, new byte[width * height * 4]);
}
