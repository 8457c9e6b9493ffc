/*
 * Photographs players of the chosen teams in a fixed series of outfits and lays the pictures out
 * with one row for each team. Take dresses and poses one figure at a time, makes it the only one
 * in the stage's view, aims the camera and takes a captioned snapshot. Ground and light are used
 * as the stage has them.
 */
using System.Numerics;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A row of pictures for each team.</summary>
sealed class TeamSheet(Stage stage, Renderer renderer, GalleryOptions options)
{
    /// <summary>
    /// An entry is a column of the sheet, and its index is also the number of the player who is
    /// dressed for it. Yaw is in degrees, and the camera stands on the side of negative z.
    /// </summary>
    static readonly (Outfit Outfit, Headgear Headgear, string Clip, float Yaw, bool IsCloseUp)[] pictures =
    [
        (Outfit.Batsman, Headgear.Helmet, "bat_stand", 160, false),
        (Outfit.Fielder, Headgear.None, "stand", 200, false),
        (Outfit.Keeper, Headgear.Cap, "stand", 165, false),
        (Outfit.Fielder, Headgear.SunHat, "stand_arms_folded", 185, false),
        (Outfit.Fielder, Headgear.Cap, "stand", 20, false),
        (Outfit.Batsman, Headgear.Helmet, "bat_stand", 160, true),
        (Outfit.Fielder, Headgear.None, "stand", 205, true),
    ];

    /// <summary>
    /// One pose serves all figures, because ToPalette writes it into a figure's own palette before
    /// the next PoseAt.
    /// </summary>
    readonly Pose pose = new();

    public PictureData Take()
    {
        var (width, height) = options.Size ?? (320, 440);
        var taken = new List<PictureData>();
        var bat = new ThingMaker(stage.Bodies).Bat();
        foreach (string team in options.Teams)
            for (int i = 0; i < pictures.Length; i++)
            {
                var (outfit, headgear, clip, yaw, isCloseUp) = pictures[i];
                var figure = new Figure(stage.Wardrobe.Player(team, i, outfit, headgear)) { Held = outfit == Outfit.Batsman ? bat : null };
                stage.Motions[clip].PoseAt(0.3f, pose);
                // Scaled and turned at the origin, then moved to (80, 0, 0), the spot that Aim
                // expects.
                pose.ToPalette(
                    Matrix4x4.CreateScale(figure.Body.Scale)
                        * Matrix4x4.CreateRotationY(yaw * MathF.PI / 180)
                        * Matrix4x4.CreateTranslation(80, 0, 0),
                    figure.Palette
                );
                stage.View.Figures.Clear();
                stage.View.Figures.Add(figure);
                // This must follow ToPalette, since a close-up is aimed at the figure's neck.
                Aim(figure, isCloseUp);
                taken.Add(Caption.Write(Snapshot.Of(stage.View, renderer, width, height), i == 0 ? team : "", ""));
            }
        return ContactSheet.Lay(taken, pictures.Length);
    }

    /// <summary>
    /// Both kinds of picture are taken from 80 units away, and a close-up only narrows the field of
    /// view from 15 to 4.6. The blur begins at 190, well behind the figure.
    /// </summary>
    void Aim(Figure figure, bool isCloseUp)
    {
        var target = isCloseUp ? figure.Joint(Bone.Neck) + new Vector3(0, 0.6f, 0) : new Vector3(80, 9.3f, 0);
        var camera = stage.View.Camera;
        camera.Position = target + new Vector3(0, isCloseUp ? 0.5f : 3, -80);
        camera.LookAt(target);
        camera.FieldOfView = isCloseUp ? 4.6f : 15;
        camera.BlurBeyond = 190;
        camera.Blur = 0.025f;
    }
}
