using System.Numerics;
using SkiaSharp;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>
/// Photographs every spectator in each pose, once in a white shirt and once in a black one. The difference is the shirt, which the game
/// dyes.
/// </summary>
sealed class CrowdPhotographer(Stage stage, Renderer renderer)
{
    const int Width = SpectatorSheet.Width;
    const int Height = SpectatorSheet.Height;
    const int Sharper = 2;

    // From this far away, nobody's nose is larger than his ears. Lengths are world units.
    const float Away = 600;
    const float Tall = 21;

    // A little smaller than life, because raised hands would leave the picture otherwise, and a child on somebody's shoulders needs room.
    const float Usual = 0.93f;
    const float Carrying = 0.80f;

    const float White = 0.8f;

    // The game lights and films the people once more, so the renderer's film curve must be undone.
    const float Exposure = 0.8f;

    static readonly Light studio = new()
    {
        Key = Vector3.Normalize(new(0.5f, 0.85f, 0.5f)),
        KeyColor = new(1.25f),
        RimColor = Vector3.Zero,
        EdgeColor = new(2.4f), // floodlights behind them outline hair and shoulders
        SkyColor = new(0.36f),
        GroundColor = new(0.14f),
        FillColor = new(0.16f),
        Exposure = Exposure,
        Floodlights = 0,
    };

    public PictureData Take()
    {
        var sheet = new SpectatorSheet();
        renderer.Quality = Quality.Medium;
        var (brightChild, darkChild) = (Dress(Fan.Child, White), Dress(Fan.Child, 0));
        for (int person = 0; person < Fan.All.Length; person++)
        {
            BodyModel[] inWhite = [Dress(Fan.All[person], White), brightChild];
            BodyModel[] inBlack = [Dress(Fan.All[person], 0), darkChild];
            for (int row = 0; row < SpectatorSheet.Poses; row++)
                Add(sheet, person, row, inWhite, inBlack);
        }
        return sheet.Picture;
    }

    void Add(SpectatorSheet sheet, int person, int row, BodyModel[] inWhite, BodyModel[] inBlack)
    {
        var keepsake = Fan.All[person].Brings;
        var (clip, time) = FanPoses.Of(person, row, keepsake);
        Figure[] group = [new(inWhite[0])];
        if (clip == FanPoses.Carry)
        {
            group = [group[0], new(inWhite[1])];
            Pose(group[0], clip, time, turn: 0, Carrying);
            Pose(group[1], "carried", time, turn: 0, Carrying, isLifted: true);
        }
        else
            Pose(group[0], clip, time, turn: 0.35f * MathF.Sin(person * 2.4f + row), isLifted: row < FanPoses.Seated);
        Centre(group);
        var bright = Shoot(group);
        for (int i = 0; i < group.Length; i++)
            group[i].Body = inBlack[i];
        sheet.Add(person, row, bright, Shoot(group), Sharper, Exposure);
        new FanGear(sheet, person, row, OnSheet).Put(keepsake, clip, group[0]);
    }

    PictureData Shoot(Figure[] group)
    {
        var view = new View { Light = studio, HasHardShadows = false };
        view.Figures.AddRange(group);
        view.Camera.Position = new(0, Tall / 2, Away);
        view.Camera.LookAt(new(0, Tall / 2, 0));
        view.Camera.FieldOfView = ViewAngle.Over(Tall, Away);
        view.Camera.Near = Away / 2;
        return Snapshot.Of(view, renderer, Width * Sharper, Height * Sharper, isSmooth: true);
    }

    // The camera looks along −z, so +x is on the left.
    static SKPoint OnSheet(Figure figure, Bone bone)
    {
        var joint = figure.Joint(bone);
        return new((0.25f - joint.X / Tall) * FanGear.DesignHeight, (1 - joint.Y / Tall) * FanGear.DesignHeight);
    }

    // A child's feet hang from a grown man's seat, or rest on his father's shoulders.
    void Pose(Figure figure, string clip, float time, float turn, float size = Usual, bool isLifted = false)
    {
        var pose = new Pose();
        stage.Motions[clip].PoseAt(time, pose);
        float scale = figure.Body.Scale;
        float lift = isLifted ? pose.Root.Y * (1 - scale) : 0;
        pose.ToPalette(
            Matrix4x4.CreateTranslation(-pose.Root.X, 0, -pose.Root.Z)
                * Matrix4x4.CreateScale(scale)
                * Matrix4x4.CreateTranslation(0, lift, 0)
                * Matrix4x4.CreateScale(size)
                * Matrix4x4.CreateRotationY(turn),
            figure.Palette
        );
    }

    // Between the outermost joints, so that the game can cut them out closely.
    static void Centre(Figure[] group)
    {
        float least = float.MaxValue;
        float most = float.MinValue;
        foreach (var figure in group)
            for (var bone = Bone.Pelvis; bone < Bone.Prop; bone++)
                (least, most) = (MathF.Min(least, figure.Joint(bone).X), MathF.Max(most, figure.Joint(bone).X));
        foreach (var figure in group)
            for (int row = 0; row < figure.Palette.Length; row += 3)
                figure.Palette[row].W -= (least + most) / 2;
    }

    BodyModel Dress(Fan fan, float shirt)
    {
        string land = fan.Face[..fan.Face.IndexOf('_')];
        var costume = new Costume
        {
            Team = "",
            Shirt = new(shirt),
            Second = new(shirt * fan.Second),
            Third = new(shirt * fan.Second),
            Cap = fan.Hat is { } hat ? Light(hat) : new(shirt * 0.8f),
            Trousers = Light(fan.Trousers),
            Pattern = fan.Pattern,
            IsNumbered = false,
        };
        var person = People.Of(fan.Face, land) with
        {
            HairStyle = fan.Hair,
            IsWoman = fan.IsWoman,
            Youth = fan.Youth,
            Age = fan.Age,
            Build = fan.Build,
            Height = fan.Height * (fan.IsWoman ? 0.94f : 1),
        };
        if (fan.IsWoman || fan.Youth > 0)
            person = person with { Beard = BeardStyle.Shaven };
        return stage.Bodies.Make(person, new Dress(costume, fan.Outfit) { Accessories = fan.Accessories }).With(fan.Headgear);
    }

    static Vector3 Light(int color)
    {
        var shown = new Vector3(color >> 16, color >> 8 & 255, color & 255) / 255;
        return shown * shown;
    }
}
