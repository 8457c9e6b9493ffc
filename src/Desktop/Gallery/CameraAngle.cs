/*
 * Keeps a list of named views of the match and sets a camera up as one of them. Named looks an
 * angle up, and Aim copies it onto a camera. Moment is not copied: whoever uses the angle must
 * read it and bring the match to that second.
 */
using System.Numerics;
using Zorvanta.Desktop.Commands;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A place from which to look at the match, and the second of the delivery that it shows. Lengths are world units.</summary>
sealed record CameraAngle(
    string Name,
    Vector3 From,
    Vector3 To,
    float FieldOfView,
    float BlurBeyond = 0,
    float Blur = 0.01f,
    float Near = 3,
    float Moment = 0.3f,
    float NearestPerson = 0,
    float Haze = 1
)
{
    /// <summary>
    /// The numbers without a name after the field of view are BlurBeyond and Blur: "wait" has 825
    /// and 0.0022. Whatever an entry leaves out takes the default above, so "delivery" has a
    /// BlurBeyond of 0.
    /// </summary>
    public static readonly CameraAngle[] All =
    [
        new("delivery", new(0, 43, -210), new(0, 9, 60), 30, Near: 10),
        new("tv", new(-5, 115, -860), new(1, 7, 12), 5.7f, Near: 200, Moment: 0.03f),
        new("wait", new(-67, 14, -516), new(-9, 2.3f, 88), 3.93f, 825, 0.0022f, Moment: -2.6f, NearestPerson: 456),
        new("runup", new(-3, 14, -298), new(-8, 5.7f, 88), 6.6f, 550, 0.0022f, Moment: -0.1f, NearestPerson: 238),
        new("play", new(-31, 17, -200), new(-5.8f, 6.9f, 88), 5.1f, 610, 0.0022f, Moment: 0.4f, NearestPerson: 200),
        new("chase", new(-54.7f, 11, -41), new(-23, 8.5f, 30), 22.5f, 217, 0.0022f, Moment: 0.8f, NearestPerson: 55),
        new("replay", new(14, 2.5f, 66), new(-1, 9, 90), 34, 71, 0.0038f, Moment: 0.4f),
        new("broadcast", new(0, 106, -667), new(0, 0.4f, 0), 6, Near: 100, Moment: 0.03f),
        new("wide", new(-170, 265, -960), new(30, 75, 100), 56, Near: 10),
        new("field", new(50, 14.5f, -440), new(-12, 76, 0), 54, Near: 5),
        new("hero", new(-15.5f, 12.6f, 63.5f), new(-0.5f, 11.3f, 92.8f), 22.5f, 140, 0.0085f, Moment: -1.5f),
        new("face", new(-7.5f, 15, 73), new(-0.5f, 14.2f, 91.5f), 20, 140, 0.012f, Moment: -1.5f),
        new("low", new(-25, 6.2f, 59), new(0, 14.2f, 93), 37, 140, 0.0075f, Moment: -1.5f),
        new("drive", new(-32, 7.5f, 46), new(-2, 11.5f, 92), 34, 220, 0.005f, Moment: 0.62f),
        new("release", new(-130, 19, -140), new(0, 12, -84), 24, 400, 0.003f, Moment: -0.01f),
        new("crowd", new(0, 60, -300), new(60, 85, 800), 17, Near: 10),
        new("rope", new(180, 17, 250), new(420, 40, 640), 40, Near: 5),
        new("boundary", new(225, 6, 442), new(258, 11, 500), 20, 95, 0.0022f, Moment: -1),
        new("grass", new(-60, 2.2f, -60), new(20, 14, 90), 46, Near: 1, Moment: -1),
        new("back", new(0, 17, 200), new(-60, 40, -700), 40, Near: 5),
        new("side", new(380, 17, 60), new(800, 30, -120), 40, Near: 5),
    ];

    /// <summary>
    /// Names must match exactly, capitals included, and of two angles with the same name only the
    /// first would be found. An unknown name ends in a UsageException instead of null.
    /// </summary>
    public static CameraAngle Named(string name) =>
        All.FirstOrDefault(angle => angle.Name == name) ?? throw new UsageException($"There is no angle \"{name}\".");

    /// <summary>
    /// Each of these is set even where the angle has only the default, so that nothing of them
    /// remains from an angle that the same camera showed before.
    /// </summary>
    public void Aim(Camera camera)
    {
        camera.Position = From;
        camera.LookAt(To);
        camera.FieldOfView = FieldOfView;
        camera.BlurBeyond = BlurBeyond;
        camera.Blur = Blur;
        camera.Near = Near;
        // Visibility leaves out things nearer than half of this, unless they are always seen: with
        // the 456 of "wait", those within 228 units of the eye. With 0, nothing is left out for
        // being near.
        camera.NearestPerson = NearestPerson;
        camera.Haze = Haze;
    }
}
