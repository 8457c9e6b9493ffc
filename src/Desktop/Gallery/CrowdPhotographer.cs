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

    // A photograph has so many times the width and height of its place on the sheet.
    const int Larger = 2;

    // From this far away, nobody's nose is larger than his ears. Lengths are world units.
    const float Distance = 600;
    const float PictureHeight = 21;

    // A little smaller than life, because raised hands would leave the picture otherwise, and a child on somebody's shoulders needs room.
    const float UsualSize = 0.93f;
    const float SizeWithChild = 0.80f;

    /// <summary>The light that a white shirt reflects, from 0 to 1.</summary>
    public const float WhiteShirt = 0.8f;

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
        CheckCards();
        var sheet = new SpectatorSheet();
        renderer.Quality = Quality.Medium;
        var (childInWhite, childInBlack) = (Dress(Fan.Child, WhiteShirt), Dress(Fan.Child, 0));
        for (int person = 0; person < Fan.All.Length; person++)
        {
            BodyModel[] inWhite = [Dress(Fan.All[person], WhiteShirt), childInWhite];
            BodyModel[] inBlack = [Dress(Fan.All[person], 0), childInBlack];
            for (int row = 0; row < SpectatorSheet.Poses; row++)
                Add(sheet, person, row, inWhite, inBlack);
        }
        return sheet.Picture;
    }

    static void CheckCards()
    {
        foreach (var (person, fan) in Fan.All.Index())
        {
            int place = fan.Brings switch
            {
                FanItem.CardWithFour => SpectatorSheet.PersonWithFour,
                FanItem.CardWithSix => SpectatorSheet.PersonWithSix,
                _ => person,
            };
            if (person != place)
                throw new InvalidOperationException($"Fan {person} has the card of fan {place}: it might be shown as in a mirror.");
        }
    }

    /// <param name="inWhite">The fan and the child, whom only some bring along, in white shirts.</param>
    /// <param name="inBlack">The same in black ones.</param>
    void Add(SpectatorSheet sheet, int person, int row, BodyModel[] inWhite, BodyModel[] inBlack)
    {
        var (clip, time) = FanPoses.Of(person, row);
        var fan = new Figure(inWhite[0]);
        Figure[] group = [fan];
        if (clip == FanPoses.CarryChild)
        {
            var child = new Figure(inWhite[1]);
            group = [fan, child];
            Pose(fan, clip, time, yaw: 0, SizeWithChild);
            Pose(child, "carried", time, yaw: 0, SizeWithChild, isLifted: true);
        }
        else
            Pose(fan, clip, time, yaw: 0.35f * MathF.Sin(person * 2.4f + row), isLifted: row < FanPoses.FirstStandingRow);
        Centre(group);
        var photoInWhite = Shoot(group);
        for (int i = 0; i < group.Length; i++)
            group[i].Body = inBlack[i];
        sheet.Add(person, row, photoInWhite, Shoot(group), Larger, Exposure);
        new FanGear(sheet, person, row, OnSheet).Put(Fan.All[person].Brings, clip, fan);
    }

    PictureData Shoot(Figure[] group)
    {
        var view = new View { Light = studio, HasHardShadows = false };
        view.Figures.AddRange(group);
        view.Camera.Position = new(0, PictureHeight / 2, Distance);
        view.Camera.LookAt(new(0, PictureHeight / 2, 0));
        view.Camera.FieldOfView = ViewAngle.Over(PictureHeight, Distance);
        view.Camera.Near = Distance / 2;
        return Snapshot.Of(view, renderer, Width * Larger, Height * Larger, isPortrait: true);
    }

    // The camera looks along −z, so +x is on the left.
    static SKPoint OnSheet(Figure figure, Bone bone)
    {
        var joint = figure.Joint(bone);
        return new((0.25f - joint.X / PictureHeight) * FanGear.DesignHeight, (1 - joint.Y / PictureHeight) * FanGear.DesignHeight);
    }

    /// <param name="isLifted">
    /// Whether the hips stay at their height, however small the body is: a child's feet don't reach the ground.
    /// </param>
    void Pose(Figure figure, string clip, float time, float yaw, float size = UsualSize, bool isLifted = false)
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
                * Matrix4x4.CreateRotationY(yaw),
            figure.Palette
        );
    }

    // The middle lies between the outermost joints, so that the game can cut them out closely.
    static void Centre(Figure[] group)
    {
        float left = float.MaxValue;
        float right = float.MinValue;
        foreach (var figure in group)
            for (var bone = Bone.Pelvis; bone < Bone.Prop; bone++)
                (left, right) = (MathF.Min(left, figure.Joint(bone).X), MathF.Max(right, figure.Joint(bone).X));
        foreach (var figure in group)
            for (int row = 0; row < figure.Palette.Length; row += 3)
                figure.Palette[row].W -= (left + right) / 2;
    }

    BodyModel Dress(Fan fan, float shirt)
    {
        string land = fan.Face[..fan.Face.IndexOf('_')];
        var costume = new Costume
        {
            Team = "",
            Shirt = new(shirt),
            Second = new(shirt * fan.SecondBrightness),
            Third = new(shirt * fan.SecondBrightness),
            Cap = fan.CapColor is { } cap ? Light(cap) : new(shirt * 0.8f),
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
