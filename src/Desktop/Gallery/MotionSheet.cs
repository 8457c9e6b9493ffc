using System.Numerics;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A row of pictures for each motion, at even steps through it. The eye goes along with the body.</summary>
sealed class MotionSheet(Stage stage, Renderer renderer, GalleryOptions options)
{
    const int Columns = 8;

    readonly Pose pose = new();
    Figure figure = null!;

    public PictureData Take()
    {
        var (width, height) = options.Size ?? (320, 400);
        var pictures = new List<PictureData>();
        foreach (string name in options.Clips)
        {
            var clip = stage.Motions[name];
            stage.View.Figures.Clear();
            stage.View.Figures.Add(figure = stage.Wardrobe.For(name, options.Teams.FirstOrDefault("IND")));
            float until = options.To ?? clip.Length;
            for (int i = 0; i < Columns; i++)
            {
                float time = options.From + (until - options.From) * i / (Columns - 1);
                Show(clip, time);
                Aim();
                pictures.Add(
                    Caption.Write(
                        Snapshot.Of(stage.View, renderer, width, height),
                        i == 0 ? $"{name}  {time:0.00}" : $"{time:0.00}",
                        Moment(clip, time, (until - options.From) / Columns)
                    )
                );
            }
        }
        return ContactSheet.Lay(pictures, Columns);
    }

    // The motion runs away from the pitch, where the grass is even.
    void Show(Clip clip, float time)
    {
        var body = clip.BodyAt(time);
        clip.PoseAt(time, pose);
        pose.ToPalette(
            Matrix4x4.CreateFromQuaternion(body.Turn) * Matrix4x4.CreateTranslation(body.Point + new Vector3(80, 0, 0)),
            figure.Palette
        );
    }

    void Aim()
    {
        var hips = figure.Joint(Bone.Pelvis);
        var away = options.View switch
        {
            "front" => new Vector3(0.18f, 0.12f, 1),
            "behind" => new Vector3(-0.18f, 0.12f, -1),
            "other" => new Vector3(-1, 0.12f, 0.12f),
            _ => new Vector3(1, 0.12f, 0.12f),
        };
        var target = new Vector3(hips.X, 10.5f, hips.Z);
        var camera = stage.View.Camera;
        camera.Position = target + away * 92;
        camera.LookAt(target);
        (camera.FieldOfView, camera.BlurBeyond, camera.Blur) = (15.5f, 190, 0.02f);
    }

    static string Moment(Clip clip, float time, float step) =>
        string.Join(' ', clip.Events.Where(e => MathF.Abs(e.Time - time) <= step / 2).Select(e => e.Name));
}
