/*
 * Plays one motion at a time on a figure and lets keys and mouse change the clip, speed, ground,
 * hour, quality and view. Run sets the starting choices, then for each frame reads input, moves
 * the motion and camera on, and draws the stage with two lines of text. These steps share the clip
 * index, time, speed and camera angles as fields. Choose must run before the first Step, because
 * only it sets the figure.
 */
using System.Numerics;
using Raylib_cs;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A window in which a person plays motions, while the camera moves round him.</summary>
sealed class Viewer(Stage stage, Renderer renderer, GalleryOptions options)
{
    static readonly string[] hours = Stage.Hours;
    static readonly string[] grounds = [.. Stage.GroundNames.Keys];

    readonly string[] clips = [.. stage.Motions.Names.Order(StringComparer.Ordinal)];
    readonly Pose pose = new();
    Figure figure = null!;
    int clip;
    int hour;
    int ground;
    float time;
    float speed = 1;
    float yaw = 60;
    float pitch = 8;
    float away = 60;

    public void Run()
    {
        // IndexOf gives -1 for an unknown name, and Max turns that into 0, so the first clip plays
        // instead.
        Choose(Math.Max(0, Array.IndexOf(clips, options.Clips.FirstOrDefault() ?? "run")));
        // This and the ground only note where the H and G keys go on from; the stage isn't changed
        // here.
        hour = Math.Max(0, Array.IndexOf(hours, options.Hour));
        ground = Math.Max(0, Array.IndexOf(grounds, options.Ground));
        while (!Raylib.WindowShouldClose())
        {
            ReadKeys();
            Step(Raylib.GetFrameTime());
            Raylib.BeginDrawing();
            renderer.Draw(stage.View);
            Raylib.DrawText(
                $"{clips[clip]}  {time:0.00} / {stage.Motions[clips[clip]].Length:0.00} s  x{speed:0.00}   {Raylib.GetFPS()} fps  {renderer.Quality}",
                12,
                12,
                20,
                Color.White
            );
            Raylib.DrawText(
                "left, right: motion   up, down: speed   space: stop   , . : step   G: ground   H: hour   Q: quality   mouse: turn, wheel: distance",
                12,
                38,
                10,
                Color.White
            );
            Raylib.EndDrawing();
        }
    }

    void Choose(int number)
    {
        clip = number;
        time = 0;
        stage.View.Figures.Clear();
        stage.View.Figures.Add(figure = stage.Wardrobe.For(clips[clip], options.Teams.FirstOrDefault("IND")));
    }

    void ReadKeys()
    {
        bool Pressed(KeyboardKey key) => Raylib.IsKeyPressed(key) || Raylib.IsKeyPressedRepeat(key);
        if (Pressed(KeyboardKey.Right))
            Choose((clip + 1) % clips.Length);
        // Adding the length before the remainder keeps the index from going negative: with 40
        // clips, (0 - 1 + 40) % 40 is 39.
        if (Pressed(KeyboardKey.Left))
            Choose((clip - 1 + clips.Length) % clips.Length);
        if (Pressed(KeyboardKey.Up))
            speed = Math.Min(speed + 0.25f, 2);
        if (Pressed(KeyboardKey.Down))
            speed = Math.Max(speed - 0.25f, 0);
        // A stopped motion goes on at speed 1, not at the speed it had before.
        if (Pressed(KeyboardKey.Space))
            speed = speed > 0 ? 0 : 1;
        if (Pressed(KeyboardKey.Period))
            time += 1 / 30f;
        if (Pressed(KeyboardKey.Comma))
            time = Math.Max(0, time - 1 / 30f);
        if (Pressed(KeyboardKey.Q))
            renderer.Quality = (Quality)(((int)renderer.Quality + 1) % 3);
        if (Pressed(KeyboardKey.G))
        {
            ground = (ground + 1) % grounds.Length;
            stage.SetGround(grounds[ground], options.Pitch);
        }
        if (Pressed(KeyboardKey.H))
        {
            hour = (hour + 1) % hours.Length;
            stage.SetHour(grounds[ground], hours[hour]);
        }
        // Pitch stays between 1 and 85 degrees, so the camera is above its target but never
        // straight overhead.
        if (Raylib.IsMouseButtonDown(MouseButton.Left))
        {
            var moved = Raylib.GetMouseDelta();
            yaw += moved.X * 0.4f;
            pitch = Math.Clamp(pitch + moved.Y * 0.3f, 1, 85);
        }
        // One notch forward multiplies the distance by 0.9, so 60 becomes 54; no notch multiplies
        // by 1.
        away = Math.Clamp(away * MathF.Pow(0.9f, Raylib.GetMouseWheelMove()), 8, 2000);
    }

    void Step(float seconds)
    {
        var motion = stage.Motions[clips[clip]];
        // The scene's clock ignores the speed, so it runs on while the motion is stopped.
        stage.View.Time += seconds;
        time += seconds * speed;
        if (time > motion.Length)
            time %= motion.Length;
        motion.PoseAt(time, pose);
        var body = motion.BodyAt(time);
        // The left matrix acts first: the body turns about its own origin and is then moved to its
        // point.
        pose.ToPalette(Matrix4x4.CreateFromQuaternion(body.Turn) * Matrix4x4.CreateTranslation(body.Point), figure.Palette);

        var camera = stage.View.Camera;
        // The fixed height keeps the camera from bobbing with the pelvis.
        var target = figure.Joint(Bone.Pelvis) with { Y = 10 };
        // At pitch 8 and distance 60, level is about 59.4 and height about 8.4.
        var (level, height) = (MathF.Cos(pitch * MathF.PI / 180) * away, MathF.Sin(pitch * MathF.PI / 180) * away);
        camera.Position = target + new Vector3(MathF.Sin(yaw * MathF.PI / 180) * level, height, MathF.Cos(yaw * MathF.PI / 180) * level);
        camera.LookAt(target);
        camera.FieldOfView = 30;
    }
}
