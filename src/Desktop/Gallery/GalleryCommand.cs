/*
 * Defines the gallery command and sends a parsed request to the part that can answer it. Run tries
 * the modes in a fixed order: the checks of limbs and touches, scenes and replays return early,
 * and the rest share one window, renderer and stage. From there it takes postcards, opens the
 * viewer or saves a sheet, for which Take chooses between motions, faces, teams and a match. The
 * two checks write their findings to the console and need no window here.
 */
using System.CommandLine;
using Raylib_cs;
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Window;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Shows people, motions and grounds, in a window or on a sheet.</summary>
static class GalleryCommand
{
    const string BallHeld = "ball_in_hand";

    public static Command Create() =>
        GalleryOptions.Command("gallery", "Look at grounds, people and motions, in a window or on a sheet", GalleryOptions.All, Run);

    /// <summary>
    /// The first mode that applies wins and later ones are ignored: with both --limbs and --scene,
    /// only the limbs are listed.
    /// </summary>
    static void Run(GalleryOptions options)
    {
        ArtThreads.AreHurried = true;
        if (options.Limbs)
        {
            ListLimbs(options.Clips);
            return;
        }
        if (options.Scenes.Length > 0)
        {
            SceneGallery.Run(options);
            return;
        }
        if (options.Replays.Length > 0)
        {
            ReplayShow.Run(options);
            return;
        }
        if (options.Touches)
        {
            ListTouches(new Stage(options), options.Clips);
            return;
        }
        // Raylib needs a window to draw at all, so a sheet gets a small hidden one. There --size
        // is kept for the pictures, while without a sheet it sets the window.
        var flags = options.Sheet != null ? ConfigFlags.HiddenWindow : ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint;
        var (width, height) = options.Sheet == null ? options.Size ?? (1280, 720) : (320, 180);
        WindowOpener.Open("Zorvanta", width, height, flags);
        // The renderer is disposed at the end of this block, before the window closes and takes
        // the graphics context with it.
        using (var renderer = new Renderer() { Quality = options.Quality })
        {
            var stage = new Stage(options);
            // FirstOrDefault gives null when all clips are known or none was asked for, so only an
            // unknown name gets into the message.
            if (options.Clips.FirstOrDefault(clip => !stage.Motions.Has(clip)) is { } unknown)
                throw new UsageException($"There is no motion \"{unknown}\". Their scripts lie in assets/motion.");
            if (options.Pictures != null)
                new PostcardPhotographer(stage, renderer).TakeAll(options.Pictures, options.Angles);
            else if (options.Sheet == null)
                new Viewer(stage, renderer, options).Run();
            else
                Snapshot.Save(Take(stage, renderer, options), options.Sheet);
        }
        Raylib.CloseWindow();
    }

    /// <summary>
    /// Motions without findings print nothing. The check for a hidden face is made only for names
    /// that Strokes includes.
    /// </summary>
    static void ListLimbs(string[] clips)
    {
        var motions = MotionLibrary.FromFolder(Path.Combine(AppContext.BaseDirectory, "assets", "motion"));
        foreach (string name in clips.Length > 0 ? clips : motions.Names)
        {
            if (LimbCheck.Of(motions[name]) is { Count: > 0 } found)
                Console.WriteLine($"{name}: {string.Join("; ", found)}");
            if (Strokes.Includes(name) && Strokes.HiddenFaces(motions[name]) is { Count: > 0 } hidden)
                Console.WriteLine($"{name}: face hidden from {string.Join(", ", hidden)}");
        }
    }

    static void ListTouches(Stage stage, string[] clips)
    {
        // Idle hands are found from the motion alone, so once per name is enough; the touches
        // below depend on the body and are measured on three builds.
        foreach (string name in clips.Length > 0 ? clips : stage.Motions.Names)
        foreach (string idle in IdleHands.Of(stage.Motions[name]))
            Console.WriteLine($"{name}: {idle}");
        // Without --clip, motions that touch nothing are left out. Names given by hand are checked
        // in any case.
        foreach (string name in clips.Length > 0 ? clips : stage.Motions.Names.Where(name => stage.Motions[name].HasTouches))
        foreach (float build in (ReadOnlySpan<float>)[-1, 0, 1])
        {
            var body = stage.Wardrobe.For(name, "IND", build).Body;
            foreach (var fault in TouchCheck.Of(stage.Motions, name, body))
                Console.WriteLine($"{name}, build {build}: {fault}");
        }
        // The held ball is checked on every run, whatever --clip says.
        var fielder = stage.Wardrobe.For(BallHeld, "IND").Body;
        foreach (string fault in TouchCheck.OfBall(stage.Motions, BallHeld, fielder, Grasp.Of(Bone.RightHand), Grasp.Radius))
            Console.WriteLine($"{BallHeld}: {fault}");
    }

    /// <summary>
    /// Clips come before faces, because faces given along with clips say who plays the motions.
    /// Teams make a sheet of kits only without --angle; with it they play the match.
    /// </summary>
    static PictureData Take(Stage stage, Renderer renderer, GalleryOptions options) =>
        options.Clips.Length > 0 ? new MotionSheet(stage, renderer, options).Take()
        : options.Faces.Length > 0 ? new FaceSheet(stage, renderer, options).Take()
        : options.Teams.Length > 0 && options.Angles.Length == 0 ? new TeamSheet(stage, renderer, options).Take()
        : TakeMatch(stage, renderer, options);

    static PictureData TakeMatch(Stage stage, Renderer renderer, GalleryOptions options)
    {
        var (width, height) = options.Size ?? (1280, 720);
        var match = MatchDemo.Of(stage, options);
        var angles = options.Angles.Length == 0 ? CameraAngle.All : [.. options.Angles.Select(CameraAngle.Named)];
        // All angles share the stage's one view, so aiming, showing the moment and taking the
        // picture must be done for one angle before the next begins.
        var pictures = angles
            .Select(angle =>
            {
                angle.Aim(stage.View.Camera);
                match.Show(angle.Moment);
                return Snapshot.Of(stage.View, renderer, width, height);
            })
            .ToArray();
        // One picture gives 1, two give 2, and seven still give 3.
        return ContactSheet.Lay(pictures, Math.Min(pictures.Length, 3));
    }
}
