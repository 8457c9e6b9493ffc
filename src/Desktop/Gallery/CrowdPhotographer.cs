using System.Numerics;
using SkiaSharp;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using static Zorvanta.Game.Art.Bodies.HairStyle;

namespace Zorvanta.Desktop.Gallery;

/// <summary>
/// Photographs the spectators that fill the stands: everybody in each pose, once in a white shirt and once in a black one. What differs
/// is the shirt, which the game dyes in a team's colour.
/// </summary>
sealed class CrowdPhotographer(Stage stage, Renderer renderer)
{
    const int Width = SpectatorSheet.Width;
    const int Height = SpectatorSheet.Height;
    const int Persons = SpectatorSheet.Persons;
    const int Sharper = 2;

    // From so far away nobody's nose is larger than his ears. Lengths are world units.
    const float Away = 600;
    const float Tall = 21;

    // The film curve that the renderer ends with has to be undone, since the game lights and films the people once more.
    const float Exposure = 0.8f;

    static readonly Light studio = new()
    {
        Key = Vector3.Normalize(new(0.45f, 0.75f, 0.6f)),
        KeyColor = new(0.95f),
        RimColor = Vector3.Zero,
        SkyColor = new(0.42f),
        GroundColor = new(0.20f),
        FillColor = new(0.22f),
        Exposure = Exposure,
        Floodlights = 0,
    };

    // csharpier-ignore
    static readonly Fan[] fans =
    [
        new("IND_3_11", Crop, 0x23304A),
        new("IND_4_25", Flowing, 0x1E1E22) { IsWoman = true },
        new("ENG_1_31", Side, 0x8A7A5C, Headgear.Cap, 0xF0EEE6),
        new("WI_6_12", Locks, 0x39506E) { Accessories = Accessories.Sunglasses },
        new("AUS_2_41", Curls, 0x23304A) { HasScarf = true },
        new("IND_4_19", Ponytail, 0x5A6A8C) { IsWoman = true, Youth = 0.8f },
        new("PAK_3_51", Balding, 0x4A4238) { Age = 0.9f, Accessories = Accessories.Spectacles },
        new("RSA_5_16", Fade, 0x1E1E22, Headgear.Cap, 0x14387C) { HasScarf = true },
        new("IND_3_71P", Patka, 0x8A7A5C),
        new("NZ_1_22", Bun, 0x23304A) { IsWoman = true, HasScarf = true, Accessories = Accessories.Sunglasses },
        new("SL_5_44", Side, 0x39506E, Headgear.SunHat, 0xE8E0CC) { Age = 0.7f },
        new("BAN_4_57", Curls, 0x1E1E22) { Youth = 1 },
        new("ENG_1_64", Balding, 0x8A7A5C) { Age = 1, Accessories = Accessories.Sunglasses },
        new("WI_5_38", Flowing, 0x23304A, Headgear.Cap, 0xB02A24) { IsWoman = true },
        new("IND_2_83", Flat, 0x5A6A8C) { HasScarf = true, Accessories = Accessories.Spectacles },
        new("AFG_3_92", Long, 0x4A4238, Headgear.Cap, 0xE0A020),
    ];

    // Four on their seats and four on their feet, the calmest first. Everybody is caught at a moment of his own.
    static readonly (string Clip, float From, float To)[] poses =
    [
        ("sit", 0.4f, 0.7f),
        ("sit_forward", 0.9f, 1.2f),
        ("sit_clap", 0.35f, 0.65f),
        ("sit_cheer", 0.65f, 0.95f),
        ("clap", 0.4f, 0.7f),
        ("cheer_fist", 0.15f, 0.45f),
        ("jump_about", 0, 0.1f),
        ("cheer_wide", 0.9f, 1.2f),
    ];

    public PictureData Take()
    {
        var sheet = new SpectatorSheet();
        renderer.Quality = Quality.Medium;
        for (int person = 0; person < fans.Length; person++)
        {
            var fan = fans[person];
            BodyModel white = Dress(fan, 0.8f);
            BodyModel black = Dress(fan, 0);
            for (int pose = 0; pose < poses.Length; pose++)
            {
                var figure = new Figure(white);
                Pose(figure, person, pose);
                var bright = Shoot(figure);
                figure.Body = black;
                sheet.Add(person, pose, bright, Shoot(figure), Sharper, Exposure);
                var cloth = new ScarvesAndFlags(sheet, person, pose, OnSheet);
                if (fan.HasScarf)
                    cloth.PutScarf(figure);
                else if (person % 4 == 0)
                    cloth.PutFlag(figure);
            }
        }
        return sheet.Picture;
    }

    PictureData Shoot(Figure figure)
    {
        var view = new View { Light = studio, HasHardShadows = false };
        view.Figures.Add(figure);
        view.Camera.Position = new(0, Tall / 2, Away);
        view.Camera.LookAt(new(0, Tall / 2, 0));
        view.Camera.FieldOfView = 2 * MathF.Atan(Tall / 2 / Away) * 180 / MathF.PI;
        view.Camera.Near = Away / 2;
        return Snapshot.Of(view, renderer, Width * Sharper, Height * Sharper, isSmooth: true);
    }

    // The camera looks along −z, so that +x is on the left.
    static SKPoint OnSheet(Figure figure, Bone bone)
    {
        var joint = figure.Joint(bone);
        return new((0.5f - joint.X / (Tall / 2)) * Width, (1 - joint.Y / Tall) * Height);
    }

    void Pose(Figure figure, int person, int number)
    {
        var (clip, from, to) = poses[number];
        var pose = new Pose();
        stage.Motions[clip].PoseAt(float.Lerp(from, to, person * 5 % Persons / (Persons - 1f)), pose);
        if (number == 0 && person % 3 != 1)
            FoldArms(pose);
        var turn = Matrix4x4.CreateRotationY(0.35f * MathF.Sin(person * 2.4f + number));
        float centre = pose.Root.Z;
        pose.ToPalette(
            Matrix4x4.CreateTranslation(-pose.Root.X, 0, -centre) * Matrix4x4.CreateScale(0.93f * figure.Body.Scale) * turn,
            figure.Palette
        );
        Centre(figure);
    }

    // Between his outermost joints, so that the game can cut him out closely.
    static void Centre(Figure figure)
    {
        float least = float.MaxValue;
        float most = float.MinValue;
        for (var bone = Bone.Pelvis; bone < Bone.Prop; bone++)
            (least, most) = (MathF.Min(least, figure.Joint(bone).X), MathF.Max(most, figure.Joint(bone).X));
        for (int row = 0; row < figure.Palette.Length; row += 3)
            figure.Palette[row].W -= (least + most) / 2;
    }

    void FoldArms(Pose pose)
    {
        var folded = new Pose();
        stage.Motions["stand_arms_folded"].PoseAt(0.3f, folded);
        for (var bone = Bone.Pelvis; bone < Bone.Prop; bone++)
            if (Skeleton.Parent(bone) is { } parent && HangsOnChest(parent))
                pose[bone] = folded[bone];
    }

    static bool HangsOnChest(Bone bone) => bone == Bone.Chest || Skeleton.Parent(bone) is { } parent && HangsOnChest(parent);

    BodyModel Dress(Fan fan, float shirt)
    {
        string land = fan.Face[..fan.Face.IndexOf('_')];
        var costume = new Costume
        {
            Team = "",
            Shirt = new(shirt),
            Second = new(shirt),
            Third = new(shirt),
            Cap = Light(fan.Hat),
            Trousers = Light(fan.Trousers),
            IsNumbered = false,
        };
        var person = People.Of(fan.Face, land) with
        {
            HairStyle = fan.Hair,
            IsWoman = fan.IsWoman,
            Youth = fan.Youth,
            Age = fan.Age,
            Height = 1 - 0.06f * (fan.IsWoman ? 1 : 0) - 0.08f * fan.Youth,
        };
        if (fan.IsWoman || fan.Youth > 0)
            person = person with { Beard = BeardStyle.Shaven };
        var dress = new Dress(costume, fan.IsWoman ? Outfit.Tunic : Outfit.Casual) { Accessories = fan.Accessories };
        return stage.Bodies.Make(person, dress).With(fan.Headgear);
    }

    static Vector3 Light(int color)
    {
        var shown = new Vector3(color >> 16, color >> 8 & 255, color & 255) / 255;
        return shown * shown;
    }

    sealed record Fan(string Face, HairStyle Hair, int Trousers, Headgear Headgear = Headgear.None, int Hat = 0)
    {
        public bool IsWoman { get; init; }
        public bool HasScarf { get; init; }
        public float Youth { get; init; }
        public float Age { get; init; } = 0.25f;
        public Accessories Accessories { get; init; }
    }
}
