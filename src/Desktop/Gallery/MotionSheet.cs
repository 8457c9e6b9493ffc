/*
 * Renders a contact sheet with one row per requested clip and eight pictures per row. For each
 * picture, Take has Show pose the figure and the ball, then has Aim set the camera from the
 * figure's joints, so Show must come first. Both work on the figure field, which Take replaces at
 * the start of each row.
 */
using System.Numerics;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A row of pictures for each motion, at even steps through it. The camera moves with the body.</summary>
sealed class MotionSheet(Stage stage, Renderer renderer, GalleryOptions options)
{
    const int Columns = 8;

    readonly Pose pose = new();
    readonly MotionPlayer player = new(stage.Motions);
    readonly HeldBall ball = new(stage);
    Figure figure = null!;

    public PictureData Take()
    {
        var (width, height) = options.Size ?? (320, 400);
        var pictures = new List<PictureData>();
        foreach (var (row, name) in options.Clips.Index())
        {
            var clip = stage.Motions[name];
            stage.View.Figures.Clear();
            // Faces are matched to clips by row; a row without a face gets the wardrobe's usual
            // figure for that motion. The team is the same for all rows.
            var who = options.Faces.ElementAtOrDefault(row) is { } face ? stage.Wardrobe.Character(face) : null;
            figure = stage.Wardrobe.For(name, options.Teams.FirstOrDefault("IND"), who);
            stage.View.Figures.Add(figure);
            float until = options.To ?? clip.Length;
            for (int i = 0; i < Columns; i++)
            {
                // Dividing by Columns - 1 puts the last picture exactly at the end: from 0 to 1.4
                // the steps are 0.2. The "around" view stays at one moment and turns the camera
                // instead, by 45 degrees a column.
                float time = IsAround ? options.From : options.From + (until - options.From) * i / (Columns - 1);
                Show(clip, time, who?.Mood ?? Mood.Calm);
                Aim(i);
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
    void Show(Clip clip, float time, Mood mood)
    {
        var body = clip.BodyAt(time);
        player.Girth = figure.Body.Girth;
        player.BallHand = ball.HandAt(clip, time);
        // The last column may ask for the clip's full length, so the start is held just short of
        // it: 1.9998 for a clip of 2 seconds.
        player.Play(clip.Name, start: MathF.Min(time, clip.Length * 0.9999f));
        player.Mood = mood;
        pose.CopyFrom(player.Pose);
        var place = Matrix4x4.CreateFromQuaternion(body.Turn) * Matrix4x4.CreateTranslation(body.Point + new Vector3(80, 0, 0));
        pose.ToPalette(place, figure.Palette);
        // The ball gets the same place matrix as the body, or it would part from the hand.
        ball.Show(pose, player.BallHand, place);
    }

    bool IsAround => options.View == "around";

    void Aim(int column)
    {
        var hips = figure.Joint(Bone.Pelvis);
        var towardsCamera = options.View switch
        {
            "front" or "full" => new Vector3(0.18f, 0.12f, 1),
            "near" => new Vector3(0.25f, 0, 0.97f),
            "around" => Vector3.Transform(new(0, 0.08f, 1), Quaternion.CreateFromAxisAngle(Vector3.UnitY, column * MathF.Tau / Columns)),
            "hands" => new Vector3(0.35f, 0.25f, 0.9f),
            "behind" => new Vector3(-0.18f, 0.12f, -1),
            "other" => new Vector3(-1, 0.12f, 0.12f),
            "mid-off" => new Vector3(0.53f, -0.05f, 0.85f),
            "mid-on" => new Vector3(-0.53f, -0.05f, 0.85f),
            _ => new Vector3(1, 0.12f, 0.12f),
        };
        // The joint arm must stay first, as it overrides the target of any view. Where Y is fixed,
        // the camera follows the hips only along the ground, so jumps and crouches still show as
        // changes in height.
        var (target, distance, fieldOfView) = options.View switch
        {
            _ when options.Joint is { } joint => (figure.Joint(joint), 60, IsOfHand(joint) ? 2.4f : 5),
            "near" => (figure.Joint(Bone.Neck), 30, 20),
            "hands" => (figure.Joint(Bone.RightHand), 30, 6),
            "around" => (hips + new Vector3(0, 2.5f, 0), 60, 13),
            "full" => (hips with { Y = 9.5f }, 60, 19.5f),
            _ => (hips with { Y = 10.5f }, 92, 15.5f),
        };
        var camera = stage.View.Camera;
        camera.Position = target + towardsCamera * distance;
        camera.LookAt(target);
        camera.FieldOfView = fieldOfView;
        camera.BlurBeyond = 190;
        camera.Blur = 0.02f;
    }

    /// <summary>
    /// It tests the joint's parent, not the joint itself, so bones attached directly to a hand or
    /// to these index bones get the narrower view.
    /// </summary>
    static bool IsOfHand(Bone joint) => Skeleton.Parent(joint) is Bone.RightHand or Bone.LeftHand or Bone.RightIndex or Bone.LeftIndex;

    /// <summary>
    /// Names the events within half a step of the picture. From 0 to 1.4 that is 0.0875 seconds
    /// either way, while pictures are 0.2 apart, so no event appears under two of them.
    /// </summary>
    static string Moment(Clip clip, float time, float step) =>
        string.Join(' ', clip.Events.Where(e => MathF.Abs(e.Time - time) <= step / 2).Select(e => e.Name));
}
