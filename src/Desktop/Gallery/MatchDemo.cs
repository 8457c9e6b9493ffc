using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Thirteen players and two umpires in the middle of a delivery, to judge and to measure pictures with.</summary>
sealed class MatchDemo
{
    readonly List<(Figure Figure, Clip Clip, Matrix4x4 Place, float Start)> cast = [];
    readonly Pose pose = new();

    public MatchDemo(Stage stage)
    {
        var one = stage.Bodies.Make(new Person(), Dress.Practice).With(Headgear.None);
        foreach (var (clip, x, z, yaw, start) in places)
        {
            var figure = new Figure(one);
            stage.View.Figures.Add(figure);
            cast.Add((figure, stage.Motions[clip], Matrix4x4.CreateRotationY(yaw * MathF.PI / 180) * Matrix4x4.CreateTranslation(x, 0, z), start));
        }
    }

    /// <summary>Poses everybody for a second of the scene.</summary>
    public void Show(float time)
    {
        foreach (var (figure, clip, place, start) in cast)
        {
            float now = time + start;
            clip.PoseAt(clip.Loop ? now % clip.Length : Math.Clamp(now, 0, clip.Length), pose);
            pose.ToPalette(place, figure.Palette);
        }
    }

    static readonly (string Clip, float X, float Z, float Yaw, float Start)[] places =
    [
        ("stance_common", 0, 88.4f, 180, 0),
        ("stance_common", 17, -93, 0, 0.7f),
        ("field_ready", -6, -118, 0, 1.2f),
        ("field_ready", -7, 210, 180, 0.1f),
        ("field_ready", -30, 213, 180, 0.5f),
        ("field_ready", -220, 70, 95, 0.9f),
        ("field_ready", -190, -90, 60, 1.3f),
        ("field_ready", -85, -240, 15, 1.7f),
        ("field_ready", 100, -240, -15, 0.4f),
        ("field_ready", 210, -40, -70, 0.8f),
        ("field_ready", 230, 130, -100, 0.2f),
        ("field_ready", 260, 500, -150, 0.6f),
        ("field_ready", -240, 490, 150, 1.1f),
        ("field_ready", 2.5f, -134, 0, 1.5f),
        ("field_ready", 245, 96, -90, 1.9f),
    ];
}
