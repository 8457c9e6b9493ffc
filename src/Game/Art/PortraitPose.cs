/*
 * Makes a portrait view from the first moment of the "portrait" motion, with an expression laid
 * over it and a camera aimed just above the neck. Each call builds its own pose, figure and view.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art;

/// <summary>How somebody poses for a portrait.</summary>
public static class PortraitPose
{
    const float ShouldersDegrees = 16;
    const float HeadDegrees = 3;

    static readonly Expression forTheCamera = new(Brows: -1, Frown: 5, Lids: 3, Smile: 5, Width: 5, UpperLip: 0, Jaw: 0, Squint: 4);

    static readonly Light light = new()
    {
        Key = Vector3.Normalize(new(-0.56f, 0.52f, -0.66f)),
        KeyColor = new(1.80f, 1.70f, 1.60f),
        Rim = Vector3.Normalize(new(0.80f, 0.30f, 0.52f)),
        RimColor = new(0.8f, 0.72f, 0.64f),
        SkyColor = new(0.38f, 0.40f, 0.50f),
        GroundColor = new(0.22f, 0.18f, 0.16f),
        FillColor = new(0.42f, 0.42f, 0.48f),
        Fog = 0,
    };

    /// <summary>
    /// A calm face gets the expression made for the camera; other moods use their own.
    /// </summary>
    public static View Of(BodyModel body, Mood mood, MotionLibrary motions) =>
        Of(body, mood == Mood.Calm ? forTheCamera : Expression.Of(mood), motions);

    public static View Of(BodyModel body, Expression expression, MotionLibrary motions)
    {
        var pose = new Pose();
        motions["portrait"].PoseAt(0, pose);
        // The body is later turned by 180 + 16 degrees to face the camera at an angle. Turning the
        // head by 3 − 16 = −13 brings it back to about 3 degrees off.
        pose[Bone.Head] *= Turn.Yaw(HeadDegrees - ShouldersDegrees);
        expression.Apply(pose);
        var figure = new Figure(body);
        pose.ToPalette(Matrix4x4.CreateFromQuaternion(Turn.Yaw(180 + ShouldersDegrees)), figure.Palette);

        var view = new View { Light = light };
        view.Figures.Add(figure);
        var middle = figure.Joint(Bone.Neck) + new Vector3(0, 0.75f, 0);
        view.Camera.Position = middle + new Vector3(0, 1.5f, -30);
        view.Camera.LookAt(middle);
        // From 30 units away this angle spans about 7.2 units, so changing the distance alone
        // changes the framing.
        view.Camera.FieldOfView = 13.6f;
        return view;
    }
}
